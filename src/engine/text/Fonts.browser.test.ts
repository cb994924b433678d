/*
 * Runs the font loader in a real page and notes which font files it requests, how often it asks
 * for a redraw and what `ready` answers before and after. The tests go through `ask` and differ in
 * their text and in whether the network works.
 */
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

/** A character that no text of the game holds. */
const RARE = '龘'

async function ask(text: string, { offline = false } = {}) {
  const page = await openPage('/tools/browser/blank.html')
  const files: string[] = []
  // Set before the loader is imported, so that its font requests are all seen. Offline stops only
  // these files; the JSON lists still arrive.
  await page.route('**/*.woff2', route => {
    files.push(route.request().url().split('/').at(-1)!)
    return offline ? route.abort() : route.continue()
  })
  const answers = await page.evaluate(async text => {
    const { Fonts } = await import('/src/engine/text/Fonts.ts')
    let redraws = 0
    const before = Fonts.ready(text, () => redraws++)
    await Fonts.settled()
    const loaded = [...document.fonts].filter(font => font.status === 'loaded').map(font => font.family)
    return { before, redraws, after: Fonts.ready(text, () => {}), loaded }
  }, text)
  return { ...answers, files }
}

test('a text of the login needs the first cut only', async () => {
  const { files, ...answers } = await ask('登录 12')
  expect(answers).toMatchObject({ before: false, redraws: 1, after: true })
  expect(files.sort()).toEqual(['login.body.woff2', 'login.heavy.woff2', 'login.title.woff2'])
})

test('another character brings its own slice, and its text is drawn again', async () => {
  const { files, loaded, ...answers } = await ask(RARE)
  expect(answers).toEqual({ before: false, redraws: 1, after: true })
  expect(loaded.join()).toContain('More body')
  expect(files.length).toBeLessThanOrEqual(3)
})

// A failed fetch still marks its characters as known, so the redraw comes and `ready` then says
// true.
test('without the network the text is drawn all the same', async () => {
  expect(await ask('确定', { offline: true })).toMatchObject({ redraws: 1, after: true, loaded: [] })
})

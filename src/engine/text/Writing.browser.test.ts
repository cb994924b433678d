/** Texts share sheets on the graphics card, which come and go without anybody noticing. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { TextView } from '../../gui/index.ts'

declare global {
  /** How much of the element "words" is painted with this text. */
  var inkOf: (text: string) => Promise<number>
}

/** Two texts, on a page like a tablet's. */
async function openPaper() {
  const { page } = await openScreens(
    {
      Main: '<component width="700"><text name="words" width="700"/><text name="others" width="200" style="title"/></component>',
    },
    { viewport: { width: 820, height: 1180 }, deviceScaleFactor: 2 },
  )
  await page.evaluate(() => {
    const { Camera, Engine, Fonts, Screen } = engine
    globalThis.inkOf = async text => {
      const words = at<TextView>('words')
      words.text = text
      // Texts whose font was missing are redrawn first, so that the step below works with the
      // final glyphs.
      await Fonts.settled()
      Engine.step(0)
      const { x, y, width, height } = words.rectIn()
      // `rectIn` counts y from the bottom, the picture from the top: on a screen 1000 high, a text
      // at y 900 with height 40 starts at 60.
      const rect = { x, y: Screen.height - y - height, width, height }
      const texture = Camera.render(words, { rect })
      const { data } = Camera.read(texture)
      texture.destroy(true)
      // Every fourth byte is a pixel's alpha, so the sum follows painted area and opacity,
      // whatever the colour.
      return data.reduce((sum, value, i) => (i % 4 === 3 ? sum + value : sum), 0)
    }
  })
  return page
}

test('a text looks the same beside others, after a lost context, and sharper on a larger page', async () => {
  const page = await openPaper()
  const seen = await page.evaluate(async () => {
    const { Engine, Screen } = engine
    const others = at<TextView>('others')
    const first = await inkOf('一二三')
    others.text = '四五六'
    const beside = await inkOf('一二三')
    others.text = ''
    const alone = await inkOf('一二三')

    const { gl, canvas } = Engine.renderer
    const context = gl.getExtension('WEBGL_lose_context')!
    const event = (type: string) => new Promise(resolve => canvas.addEventListener(type, resolve))
    context.loseContext()
    await event('webglcontextlost')
    // The timeout lets the handling of the loss finish, and the next listener be attached, before
    // the context comes back.
    setTimeout(() => context.restoreContext())
    await event('webglcontextrestored')
    const restored = await inkOf('一二三')
    Screen.fit({ width: 1500, height: 2400 })
    return { first, beside, alone, restored, larger: await inkOf('一二三') }
  })
  const { first, larger } = seen
  expect(first).toBeGreaterThan(10_000)
  // The first four must match exactly, as they are drawn at one resolution. `larger` is compared
  // with itself here; its own check, within a tenth, follows.
  expect(seen).toEqual({ first, beside: first, alone: first, restored: first, larger })
  expect(Math.abs(larger / first - 1)).toBeLessThan(0.1)
})

test('whatever stands beside it, a text stays whole when the page turns', async () => {
  const page = await openPaper()
  const inks = await page.evaluate(async () => {
    const inks: [string, number][] = []
    // An empty neighbour, two long ones, and a letter with 40 marks piled on it, which `draw`
    // clips to its frame.
    for (const neighbour of ['', '很'.repeat(180), '长'.repeat(5000), `高${'\u0301'.repeat(40)}`]) {
      at<TextView>('others').text = neighbour
      for (const [width, height] of [
        [1180, 820],
        [820, 1180],
      ]) {
        engine.Screen.fit({ width, height, pixelRatio: 2 })
        inks.push([neighbour.slice(0, 3), await inkOf('一二三')])
      }
    }
    return inks
  })
  // The second entry is the measure: no neighbour, and the page upright again after its first
  // turn.
  const [, [, ink]] = inks
  expect(ink).toBeGreaterThan(10_000)
  expect(inks.filter(([, each]) => Math.abs(each / ink - 1) > 0.1)).toEqual([])
})

test('nothing is cut off behind signs of several characters, nor behind letters that join', async () => {
  const page = await openPaper()
  const lost = await page.evaluate(async () => {
    const lost: [string, number][] = []
    const greeting = await inkOf('早上好')
    for (const signs of ['❤️❤️❤️', '☀️☀️', '👨‍👩‍👧', '👍🏽👍🏿', '🇨🇳', '1️⃣2️⃣', 'สวัสดีเพื่อนบ้าน', 'مرحبا', '한국어']) {
      // Drawn together, signs and greeting should have as much ink as apart. With 20000 and 40000
      // apart, 60000 together gives 1, while 58000 gives about 0.97 and is reported as a loss.
      const share = (await inkOf(`${signs}早上好`)) / ((await inkOf(signs)) + greeting)
      if (Math.abs(share - 1) > 0.02) lost.push([signs, share])
    }
    return lost
  })
  expect(lost).toEqual([])
})

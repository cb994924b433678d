/** A complaint in the running game. */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { openWindows, PATIENT } from '../../../test/browser/openWindows.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'

const { Complain } = WinType
const { complainFail, complainTips } = CommonText.Tips

test('a complaint keeps its text until the server has it', async () => {
  const posts: Route[] = []
  const game = await openWindows(page => page.route('**/api/fcm/feedback', route => void posts.push(route)))
  const { page } = game
  const text = '货车 a&b=1\n[u]不见了'
  const write = async (words: string) => {
    await game.tap(Complain, 'complaint')
    await page.keyboard.type(words)
  }
  const send = async (count: number) => {
    await game.tap(Complain, 'sure')
    await expect.poll(() => posts.length, PATIENT).toBe(count)
  }

  await game.open(Complain)
  await send(0)
  await write(text)
  // This tap only puts the keyboard away.
  await page.touchscreen.tap(10, 655)
  await send(1)
  await send(1)
  await posts[0].abort()
  await expect.poll(game.toasts, PATIENT).toEqual([complainFail])

  await send(2)
  await posts[1].continue()
  await expect.poll(game.toasts, PATIENT).toEqual([complainFail, complainTips])
  expect(posts.map(post => post.request().postData())).toEqual([text, text])
  expect(await game.isOpen(Complain)).toBe(false)

  // Sooner, a tap on the same button would belong to the one before it.
  await page.waitForTimeout(450)
  // The answer to an earlier visit does not close this one.
  await game.open(Complain)
  await write(' ')
  await send(3)
  await game.tap(Complain, 'cancel')
  await game.open(Complain)
  await write('还有')
  await posts[2].continue()
  await expect.poll(game.toasts, PATIENT).toHaveLength(3)
  expect(await game.textOf(Complain, 'complaint')).toBe('还有')

  for (const _ of ['keyboard', 'window']) await page.touchscreen.tap(10, 655)
  expect(await game.isOpen(Complain)).toBe(false)
})

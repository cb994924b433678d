/** The game makes everyday windows ready in idle time. All other tests play without that. */
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

const RICE = 10030001

/**
 * It lives on the page's global object, so that later calls of page.evaluate can read what
 * prepareWindows has begun.
 */
declare global {
  var preparation: { begun: number; isOver: boolean }
}

/** Runs in the page. */
async function prepareWindows() {
  // Only the source of this function reaches the page, so whatever it needs is imported inside it.
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { preloadWindows } = await import('/src/module/main/ctrl/preloadWindows.ts')
  globalThis.preparation = { begun: 0, isOver: false }
  // As in the game, not as in a test.
  Reflect.deleteProperty(UIManager, 'preloadWins')
  const { prepareWin } = UIManager
  UIManager.prepareWin = type => {
    preparation.begun++
    return prepareWin.call(UIManager, type)
  }
  // Not awaited, so the test goes on while windows are still being made ready.
  preloadWindows().then(() => Object.assign(preparation, { isOver: true }))
}

test('windows are prepared only while none is open, and show the truth all the same', {
  timeout: 180_000,
}, async () => {
  const { page, player, role } = await enterVillage({ level: 15, items: { [RICE]: 20 } })
  const preparation = () => page.evaluate(() => globalThis.preparation)
  await page.evaluate(prepareWindows)
  await expect.poll(async () => (await preparation()).begun, { timeout: 100_000 }).toBeGreaterThan(0)

  await player.open('Storehouse')
  // Read once the window is open: more preparations may have begun until then, but none may begin
  // in the 1.5 seconds that follow.
  const { begun } = await preparation()
  await page.waitForTimeout(1500)
  expect(await preparation()).toEqual({ begun, isOver: false })

  await page.evaluate(async () => (await import('/src/core/UIManager.ts')).UIManager.closeAllDialogBut())
  await expect.poll(async () => (await preparation()).isOver, { timeout: 100_000 }).toBe(true)
  // Given after the preparation is over, so a window that kept the old 20 would fail to show 25.
  await role(each => each.give([{ itemNo: RICE, itemNum: 5 }]))
  await player.open('Storehouse')
  await player.reads('25')
  for (const window of ['Bag', 'Task', 'Buildmake', 'CardListWin', 'TruckWin'] as const) await player.open(window)
})

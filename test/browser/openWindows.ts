/** The running game before the login, for a test that opens windows, taps in them and reads the toasts. */
import type { Page } from 'playwright-core'
import type { WinType } from '../../src/core/Define.ts'
import type { TextView } from '../../src/gui/index.ts'
import { openPage } from './openPage.ts'

/** For `expect.poll`, whose one second is too short on a busy machine. */
export const PATIENT = { timeout: 15_000 }

/** Runs in the page. */
async function makeTools() {
  const { Engine, Fonts, Screen } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType } = await import('/src/core/Define.ts')
  const toasts: string[] = []
  EventManager.regEvent(EventType.AddTipsMsg, ({ msg }) => toasts.push(msg), toasts)
  const find = async (path: string) => {
    while (!UIManager.searchUIObject(path)) await new Promise(requestAnimationFrame)
    await Fonts.settled()
    Engine.step(0)
    return UIManager.searchUIObject(path) as TextView
  }
  return { UIManager, Screen, toasts, find }
}

/** `prepare` runs before the game loads: the place for routes. */
export async function openWindows(prepare?: (page: Page) => Promise<unknown>) {
  const page = await openPage('/tools/browser/blank.html', { blind: true })
  await prepare?.(page)
  await page.goto('/?bundled')
  await page.waitForFunction(() => document.body.dataset.ready === 'all')
  const tools = await page.evaluateHandle(makeTools)

  return {
    page,
    toasts: () => tools.evaluate(({ toasts }) => toasts),
    open: (type: WinType) => tools.evaluate(({ UIManager }, type) => UIManager.openWin(type), type),
    isOpen: (type: WinType) => tools.evaluate(({ UIManager }, type) => !!UIManager.getWin(type), type),
    textOf: (type: WinType, name: string) =>
      tools.evaluate(async ({ find }, path) => (await find(path)).text, `${type}:${name}`),

    async tap(type: WinType, name: string) {
      const [x, y] = await tools.evaluate(async ({ find, Screen }, path) => {
        const { x, y, width, height } = (await find(path)).rectIn()
        return [x + width / 2, y + height / 2].map(place => place * Screen.scale)
      }, `${type}:${name}`)
      await page.touchscreen.tap(x, y)
    },
  }
}

/** The main windows in the running game, on a slow processor: opening, the answer to a touch, and a long list. */
import type { Page } from 'playwright-core'
import type { Player } from '../browser/Player.ts'
import type { Measurement } from './Measurement.ts'
import { mainWindows, type Opening } from './mainWindows.ts'
import { type LongList, measureScrolling } from './measureScrolling.ts'
import { prepareVillage } from './prepareVillage.ts'
import { timeOpening } from './timeOpening.ts'

const SLOWDOWN = 6
const TOUCHES = 5
const LONG_LISTS: LongList[] = [
  { what: 'goods', window: 'Storehouse', list: 'listItems' },
  { what: 'cards', window: 'CardListWin', list: 'cardList' },
  { what: 'lines of the chat', window: 'ChatWin', list: 'chatWorld.listChat' },
]

/** The player is new, and has just come into the game. Only `measureHandling` can use the page afterwards. */
export async function measureOpenings(player: Player): Promise<Measurement[]> {
  const { page } = player
  const openings = mainWindows(await page.evaluate(prepareVillage))
  await page.evaluate(stopPainting)
  await page.evaluate(async () =>
    (await import('/src/module/main/ctrl/preloadWindows.ts')).preloadWindows(async () => {}),
  )
  await closeAll(page)
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })

  const measurements = []
  for (const opening of openings) measurements.push(await measureOpening(page, opening))
  return measurements.map(slowed)
}

/** In the page of `measureOpenings`. */
export async function measureHandling(player: Player): Promise<Measurement[]> {
  const { page } = player
  const measurements = [await measureAnswer(player)]
  for (const longList of LONG_LISTS) {
    await page.evaluate(timeOpening, { window: longList.window })
    measurements.push(await measureScrolling(page, longList))
    await closeAll(page)
  }
  return measurements.map(slowed)
}

const slowed = (one: Measurement) => ({ ...one, what: `${SLOWDOWN} times slower: ${one.what}` })

async function measureOpening(page: Page, opening: Opening): Promise<Measurement> {
  const open = () => page.evaluate(timeOpening, opening).finally(() => closeAll(page))
  const [first, again] = [await open(), await open()]
  const remark = `with all pictures ${first.pictures.toFixed(0)} ms; again ${again.pictures.toFixed(0)} ms`
  return { what: `${opening.what}, first opening`, value: first.content, unit: 'ms', budget: 300, remark }
}

/** A button dips under the finger, whatever its window will take. */
async function measureAnswer(player: Player): Promise<Measurement> {
  const { page } = player
  const { x, y } = await player.find('MainWin', 'lb.task')
  const times = []
  while (times.length < TOUCHES) {
    await page.mouse.move(x, y)
    const watch = await page.evaluateHandle(watchPress)
    await page.mouse.down()
    times.push(await watch.evaluate(({ result }) => result))
    await page.mouse.up()
    await closeAll(page)
  }
  const remark = `from the press to the end of its frame; the worst of ${TOUCHES}`
  return { what: 'the answer to a touch', value: Math.max(...times), unit: 'ms', budget: 100, remark }
}

/** Runs in the page. */
async function watchPress() {
  const { Engine } = await import('/src/engine/index.ts')
  const result = new Promise<number>(resolve => {
    const onPress = ({ timeStamp }: Event) => {
      const onFrame = () => {
        Engine.events.off('beforeDraw', onFrame)
        queueMicrotask(() => resolve(performance.now() - timeStamp))
      }
      Engine.events.on('beforeDraw', onFrame)
    }
    addEventListener('pointerdown', onPress, { once: true, capture: true })
  })
  return { result }
}

/** Runs in the page. Every call still reaches WebGL, but the processor is spared the work of a graphics card. */
export async function stopPainting() {
  const { gl } = (await import('/src/engine/index.ts')).Engine.renderer
  gl.enable(gl.RASTERIZER_DISCARD)
}

async function closeAll(page: Page) {
  await page.evaluate(async () => {
    ;(await import('/src/map/mapMgr.ts')).mapMgr.modes.abandonLayout()
    ;(await import('/src/core/UIManager.ts')).UIManager.closeAllDialogBut([])
  })
  await page.waitForTimeout(300)
}

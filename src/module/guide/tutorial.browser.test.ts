/** A newcomer who does nothing but what the finger shows, on a small phone. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import type { Point } from '../../engine/index.ts'
import { STEP } from './GuideDefine.ts'

type Game = Awaited<ReturnType<typeof enterVillage>>

const VILLAGE = ['MainWin', 'TipsMsg', 'MainEffectView']
const start = () => enterVillage({ tutorial: 0 }, { viewport: { width: 375, height: 667 } })

test('whoever follows the finger gets through the tutorial, and then the waiting windows come', async () => {
  const game = await start()
  await game.page.evaluate(async () => {
    ;(await import('/src/module/main/mainData.ts')).mainData.enableAutoOpenWin = true
  })
  const steps = await play(game)
  expect(steps).toEqual([...Object.values(STEP), STEP.sweep + 1])
  // The second field has brought level 2, and that its windows.
  await expect.poll(() => game.player.windows(), { timeout: 30_000 }).not.toEqual(VILLAGE)
  expect(await game.role(each => each.role.record.guideStep)).toBe(STEP.sweep + 1)
})

test('a double tap, a cut line or a reload at any step only leads back to it', async () => {
  const game = await start()
  const mishaps = [doubleTap, cutLine, game.reload]
  let count = 0
  const steps = await play(game, wish => mishaps[count++ % mishaps.length](game, wish))
  expect(steps.at(-1)).toBe(STEP.sweep + 1)
  expect(await game.role(each => each.role.record.guideStep)).toBe(STEP.sweep + 1)
})

async function doubleTap({ page }: Game, { from }: Wish) {
  if (from) await page.mouse.dblclick(from.x, from.y)
}

const cutLine = ({ page }: Game) =>
  page.evaluate(async () => {
    const { NetManger } = await import('/src/core/NetManger.ts')
    ;(NetManger as unknown as { _webSocket?: WebSocket })._webSocket?.close()
  })

/** Obeys until the tutorial is over, and tells which steps it has seen. */
async function play(game: Game, disturb?: (wish: Wish) => Promise<unknown>) {
  const steps: number[] = []
  while (steps.at(-1) !== STEP.sweep + 1) {
    const wish = await game.page.evaluate(readWish, STEP)
    if (steps.includes(wish.step)) await obey(game, wish)
    else {
      steps.push(wish.step)
      if (wish.step <= STEP.sweep) await disturb?.(wish)
    }
  }
  return steps
}

interface Wish {
  step: number
  /** In page pixels. */
  from?: Point
  to?: Point
  isWaiting?: boolean
}

/** Runs in the page: what the screen asks for just now. */
async function readWish({ collect, sweep }: typeof STEP): Promise<Wish> {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { Screen } = await import('/src/engine/index.ts')
  const { centreOf } = await import('/src/gui/index.ts')
  const { GuideData } = await import('/src/module/guide/GuideData.ts')
  const { findTarget } = await import('/src/module/guide/findTarget.ts')
  const { guideId: step } = GuideData
  const onPage = ({ x, y }: Point) => ({ x: x * Screen.scale, y: y * Screen.scale })
  // On a busy machine the last tap may not be answered yet, and a second one would open the field behind the bubble.
  if (!NetManger.requests.isIdle) return { step }
  // A tap anywhere goes on with a story.
  if (UIManager.isWinShowing(WinType.StorylineStoryDisplayWin)) return { step, from: onPage({ x: 375, y: 500 }) }
  const talk = UIManager.isWinShowing(WinType.GuideTalk) && UIManager.getWin(WinType.GuideTalk)?.contentPane
  if (!talk) return { step }
  const { m_guideType, m_nextTalkBtn } = talk as import('../../ui/Guide/UI_GuideTalk.ts').UI_GuideTalk
  if (m_guideType.selectedPage === 'line') return { step, from: onPage(centreOf(m_nextTalkBtn)) }
  const target = m_guideType.selectedPage === 'point' ? findTarget(step) : undefined
  if (!target) return { step, isWaiting: NetManger.isConnected() }
  const { point, end, hole } = target
  // Ripe goods can be swept from the very rim of the light.
  const isSweep = step === collect || step === sweep
  return { step, from: onPage(isSweep ? { x: hole.x + 1, y: point.y } : point), to: end && onPage(end) }
}

async function obey({ page, player, pass }: Game, { from, to, isWaiting }: Wish) {
  if (isWaiting) await pass(10)
  else if (from && to) await swipe(page, from, to)
  else if (from) await page.mouse.click(from.x, from.y)
  // Sooner than this, the game takes the next tap for a part of the last one.
  await player.wait(from ? 450 : 100)
}

async function swipe({ mouse }: Page, from: Point, to: Point) {
  await mouse.move(from.x, from.y)
  await mouse.down()
  await mouse.move(to.x, to.y, { steps: 8 })
  await mouse.up()
}

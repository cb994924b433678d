/** What is said lies beside what it is about, and a tap that was meant for a story ends with it. */
import { expect, test } from 'vitest'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { TaskState } from '../../rules/task.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import type { Rect } from '../../src/engine/index.ts'
import type { Player, WinName } from '../../tools/browser/Player.ts'
import { showNotch } from '../../tools/browser/showNotch.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 180_000 }
const YARD = 10110011
const [THREE_PEOPLE, BEFORE_QUESTION, QUESTION, LAST_LINE] = [16001, 32003, 32004, 32010]
const QUICK = 200

/** Runs in the page. */
async function placeOf({ window, path }: { window: WinName; path: string }): Promise<Rect> {
  const { Engine } = await import('/src/engine/index.ts')
  const { findView } = await import('/src/gui/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  Engine.step(0)
  return findView(UIManager.getWin(WinType[window])!.contentPane, path)!.rectIn()
}

const rectOf = ({ page }: Player, window: WinName, path: string) => page.evaluate(placeOf, { window, path })

/** Runs in the page: begins a stage of the guide whatever its conditions say. */
async function beginStage(stage: number) {
  const { GuideAdviseCtrl } = await import('/src/module/guideAdvise/GuideAdviseCtrl.ts')
  ;(GuideAdviseCtrl as unknown as { startGuide(id: number): void }).startGuide(stage)
}

/** Runs in the page. */
async function buildingOf(kind: number) {
  const { buildData } = await import('/src/map/build/buildData.ts')
  return buildData.getBuildIDsByBuildingNo(kind)[0]
}

/** Runs in the page: the taps keep their rhythm, however long the machine takes over each and over its answer. */
async function tapQuickly({ where, taps, QUICK }: { where: PointerEventInit; taps: number; QUICK: number }) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  // The page adds what it is ahead.
  const { timeStamp } = new Event('start')
  for (let tap = 0; tap < taps; tap++) {
    for (const type of ['pointerdown', 'pointerup']) {
      const touch = new PointerEvent(type, { ...where, bubbles: true, pointerType: 'touch', pointerId: 9 })
      Object.defineProperty(touch, 'timeStamp', { value: timeStamp + tap * QUICK, configurable: true })
      document.querySelector('canvas')!.dispatchEvent(touch)
    }
    const next = performance.now() + QUICK
    while (performance.now() < next || !NetManger.requests.isIdle) await new Promise(resolve => setTimeout(resolve, 10))
  }
}

const overlap = (a: Rect, b: Rect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

test('the words of the guide leave the price and the way out in sight', PATIENT, async () => {
  const { page, player } = await enterVillage({ level: 4 })
  const upgrade = async (kind: number) => ({ buildId: await page.evaluate(buildingOf, kind), type: 2 })
  const stages: [stage: number, window: WinName, params: object, price: string][] = [
    [1005001, 'BuildingWin', await upgrade(MAIN_HOUSE), 'buildingUpComp.listNeed'],
    [1020002, 'BuildingWin', await upgrade(YARD), 'buildingUpComp.listNeed'],
    [1033001, 'AreaUnlockWin', { areaID: 1 }, 'info'],
  ]
  for (const { notch, ...size } of [
    { width: 375, height: 667, notch: false },
    { width: 390, height: 844, notch: false },
    { width: 375, height: 667, notch: true },
  ]) {
    await page.setViewportSize(size)
    if (notch) await showNotch(page)
    for (const [stage, window, params, price] of stages) {
      await player.open(window, params)
      await page.evaluate(beginStage, stage)
      await player.find('GuideExWin', 'touchFinger')
      const words = await rectOf(player, 'GuideExWin', 'talk.group')
      expect(overlap(words, await rectOf(player, window, price)), `${stage}`).toBe(false)
      expect(overlap(words, await rectOf(player, 'GuideExWin', 'jump')), `${stage}`).toBe(false)
      await player.tap('GuideExWin', 'jump')
      await player.leaves('GuideExWin')
    }
  }
})

test('answers leave the name of who asks in sight and replace the arrow, also on a tablet', PATIENT, async () => {
  const { player } = await enterVillage({}, { viewport: { width: 768, height: 1024 } })
  await player.open('StorylineStoryDisplayWin', { id: QUESTION, ignoreServer: true })
  await player.find('StorylineChooseWin', 'list.[1]')
  const [answers, name] = [
    await rectOf(player, 'StorylineChooseWin', 'list'),
    await rectOf(player, 'StorylineStoryDisplayWin', 'name'),
  ]
  expect(answers.y + answers.height).toBeLessThan(name.y)
  expect(await player.notices(['find', 'StorylineStoryDisplayWin', 'next'], 1)).toBeUndefined()
})

test('the people of a story keep their places on the stage when the phone is turned', PATIENT, async () => {
  const portrait = { width: 390, height: 844 }
  const { page, player } = await enterVillage({}, { viewport: portrait })
  await player.open('StorylineStoryDisplayWin', { id: THREE_PEOPLE, ignoreServer: true })
  for (const size of [portrait, { width: 844, height: 390 }, portrait]) {
    await page.setViewportSize(size)
    await player.wait(500)
    const stage = await rectOf(player, 'StorylineStoryDisplayWin', 'stage')
    for (const [figure, place] of Object.entries({ npc1: 0.17, npc2: 0.5, npc3: 0.83 })) {
      const { x, width } = await rectOf(player, 'StorylineStoryDisplayWin', figure)
      expect((x + width / 2 - stage.x) / stage.width, `${figure} at ${size.width}`).toBeCloseTo(place)
    }
  }
})

test('quick taps through the end of a story press nothing on the main screen', PATIENT, async () => {
  const { page, player } = await enterVillage({ level: 5 })
  const { x, y } = await player.find('MainWin', 'cb.warehouse')
  await player.open('StorylineStoryDisplayWin', { id: LAST_LINE, ignoreServer: true })
  await player.find('StorylineStoryDisplayWin', 'talkNPC')
  await page.evaluate(tapQuickly, { where: { clientX: x, clientY: y }, taps: 6, QUICK })
  expect(await player.windows()).not.toContain('LayoutWin')
  await player.wait(1000)
  await page.mouse.click(x, y)
  await player.sees('LayoutWin')
})

test('quick taps through a story leave its question open', PATIENT, async () => {
  const { page, player } = await enterVillage()
  await player.open('StorylineStoryDisplayWin', { id: QUESTION, ignoreServer: true })
  const { x, y } = await player.find('StorylineChooseWin', 'list.[0]')
  await player.open('MainWin')
  await player.open('StorylineStoryDisplayWin', { id: BEFORE_QUESTION, ignoreServer: true })
  await player.find('StorylineStoryDisplayWin', 'talkNPC')
  await page.evaluate(tapQuickly, { where: { clientX: x, clientY: y }, taps: 6, QUICK })
  expect(await player.windows()).toContain('StorylineChooseWin')
})

test('quick claims get each task, and do not press what comes up behind them', PATIENT, async () => {
  const claimable = (each: ServerPlayer) => tasksOf(each).dailyTaskList.slice(1, 3)
  const { page, player, role } = await enterVillage({
    level: 10,
    arrange: each => {
      for (const task of claimable(each)) task.status = TaskState.finished
    },
  })
  await player.open('Task', { tab: 1 })
  const { x, y } = await player.find('Task', 'daily.listTaskEveryday.[0].btnSure')
  await page.evaluate(tapQuickly, { where: { clientX: x, clientY: y }, taps: 5, QUICK: 500 })
  expect(await role(each => claimable(each).map(task => task.status))).toEqual(Array(2).fill(TaskState.rewarded))
  expect(await player.windows()).toContain('Task')
})

test('a double tap opens or closes a window, and presses nothing else', PATIENT, async () => {
  const { page, player } = await enterVillage({ level: 5 }, { viewport: { width: 390, height: 844 } })
  const bag = await player.find('MainWin', 'cb.package')
  await page.evaluate(tapQuickly, { where: { clientX: bag.x, clientY: bag.y }, taps: 2, QUICK })
  await player.find('Bag', 'btnClose')
  const { x, y } = await player.find('MainWin', 'cb.warehouse')
  await player.open('Storehouse')
  await player.find('Storehouse', 'btnClose')
  await page.evaluate(tapQuickly, { where: { clientX: x, clientY: y }, taps: 2, QUICK })
  expect(await player.windows()).toEqual(['MainWin', 'TipsMsg', 'MainEffectView'])
})

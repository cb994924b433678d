/** Collecting from the trays over workshops, by taps and strokes. */
import { expect, test } from 'vitest'
import { EventType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { Engine, Input, Label, type Node } from '../../src/engine/index.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { UIType } from '../../src/map/ui/uiDefine.ts'
import { BuildingCtrl } from '../../src/module/building/BuildingCtrl.ts'
import { GROW_RICE, RICE } from '../protocol/playProducer.ts'
import { middleOf, tap, widgetStage } from './widgetStage.ts'

const lots = (buildId: number, ...slots: number[]) =>
  slots.map(slot => ({ buildId, slot, productNo: RICE, productNum: 2 }))
const cell = (tray: Node, slot: number) => tray.find(`ui/produceRoot/itemListBg/itemList/slot_${slot}`)!
const at = (tray: Node, slot: number) => middleOf(cell(tray, slot))
const COLLECTED = { errorCode: 0, exp: 3, itemList: [{ itemNo: RICE, itemNum: 2 }] }

/** Building 1 produces and holds three lots; building 2, above it, holds two. */
function twoTrays() {
  const stage = widgetStage()
  TimeManager.serverTime = 1000
  const job = { buildId: 1, productNo: GROW_RICE, status: 1, startTime: 990, endTime: 1030, accelerateTime: 0 }
  const push = (finishProductList: ReturnType<typeof lots>) => {
    BuildingCtrl.updateProductQueue({ productQueueList: [job], finishProductList })
    Engine.step(0)
  }
  push([...lots(1, 1, 2, 3), ...lots(2, 1, 2)])
  const [a, b] = [stage.show(UIType.ProduceWaitUI, 1), stage.show(UIType.ProduceWaitUI, 2, { y: 600 })]
  /** "1:2" collects a cell, "1" has the gaps of a box closed. */
  const asked = () => stage.sent.map(({ request }) => Object.values(request as object).join(':')).join(' ')
  return { ...stage, a, b, push, asked }
}

test('a quick stroke there and back asks once for each cell of each tray, and the gains fly from there', () => {
  const { a, b, asked, sent, events, opened } = twoTrays()
  const fromPos = at(a, 1)
  Input.press(1, at(a, 0))
  Input.move(1, at(a, 3))
  sent[0].answer(COLLECTED)
  for (const point of [at(a, 1), at(b, 1), at(b, 2)]) Input.move(1, point)
  Input.release(1, at(b, 2))
  expect([asked(), opened]).toEqual(['1:1 1:2 1:3 2:1 2:2 1 2', []])
  expect(events.slice(-2)).toEqual([
    ['PlayGetStorehouseEffect', { fromPos, itemList: [{ num: 2, itemNo: RICE }] }],
    ['PlayGetExpEffect', { fromPos, num: 3 }],
  ])
})

test('a push pulls no cell under a resting finger, and the stroke outlives the tray that it began on', () => {
  const { a, b, asked, push } = twoTrays()
  const start = at(b, 1)
  Input.press(1, start)
  push([...lots(1, 1, 2, 3), ...lots(2, 2)])
  Input.move(1, { x: start.x + 15, y: start.y })
  expect(asked()).toBe('2:1')
  b.destroy()
  Engine.step(0)
  Input.move(1, at(a, 2))
  Input.cancel(1)
  expect(asked()).toBe('2:1 1:2 2 1')
})

test('crossing fingers share the cells, and a box is numbered anew only when the last has left', () => {
  const { a, asked } = twoTrays()
  Input.press(1, at(a, 1))
  Input.press(2, at(a, 3))
  Input.move(1, at(a, 3))
  Input.release(1, at(a, 3))
  Input.move(2, at(a, 1))
  Input.release(2, at(a, 1))
  expect(asked()).toBe('1:1 1:3 1:2 1')
})

test('numbers that the server is changing are not asked for; a lost request blocks nothing for long', () => {
  const { a, b, asked, sent } = twoTrays()
  tap(cell(b, 1))
  tap(cell(b, 2))
  expect(asked()).not.toContain('2:2')
  sent[0].answer(COLLECTED)
  for (const closing of sent.splice(0).slice(1)) closing.answer({ errorCode: 0, finishProduct: lots(2, 1) })
  tap(cell(b, 1))
  tap(cell(a, 3))
  TimeManager.serverTime += 5
  tap(cell(a, 3))
  expect(asked()).toBe('2:1 2 1:3 1 1:3 1')
})

test('a refusal ends the collecting of its stroke, not of the next', () => {
  const { a, asked, sent } = twoTrays()
  Input.press(1, at(a, 1))
  sent[0].answer({ errorCode: 5 })
  Input.move(1, at(a, 3))
  Input.release(1, at(a, 3))
  tap(cell(a, 1))
  expect(asked()).toBe('1:1 1 1:1 1')
})

test('the running job counts down to zero; a tap on it offers a speed-up, a cancelled touch nothing', () => {
  const { a, b, opened } = twoTrays()
  const time = cell(a, 0).find('time')!.getComponent(Label)!
  expect([time.text, cell(b, 0).active]).toEqual(['30秒', false])
  TimeManager.serverTime += 40
  Engine.step(0)
  expect(time.text).toBe('0秒')
  Input.press(1, at(a, 0))
  Input.cancel(1)
  tap(cell(a, 0))
  expect(opened).toEqual([[WinType.AccelerateNWin, { type: 3, buildID: 1 }]])
  buildData.resetFinishProduct([])
  EventManager.sendEvent(EventType.UpdateFinishProduct, [2])
  expect([a, b].map(tray => tray.find('ui/produceRoot')!.active)).toEqual([true, false])
})

/** What the truck model shows of destinations and of the whole fleet. */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Proto } from '../../../proto/generated/Proto.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { mainData } from '../main/mainData.ts'
import { TruckData } from './TruckData.ts'
import { MainTruckIcon } from './TruckDefine.ts'
import { getShowReward } from './truckTables.ts'

beforeEach(() => void freshClient())

function fill(truckState: number, ...orders: Partial<Proto.Truck.OrderData>[]) {
  const itemList = [{ itemNo: 10030001, itemNum: 30, state: 0 }]
  const blank = { mapId: 1, state: 0, truckId: 1, cardId: 0, time: 0, finishTime: 0, eventList: [], prizeList: [] }
  const orderList = orders.map((order, i) => ({ ...blank, id: i + 1, itemList, ...order }))
  TruckData.initAllTruckData({
    truckList: [{ id: 1, lv: 1, exp: 0, state: truckState, mapId: 0, orderId: 0 }],
    mapList: [{ id: 1, cd: 0, finishCount: 0, orderList }],
  })
}

test.each([
  [{ isOpen: false, truck: 0, order: 3, held: 30 }, MainTruckIcon.None],
  [{ isOpen: true, truck: 0, order: 2, held: 30 }, MainTruckIcon.Reward],
  [{ isOpen: true, truck: 0, order: 0, held: 30 }, MainTruckIcon.Free],
  [{ isOpen: true, truck: 1, order: 0, held: 30 }, MainTruckIcon.Loader],
  [{ isOpen: true, truck: 1, order: 0, held: 29 }, MainTruckIcon.None],
])('the main button with %o', ({ isOpen, truck, order, held }, icon) => {
  vi.spyOn(mainData, 'isFuncUnlock').mockReturnValue(isOpen)
  vi.spyOn(mainData, 'getMyItemCount').mockReturnValue(held)
  fill(truck, { state: order })
  expect(TruckData.getMainIconState()).toBe(icon)
})

test('a destination counts down to the first truck that is still on its way', () => {
  vi.spyOn(TimeManager, 'serverTime', 'get').mockReturnValue(1000)
  const overdue = { state: 1, time: 60, finishTime: 1000 }
  fill(1, overdue, { state: 1, time: 300, finishTime: 1200 }, { state: 1, time: 900, finishTime: 1050 })
  expect(TruckData.getMapRemainingTime(1)).toEqual({ totalTime: 900, remainingTime: 50 })
  fill(1, overdue)
  expect(TruckData.getMapRemainingTime(1)).toEqual({ totalTime: 0, remainingTime: -1 })
})

test('income, prize previews and pages', () => {
  fill(0, {})
  expect(TruckData.getOrderIncome(1, 1)).toEqual({ gold: 31, exp: 3 })
  expect(getShowReward(1, true, true)).toEqual([10020005, -1])
  expect(getShowReward(4, false, true)).toEqual([-2, 10010001])
  expect([undefined, 0, 5, 6, 99].map(id => TruckData.getMapScollItem(id))).toEqual([0, 0, 0, 1, 7])
})

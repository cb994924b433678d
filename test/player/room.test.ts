/** The room's model: what can be bought, what has changed, and who has visited. */
import { expect, test } from 'vitest'
import { LocalData } from '../../src/core/LocalData.ts'
import { HouseDressData } from '../../src/module/houseDress/HouseDressData.ts'
import { freshClient } from './freshClient.ts'

const visit = (roleId: number, time: number) => ({ roleId, roleName: `${roleId}`, time })

function moveIn(given: Partial<Parameters<typeof HouseDressData.setData>[0]> = {}) {
  freshClient()
  HouseDressData.init()
  const empty = { errorCode: 0, name: '', cozy: 20, dectValue: 0, refreshCount: 0, shopList: [], visitList: [] }
  HouseDressData.setData({ ...empty, dectList: [101, 201], planList: [], useList: [101, 201], ...given })
}

test('a bed stands at once and opens the places beside it; a better wall waits until it is saved', () => {
  moveIn()
  expect(HouseDressData.getCanUnlockTypeNow()).toEqual([3, 4, 6, 7])
  HouseDressData.addBought(301)
  expect(HouseDressData.getCanUnlockTypeNow()).toEqual([4, 6, 7, 8, 9])
  expect([HouseDressData.cozy, HouseDressData.tempUseEqualsUse()]).toEqual([30, true])
  HouseDressData.addBought(102)
  expect([HouseDressData.getTempUseByType(1), HouseDressData.tempUseEqualsUse()]).toEqual([102, false])
})

test('what stood on the desk of somebody who has left waits for a new one, and nothing is sold to stand there', () => {
  moveIn({ dectList: [101, 201, 301, 1001, 1401], useList: [101, 201, 301, 1001, 1401] })
  expect(HouseDressData.getCanUnlockTypeNow()).toEqual([4, 6, 7, 8, 9])
  HouseDressData.addBought(401)
  expect(HouseDressData.getCanUnlockTypeNow()).toEqual([6, 7, 8, 9, 11, 12])
})

test('who owns the better bed is offered no first one over it, and goes on from there', () => {
  moveIn({ dectList: [101, 201, 302], useList: [101, 201, 302] })
  expect(HouseDressData.getCanUnlockTypeNow()).toEqual([4, 6, 7, 8, 9])
})

test.each([
  [0, 0],
  [10, 10],
  [1200, 34],
  [11199, 68],
  [50000, 68],
])('a comfort of %i brings %i points an hour', (cozy, points) => {
  moveIn({ cozy })
  expect(HouseDressData.getCozyValueIncome()).toBe(points)
})

test('offers stand in rows of three', () => {
  moveIn({ shopList: [7, 1, 4, 2].map(id => ({ id, num: 1, times: 0 })) })
  expect(HouseDressData.getStoreList().map(row => row.list.map(offer => offer.id))).toEqual([[1, 2, 4], [7]])
})

test('visits are new once, also when the record of those that were read is full', () => {
  moveIn({ visitList: [visit(1, 100), visit(2, 300), visit(3, 200)] })
  LocalData.user.visitRecord = [...Array(29).keys()]
    .map(i => ({ roleId: 50 + i, time: 1 }))
    .concat([{ roleId: 3, time: 200 }])
  const rows = () =>
    HouseDressData.getVisitHandleList().map(row =>
      'data' in row ? `${row.data.roleId}${row.isNew ? ' new' : ''}` : 'isLimit' in row ? '-' : 'end',
    )
  expect(rows()).toEqual(['2 new', '1 new', '-', '3', 'end'])
  expect(rows()).toEqual(['-', '2', '3', '1', 'end'])
})

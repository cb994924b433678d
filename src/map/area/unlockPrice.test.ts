/** What a player is told who cannot pay for land. */
import { expect, test } from 'vitest'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { checkUnlock } from './unlockPrice.ts'

const FREE = { id: 1, level: 0, cost: 0, human: 0, time: 3 }

test.each([
  [{ level: 2, cost: 1500, human: 2 }, [], ['需要主屋等级达到2级']],
  [{ cost: 1500, human: 2 }, [[WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num: 1500 }] }]], []],
  [{ human: 2 }, [[WinType.LackPeopleWin, undefined]], []],
  [{}, [], []],
])('who has nothing hears only of the first thing short in %o', (price, windows, toasts) => {
  const { opened, events } = freshClient()
  expect(checkUnlock({ ...FREE, ...price })).toBe(windows.length + toasts.length === 0)
  expect([opened, events]).toEqual([windows, toasts.map(msg => ['AddTipsMsg', { msg }])])
})

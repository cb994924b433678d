/** What a step of the season shows, by score, purchase and claims. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { passData } from './passData.ts'
import { PassItemState } from './passDefine.ts'

/**
 * Each row starts from a fresh client, feeds one server reply into passData and checks the state
 * of a single step, what it lets the player claim, and the red points. The later fields of a row
 * override the defaults of the reply, so a row names only what matters to it. Every row also
 * checks that the season is open before its closing second and shut from that second on.
 */
const FIRST = { normalId: 101, passId: 141 }
const { todo, finished, again, rewarded } = PassItemState

test.each([
  ['a score just below the first step', { score: 19 }, todo, []],
  ['exactly its score', { score: 20 }, finished, [101]],
  ['the same with the pass', { score: 20, buyFlag: 1 }, finished, [101, 141]],
  ['the free reward taken, the pass not bought', { score: 20, prizeList: [101] }, again, []],
  ['the free reward taken, the other waits', { score: 20, prizeList: [101], buyFlag: 1 }, again, [141]],
  ['both taken', { score: 20, prizeList: [101, 141], buyFlag: 1 }, rewarded, []],
])('%s', (_, reply, state, claimable) => {
  freshClient({}, [passData])
  const closeTime = TimeManager.serverTime + 60
  passData.setData({ errorCode: 0, prizeList: [], buyFlag: 0, closeTime, reward: 'reward1', ...reply })
  expect([passData.getPassItemState(FIRST), passData.claimable(FIRST)]).toEqual([state, claimable])
  // Opening drops the reminder that setData raises for players without the pass. It would
  // otherwise count as one more point than there are claimable rewards.
  passData.onWinOpen()
  expect(RedPointManager.getRedPoint(RedPointType.Pass)).toBe(claimable.length)
  expect(passData.isOpen()).toBe(true)
  TimeManager.serverTime = closeTime
  expect(passData.isOpen()).toBe(false)
})

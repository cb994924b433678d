/** A speed-up of production must never fall on the job after the one that the player has seen. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { AccelerateType, UseType } from './AccelerateDefine.ts'
import { speedUp } from './speedUp.ts'

test.each([
  ['the job that was shown', { shown: 600, left: 600 }, 1],
  ['one that was shortened meanwhile', { shown: 600, left: 300 }, 1],
  ['the next job', { shown: 600, left: 4000 }, 0],
  ['one whose speed-up is still unanswered', { shown: 600, left: 600, isAwaiting: true }, 0],
  ['the last second before the next job', { shown: 1, left: 1, jobs: 2 }, 0],
  ['the last second of the only job', { shown: 1, left: 1 }, 1],
])('paying for %s', (_, now: { shown: number; left: number; jobs?: number; isAwaiting?: boolean }, requests) => {
  freshClient()
  const send = vi.spyOn(NetManger, 'send').mockImplementation(() => {})
  vi.spyOn(NetManger, 'isAwaiting').mockReturnValue(now.isAwaiting ?? false)
  vi.spyOn(buildData, 'getProductQueueCount').mockReturnValue(now.jobs ?? 1)
  vi.spyOn(buildData, 'getInProductionData').mockReturnValue({ endTime: TimeManager.serverTime + now.left } as never)
  const itemData = { type: AccelerateType.Produce, endTime: TimeManager.serverTime + now.shown, item: null }
  speedUp({ itemData, ids: { buildID: 1 } }, UseType.Diamond)
  expect(send).toHaveBeenCalledTimes(requests)
})

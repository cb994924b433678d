/** A speed-up of production must never fall on the job after the one that the player has seen. */
import { beforeEach, expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { NetManger } from '../../core/NetManger.ts'
import { once } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { AccelerateType, UseType } from './AccelerateDefine.ts'
import { speedUp } from './speedUp.ts'

let now = 0
beforeEach(() => {
  now += 1000
})

test.each([
  ['the job that was shown', { shown: 600, left: 600 }, 1],
  ['one that was shortened meanwhile', { shown: 600, left: 300 }, 1],
  ['the next job', { shown: 600, left: 4000 }, 0],
  ['one whose speed-up is still unanswered', { shown: 600, left: 600, isPaid: true }, 0],
  ['the last second before the next job', { shown: 1, left: 1, jobs: 2 }, 0],
  ['the last second of the only job', { shown: 1, left: 1 }, 1],
])('paying for %s', (_, job: { shown: number; left: number; jobs?: number; isPaid?: boolean }, requests) => {
  freshClient()
  const send = vi.spyOn(NetManger, 'send').mockImplementation(() => {})
  vi.spyOn(performance, 'now').mockImplementation(() => now)
  if (job.isPaid) once('speed-up', () => {})
  vi.spyOn(buildData, 'getProductQueueCount').mockReturnValue(job.jobs ?? 1)
  vi.spyOn(buildData, 'getInProductionData').mockReturnValue({ endTime: TimeManager.serverTime + job.left } as never)
  const itemData = { type: AccelerateType.Produce, endTime: TimeManager.serverTime + job.shown, item: null }
  speedUp({ itemData, ids: { buildID: 1 } }, UseType.Diamond)
  expect(send).toHaveBeenCalledTimes(requests)
})

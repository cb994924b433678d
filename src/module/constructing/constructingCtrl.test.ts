/** The list of building sites follows the work on buildings. */
import { expect, test, vi } from 'vitest'
import { AreaStatus } from '../../../rules/area.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildData } from '../../map/build/buildData.ts'
import { constructingCtrl, redPointOf, SiteCategory } from './constructingCtrl.ts'

test('a building keeps its place when its work is done, and leaves with its red point when that is confirmed', () => {
  const { events } = freshClient({}, [RedPointManager, buildData, constructingCtrl])
  const report = (buildId: number) => {
    EventManager.sendEvent(EventType.BuildStateChange, buildId)
    const changes = events.splice(0).filter(([name]) => name === 'ConstructingNumChange').length
    return [
      constructingCtrl.getconstructingBuildIDs(),
      changes,
      RedPointManager.getRedPoint(RedPointType.Constructiong),
    ]
  }
  const work = (buildId: number, seconds: number) => ({ buildId, endTime: TimeManager.serverTime + seconds }) as never
  buildData.updateBuildQueue([work(9, 10), work(4, 60)])
  expect(report(9)).toEqual([[9], 1, 0])
  expect(report(4)).toEqual([[9, 4], 1, 0])
  TimeManager.serverTime += 10
  expect(report(9)).toEqual([[9, 4], 0, 1])
  buildData.removeBuildQueue(9)
  expect(report(9)).toEqual([[4], 1, 0])
})

test('a building that is done leaves the land with the same number alone', () => {
  freshClient({}, [RedPointManager, buildData, areaData, constructingCtrl])
  const unlockEnd = TimeManager.serverTime + 60
  vi.spyOn(areaData, 'getAreaDataByID').mockReturnValue({ status: AreaStatus.unlocking, unlockEnd } as never)
  buildData.updateBuildQueue([{ buildId: 5, endTime: TimeManager.serverTime } as never])
  constructingCtrl.areaStateChange(5)
  EventManager.sendEvent(EventType.BuildStateChange, 5)
  const isOn = (category: SiteCategory) =>
    RedPointManager.getRedPoint(RedPointType.Constructiong, redPointOf(category, 5))
  expect([SiteCategory.building, SiteCategory.area].map(isOn)).toEqual([1, 0])
})

test('land gets its red point when its time is up, although nothing on the map reports it', () => {
  freshClient({}, [RedPointManager, buildData, areaData, constructingCtrl])
  const ends = [10, 30].map(seconds => TimeManager.serverTime + seconds)
  areaData.resetAreaDataList(
    ends.map((unlockEnd, index) => ({ areaId: index + 1, status: AreaStatus.unlocking, unlockEnd }) as never),
  )
  for (const areaId of [1, 2]) constructingCtrl.areaStateChange(areaId)
  const after = (seconds: number) => {
    // The clock runs on these timers too.
    for (let second = 0; second < seconds; second++) TimerManager.doUpdate(1)
    return RedPointManager.getRedPoint(RedPointType.Constructiong)
  }
  expect([8, 4, 14, 8].map(after)).toEqual([0, 1, 1, 2])
})

/** What happens on the client when a season begins, and when its rewards can no longer be claimed. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { RedPointType } from '../../core/Define.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { RankCtrl } from './RankCtrl.ts'
import { RankData } from './RankData.ts'

/** 8 o'clock in Shanghai. */
const MONDAY = Date.UTC(2027, 0, 18) / 1000
const CLOSING = MONDAY + 39 * 3600

test('the ranking is asked for again at both moments, and the red point goes when nothing can be claimed', () => {
  const { events } = freshClient({}, [buildData, mainData, mainCtrl, RankData, RankCtrl])
  vi.spyOn(buildData, 'getBuildMainHouseLv').mockReturnValue(6)
  TimeManager.setTimeZone('Asia/Shanghai')
  const season = { errorCode: 0, rankType: 1, buildLevel: 1, score: 100, myRank: 1, awardList: [], rankInfo: [] }
  const send = vi
    .spyOn(NetManger, 'send')
    .mockImplementation((...[, , onReply, target]) => onReply?.call(target as never, { ...season } as never))
  /** The button's announcements, the requests so far, and the red point. */
  function around(moment: number) {
    TimeManager.serverTime = moment - 5
    events.length = 0
    for (let second = 0; second < 10; second++) TimerManager.doUpdate(1)
    const announced = events.filter(([name]) => name === 'UpdateRankIcon').map(([, isOpen]) => isOpen)
    return [announced, send.mock.calls.length, RedPointManager.getRedPoint(RedPointType.Rank)]
  }

  TimeManager.serverTime = MONDAY - 5
  RankCtrl.reload()
  expect(around(MONDAY)).toEqual([[false, true], 2, 1])
  expect(around(CLOSING)).toEqual([[false], 3, 0])
})

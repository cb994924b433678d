/** What the controller tells the rest of the game when work is finished. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { NetManger } from '../../core/NetManger.ts'
import { buildCtrl } from './buildCtrl.ts'

test.each([
  [20110012, [['UpdateMainTruckIcon']]],
  [20110022, [['UpdateMainTrainIcon']]],
  [20101002, [['MainHouseUpdate'], ['ShowMainHouseLvTips', 20101002]]],
])('work that ends on row %i also raises %j', (buildNo, more) => {
  const { events } = freshClient()
  const reply = { errorCode: 0, buildData: { buildId: 5, buildNo } }
  vi.spyOn(NetManger, 'send').mockImplementation((...[, , onReply]) => onReply?.call(buildCtrl, reply as never))
  buildCtrl.reqFinishBuild(5)
  expect(events).toEqual([['BuildUpgradeFinish', { buildID: 5 }], ...more])
})

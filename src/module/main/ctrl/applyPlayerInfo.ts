/** Hands the parts of the `PlayerInfo` reply to their models: on entering the game, and after every reconnection. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { SdkManager } from '../../../core/SdkManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BagData } from '../../bag/BagData.ts'
import { FIRST_GUIDE_STEP, GuideData } from '../../guide/GuideData.ts'
import { PedlarData } from '../../pedlar/PedlarData.ts'
import { SignInData } from '../../SignIn/SignInData.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { mainData } from '../mainData.ts'

/**
 * Spreads one login reply over the models, then brings the map into line. The models are filled
 * first, then `GameDataLoadFinish` goes out, and last the map objects are matched to the new
 * building records and have their state updated. The event is therefore sent when the records are
 * new but the map has not yet been matched to them.
 */
export function applyPlayerInfo(reply: Proto.Game.G2C_LoginRole) {
  // A missing step and a step of 0 both lead to `FIRST_GUIDE_STEP`; with `??` a 0 would be kept.
  GuideData.guideId = reply.roleData?.guideStep?.value || FIRST_GUIDE_STEP
  TimeManager.openTime = reply.openTime
  TimeManager.setTimeZone(reply.timeZone)
  mainData.setPlayerInfo(reply.roleData ?? {})
  BagData.intBagData(reply.itemData)
  StorehouseData.intStorehouseData(reply.bankItemData)
  buildData.resetBuildData(reply.buildData)
  buildData.resetBuildQueue(reply.buildQueueData)
  PedlarData.initPedlarData(reply.pedlarData)
  SdkManager.initAdsList(reply.adsList)
  SignInData.initSignData(reply.signData)
  buildData.resetBuildTimes(reply.buildTimes)
  EventManager.sendEvent(EventType.GameDataLoadFinish)
  buildCtrl.matchObjectsToRecords()
  buildCtrl.updateBuildObjectsState()
}

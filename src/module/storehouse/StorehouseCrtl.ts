/** Asks for the storehouse's extensions, which an advertisement pays for, and follows the answers. */
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { StorehouseData } from './StorehouseData.ts'

export const StorehouseCrtl = {
  init() {
    NetManger.addMsgListener(SCProtos.GameStoreEverCap, answer(extendForGood))
    NetManger.addMsgListener(SCProtos.GameStroeTmpCap, answer(extendForAWhile))
  },

  requestGameStoreEverCapAds() {
    SdkManager.playRewardAd(CSProtos.GameStoreEverCap, {})
  },

  requestGameStroeTmpCapAds() {
    SdkManager.playRewardAd(CSProtos.GameStroeTmpCap, {})
  },
}

function answer(extend: () => void) {
  return ({ errorCode }: { errorCode: number }) => {
    if (!errorCode) extend()
    toast(errorCode ? CommonText.Tips.capFail : CommonText.Tips.capSucc)
  }
}

function extendForGood() {
  mainData.playerInfo.tmpBank.value = 1
  EventManager.sendEvent(EventType.updateStorehouseCapcity)
}

function extendForAWhile() {
  const { seconds = 0, cells = 0 } = StorehouseData.getTempExtension() ?? {}
  const { bank, tmpBankNum, tmpBankTime } = mainData.playerInfo
  tmpBankNum.value = bank.value + cells
  tmpBankTime.value = TimeManager.serverTime + seconds
  EventManager.sendEvent(EventType.UpdateStoreHouseState)
}

/** Asks for the storehouse's extensions, which an advertisement pays for, and follows the answers. */
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { StorehouseData } from './StorehouseData.ts'

export const StorehouseCrtl = {
  init() {
    hear(SCProtos.GameStoreEverCap, answers(extendForGood))
    hear(SCProtos.GameStroeTmpCap, answers(extendForAWhile))
  },

  requestGameStoreEverCapAds() {
    SdkManager.playRewardAd(CSProtos.GameStoreEverCap, {})
  },

  requestGameStroeTmpCapAds() {
    SdkManager.playRewardAd(CSProtos.GameStroeTmpCap, {})
  },
}

function answers(extend: () => void) {
  return {
    accepted() {
      extend()
      toast(CommonText.Tips.capSucc)
    },
    refused: () => toast(CommonText.Tips.capFail),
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

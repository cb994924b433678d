/** The part of `mainCtrl` that asks the server. What a request changes comes back as a push. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { Log } from '../../../core/Log.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { ReportsManager } from '../../../core/ReportsManager.ts'
import { SdkManager } from '../../../core/SdkManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { loginData } from '../../login/loginData.ts'
import { PedlarEventStatus } from '../../pedlar/PedlarDefine.ts'
import { mainData } from '../mainData.ts'
import { AdType, type ItemPackType } from '../mainDefine.ts'
import { applyPlayerInfo } from './applyPlayerInfo.ts'

declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** The reply's error code; 0 when sold. */
    [EventType.ItemSell]: number
  }
}

export interface RoleChange {
  nickName?: string
  sign?: string
  icon?: number
  iconFrame?: number
  guideStep?: number
  photos?: readonly number[]
}

const CODE_REDEEMABLE = 1

export class PlayerRequests {
  /** A refusal comes with its text and code; a request that failed on the way has code 0. */
  requestPlayerInfo(roleId: number, roleToken: string, done?: (error: Error | null, code: number) => void) {
    const onReply = (reply: Proto.Game.G2C_LoginRole) => {
      const code = reply.errorCode
      if (code) return done?.(new Error(mainData.getErrorMsg(code, CSProtos.PlayerInfo)), code)
      if (!reply.roleData) return done?.(new Error(CommonText.Tips.reconnectFailed), 0)
      applyPlayerInfo(reply)
      done?.(null, 0)
    }
    NetManger.send(CSProtos.PlayerInfo, { roleId, roleToken }, onReply, this, error => done?.(error, 0))
  }

  /** Also the heartbeat. While the connection is not open, nothing is sent and nobody is called. */
  requestSystemTime(done?: () => void, onFail?: (error: Error) => void) {
    if (!NetManger.isConnected()) return
    const onReply = ({ errorCode, systemTime, roleToken }: Proto.Game.G2C_SystemTime) => {
      // Time 0 would make every countdown wrong, and without a token the next reconnection would be refused.
      if (!errorCode && systemTime) TimeManager.serverTime = systemTime
      if (!errorCode && roleToken) loginData.roleToken = roleToken
      done?.()
    }
    NetManger.send(CSProtos.SystemTime, { clientTime: 0 }, onReply, this, onFail)
  }

  /** A 0 or an empty text is not sent, and leaves its field as it is. */
  changeRoleData({ nickName, sign, icon, iconFrame, guideStep, photos }: RoleChange, done?: (ok: boolean) => void) {
    if (guideStep) ReportsManager.reportGuideStep(guideStep)
    const request = {
      nickName: wrap(nickName),
      sign: wrap(sign),
      icon: wrap(icon),
      iconFrame: wrap(iconFrame),
      guideStep: wrap(guideStep),
      photos: photos?.map(value => ({ value })),
    }
    NetManger.send(CSProtos.ChangeRoleData, request, reply => done?.(!reply.errorCode), this)
  }

  /** The event `ItemSell` tells the reply; `onFail` hears that none will come. */
  requestItemSell(packType: ItemPackType, itemId: number, itemNum: number, onFail?: () => void) {
    const onReply = ({ errorCode }: Proto.Pack.G2C_PackSellItem) => {
      if (errorCode) Log.log('backItemSell', errorCode)
      EventManager.sendEvent(EventType.ItemSell, errorCode)
    }
    NetManger.send(CSProtos.PackSellItem, { packType, itemId, itemNum }, onReply, this, onFail)
  }

  /** Missing building materials, which only an advertisement pays for. */
  reqPackBuyItemList(item: readonly Proto.Common.Item[], byAd = true) {
    if (byAd) SdkManager.playRewardAd(CSProtos.PackBuyItemList, { item }, AdType.BuildMaterials)
  }

  /** `buff` is the whole frame of the request that the advertisement has paid for. */
  reqGameWatchAds(adType: AdType | 0, buff: Uint8Array) {
    const onReply = ({ errorCode, type }: Proto.Game.G2C_GameWatchAds) => {
      if (errorCode) return
      SdkManager.increseAdCount(type)
      if (type === AdType.PedelarEnergy)
        EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
    }
    NetManger.send(CSProtos.GameWatchAds, { type: adType, buff }, onReply, this)
  }

  reqGameLikeValue(done?: () => void) {
    const onReply = (reply: Proto.Game.G2C_GameLikeValue) => {
      this.takeLikeValue(reply)
      done?.()
    }
    NetManger.send(CSProtos.GameLikeValue, {}, onReply, this)
  }

  queryCodeStatus(code: string, done: (canRedeem: boolean) => void) {
    NetManger.send(CSProtos.GameUserCodeStatus, { code }, reply => done(reply.status === CODE_REDEEMABLE), this)
  }

  protected takeLikeValue({ likeValue }: Proto.Game.G2C_GameLikeValue) {
    mainData.likeValue = likeValue
  }
}

const wrap = <Value>(value?: Value) => (value ? { value } : undefined)

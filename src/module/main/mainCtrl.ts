/** Keeps the player's state in step with the server, leads into the game, and opens its functions. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { unmetLimit } from '../../../rules/unlocking.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { PlayerHooks } from '../../core/PlayerHooks.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { CardCtrl } from '../card/CardCtrl.ts'
import { openOrExcuse } from '../common/openOrExcuse.ts'
import { toast } from '../common/toast.ts'
import { loginCtrl } from '../login/loginCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { LoginType } from '../login/loginDefine.ts'
import { applyItemChange } from './ctrl/applyItemChange.ts'
import { applyRoleChange } from './ctrl/applyRoleChange.ts'
import { askToLogInAgain, explainRefusedLoad, showConnectionLost, showKick, showServerError } from './ctrl/badNews.ts'
import { Entrance } from './ctrl/Entrance.ts'
import { openStation, TRAIN_STATION, TRUCK_STATION } from './ctrl/openStation.ts'
import { PlayerRequests } from './ctrl/PlayerRequests.ts'
import { FIRST_LOADS, sendFirstRequests } from './ctrl/sendFirstRequests.ts'
import { mainData } from './mainData.ts'
import { FuncEnum } from './mainDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.MainUISwitch]: { isShow: boolean }
  }
}

/** A server that takes every connection and drops it during the first loads would keep the mask up for ever. */
const MOST_RESTARTS = 2

class PlayerController extends PlayerRequests {
  /** How often `GameDataLoadFinish` was raised in this login. */
  finishTimes = 0
  /** Whether the main screen shows its widgets. Outlives a logout. */
  isShowMainUI = true
  private entrance?: Entrance
  private restarts = 0
  /** The error key of the message that is being handled. */
  private refusal?: number

  init() {
    this.restarts = 0
    this.forgetRefusal()
    this.startCounting()
    this.fillHooks()
    this.listenToPushes()
    EventManager.regEvent(EventType.GameResume, () => this.requestSystemTime(), this)
    EventManager.regEvent(EventType.AccessGame, this.onAccessGame, this)
    EventManager.regEvent(EventType.GameDataLoadFinish, this.countFirstLoad, this)
    EventManager.regEvent(EventType.ServerError, this.onServerError, this)
    EventManager.regEvent(EventType.NetworkReceive, this.forgetRefusal, this)
    EventManager.regEvent(EventType.ReconnectResult, this.onReconnectResult, this)
  }

  /**
   * For a first load that got no answer, or from its reply when that is a refusal. If the connection was lost, the
   * reconnection takes over; and once the game is entered, the same request may fail without ending it.
   */
  failFirstLoad(reason?: string) {
    if (!NetManger.isConnected() || this.entrance?.isPassed) return
    NetManger.closeSocket()
    askToLogInAgain(reason ?? (this.refusal === undefined ? undefined : explainRefusedLoad(this.refusal)))
  }

  logoutGame(loginType = LoginType.logout, done?: (ok: boolean) => void) {
    loginCtrl.logout(loginType, done)
  }

  changeMainUIShow(isShow: boolean) {
    if (isShow === this.isShowMainUI) return
    this.isShowMainUI = isShow
    EventManager.sendEvent(EventType.MainUISwitch, { isShow })
  }

  /** Whether the player and the main house have the levels for it; with `tell`, a toast names what is missing. */
  checkFuncMatchCondition(id: FuncEnum, tell = false) {
    const limit = unmetLimit(mainData.getFuncConf(id), mainData.playerInfo.level.value, buildData.getBuildMainHouseLv())
    if (limit && tell) {
      const text = limit.of === 'player' ? CommonText.Main.limitTip : CommonText.Main.mainLimitTip
      toast(text.format({ lv: limit.level }))
    }
    return !limit
  }

  openFuncByID(id: FuncEnum, params?: unknown) {
    if (!this.checkFuncMatchCondition(id, true)) return
    if (id === FuncEnum.Train) return this.openTrainBuildingUI(params)
    if (id === FuncEnum.Truck) return this.openTruckBuildingUI(params)
    const win: WinType | undefined = mainData.getFuncConf(id)?.win_id
    if (win !== undefined) openOrExcuse(win, params)
  }

  openTrainBuildingUI(params?: unknown) {
    openStation(TRAIN_STATION, params)
  }

  openTruckBuildingUI(params?: unknown) {
    openStation(TRUCK_STATION, params)
  }

  private fillHooks() {
    NetManger.heartbeat = () => this.requestSystemTime()
    PlayerHooks.role = () => {
      const { nickName, level } = mainData.playerInfo
      return { name: nickName.value, level: level.value, diamonds: mainData.getCurDiamond() }
    }
    PlayerHooks.ads = {
      hasAdTicket: () => BagCtrl.hasAdTicket(),
      reqGameWatchAds: (type, frame) => this.reqGameWatchAds(type, frame),
    }
  }

  private listenToPushes() {
    NetManger.addMsgListener(SCProtos.UpdatePlayerInfo, applyRoleChange, this)
    NetManger.addMsgListener(SCProtos.ItemChange, applyItemChange, this)
    NetManger.addMsgListener(SCProtos.KickPlayerOffline, showKick, this)
    // Paid by an advertisement, so its reply comes as a push; the goods come with `ItemChange`.
    NetManger.addMsgListener(SCProtos.PackBuyItemList, () => {}, this)
    NetManger.addMsgListener(SCProtos.PackBoxItem, showBoxItems, this)
    NetManger.addMsgListener(SCProtos.GameAdsUpdate, this.startNewDay, this)
    NetManger.addMsgListener(SCProtos.GameLikeValue, this.takeLikeValue, this)
  }

  private startNewDay() {
    SdkManager.resetAdTimes()
    CardCtrl.startNewDay()
  }

  private startCounting() {
    this.finishTimes = 0
    this.entrance?.cancel()
    this.entrance = new Entrance()
  }

  private onAccessGame({ roleID, token }: PayloadOf<EventType.AccessGame>) {
    if (roleID) sendFirstRequests(roleID, token)
  }

  private countFirstLoad() {
    if (++this.finishTimes === FIRST_LOADS) this.entrance?.enter()
  }

  private onServerError(key: number) {
    this.refusal = key
    showServerError(key)
  }

  private forgetRefusal() {
    this.refusal = undefined
  }

  private onReconnectResult(isBack: boolean) {
    if (!isBack) return showConnectionLost()
    if (this.entrance?.isPassed) {
      this.entrance.resume()
      return loginCtrl.reLogin()
    }
    if (++this.restarts > MOST_RESTARTS) return this.failFirstLoad()
    // Any of the first loads may have been lost, also one that a feature asks for by itself. None may count twice.
    NetManger.forgetRequests()
    this.startCounting()
    EventManager.sendEvent(EventType.AccessGame, { roleID: loginData.roleId, token: loginData.roleToken })
  }
}

function showBoxItems({ itemList }: Proto.Pack.G2C_PackBoxItem) {
  UIManager.openWin(
    WinType.RewardTips,
    itemList.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum })),
  )
}

export const mainCtrl = new PlayerController()

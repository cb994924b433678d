/** Keeps the player's state in step with the server, leads into the game, and opens its functions. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { PlayerHooks } from '../../core/PlayerHooks.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { type AutoOpen, UIManager } from '../../core/UIManager.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { toast } from '../common/toast.ts'
import { loginCtrl } from '../login/loginCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { LoginType } from '../login/loginDefine.ts'
import { PedlarEventStatus } from '../pedlar/PedlarDefine.ts'
import { PurchaseLimitsData } from '../purchaseLimits/PurchaseLimitsData.ts'
import { RankData } from '../Rank/RankData.ts'
import { SignInData } from '../SignIn/SignInData.ts'
import { applyItemChange, applyPlayerInfo, applyRoleChange } from './ctrl/applyPushes.ts'
import { askToLogInAgain, explainRefusedLoad, showConnectionLost, showKick, showServerError } from './ctrl/badNews.ts'
import { Entrance } from './ctrl/Entrance.ts'
import { openStation, TRAIN_STATION, TRUCK_STATION } from './ctrl/openStation.ts'
import { FIRST_LOADS, type FirstLoad } from './firstLoads.ts'
import { mainData } from './mainData.ts'
import { AdType, FuncEnum, type ItemPackType } from './mainDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.MainUISwitch]: { isShow: boolean }
    /** The reply's error code; 0 when sold. */
    [EventType.ItemSell]: number
  }
}

interface RoleChange {
  nickName?: string
  sign?: string
  icon?: number
  iconFrame?: number
  guideStep?: number
  photos?: readonly number[]
}

/** A server that takes every connection and drops it during the first loads would keep the mask up for ever. */
const MOST_RESTARTS = 2
/** Seconds. */
const LONG_ABSENCE = 60
const CODE_REDEEMABLE = 1

export class PlayerController {
  /** Whether the main screen shows its widgets. Outlives a logout. */
  isShowMainUI = true
  private entrance?: Entrance
  private readonly arrived = new Set<FirstLoad>()
  private restarts = 0

  init() {
    this.restarts = 0
    this.startCounting()
    this.fillHooks()
    this.listenToPushes()
    EventManager.regEvent(EventType.GameResume, this.onResume, this)
    EventManager.regEvent(EventType.AccessGame, this.onAccessGame, this)
    EventManager.regEvent(EventType.GameDataLoadFinish, this.countFirstLoad, this)
    EventManager.regEvent(EventType.GameDataLoadFail, this.endEntering, this)
    EventManager.regEvent(EventType.ServerError, showServerError, this)
    EventManager.regEvent(EventType.ReconnectResult, this.onReconnectResult, this)
  }

  /** How many of the first loads have arrived in this login. */
  get finishTimes() {
    return this.arrived.size
  }

  /**
   * Without a refusal there was no answer. If the connection was lost, the reconnection takes over; and once the game is
   * entered, the same request may fail without ending it.
   */
  endEntering(refusal = 0) {
    if (!NetManger.isConnected() || this.entrance?.isPassed) return
    NetManger.closeSocket()
    askToLogInAgain(refusal ? explainRefusedLoad(refusal) : undefined)
  }

  logoutGame(loginType = LoginType.logout, done?: (ok: boolean) => void) {
    loginCtrl.logout(loginType, done)
  }

  changeMainUIShow(isShow: boolean) {
    if (isShow === this.isShowMainUI) return
    this.isShowMainUI = isShow
    EventManager.sendEvent(EventType.MainUISwitch, { isShow })
  }

  /** `mainData.isFuncUnlock`; with `tell`, a toast names the level that is missing. */
  checkFuncMatchCondition(id: FuncEnum, tell = false) {
    const limit = mainData.checkFuncLimit(id)
    if (limit && tell) {
      const text = limit.of === 'player' ? CommonText.Main.limitTip : CommonText.Main.mainLimitTip
      toast(text.format({ lv: limit.level }))
    }
    return !limit
  }

  openFuncByID(id: FuncEnum, params?: AutoOpen) {
    if (!this.checkFuncMatchCondition(id, true)) return
    if (id === FuncEnum.Train) return this.openTrainBuildingUI(params)
    if (id === FuncEnum.Truck) return this.openTruckBuildingUI(params)
    const win: WinType | undefined = mainData.getFuncConf(id)?.win_id
    if (win !== undefined) UIManager.openWin(win, params)
  }

  openTrainBuildingUI(params?: AutoOpen) {
    openStation(TRAIN_STATION, params)
  }

  openTruckBuildingUI(params?: AutoOpen) {
    openStation(TRUCK_STATION, params)
  }

  /** A refusal comes with its text and code; a request that failed on the way has code 0. */
  requestPlayerInfo(roleId: number, roleToken: string, done?: (error: Error | null, code: number) => void) {
    const accepted = (reply: Proto.Game.G2C_LoginRole) => {
      if (!reply.roleData) return done?.(new Error(CommonText.Tips.reconnectFailed), 0)
      applyPlayerInfo(reply)
      done?.(null, 0)
    }
    const refused = (code: number) => done?.(new Error(mainData.getErrorMsg(code, CSProtos.PlayerInfo)), code)
    ask(CSProtos.PlayerInfo, { roleId, roleToken }, { accepted, refused, lost: error => done?.(error, 0) })
  }

  /** The player's record, then every feature's, then what the shown windows say. */
  renewState(onFail?: (error: Error, errorCode: number) => void) {
    NetManger.renewal.begin(done => {
      this.requestPlayerInfo(loginData.roleId, loginData.roleToken, (error, errorCode) => {
        done(!error)
        if (error) onFail?.(error, errorCode)
      })
    })
  }

  /** Also the heartbeat. While the connection is not open, nothing is sent and nobody is called. */
  requestSystemTime(done?: () => void, onFail?: (error: Error) => void) {
    if (!NetManger.isConnected()) return
    const accepted = ({ systemTime, roleToken }: Proto.Game.G2C_SystemTime) => {
      // Time 0 would make every countdown wrong, and without a token the next reconnection would be refused.
      if (systemTime) TimeManager.serverTime = systemTime
      if (roleToken) loginData.roleToken = roleToken
      done?.()
    }
    ask(CSProtos.SystemTime, { clientTime: 0 }, { accepted, refused: () => done?.(), lost: onFail })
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
    ask(CSProtos.ChangeRoleData, request, { accepted: () => done?.(true), failed: () => done?.(false) })
  }

  /** The event `ItemSell` tells the reply. If none comes, the stack that is left tells whether it was sold. */
  requestItemSell(packType: ItemPackType, itemId: number, itemNum: number) {
    const refused = (code: number) => {
      Log.log('backItemSell', code)
      EventManager.sendEvent(EventType.ItemSell, code)
    }
    const accepted = () => EventManager.sendEvent(EventType.ItemSell, 0)
    ask(CSProtos.PackSellItem, { packType, itemId, itemNum }, { accepted, refused })
  }

  /** Missing building materials, which only an advertisement pays for. */
  reqPackBuyItemList(item: readonly Proto.Common.Item[], byAd = true) {
    if (byAd) SdkManager.playRewardAd(CSProtos.PackBuyItemList, { item }, AdType.BuildMaterials)
  }

  /**
   * `buff` is the whole frame of the request that the advertisement has paid for. Where the server has not heard of it,
   * since the line was down when it ended, it is sent again.
   */
  reqGameWatchAds(adType: AdType | 0, buff: Uint8Array) {
    const accepted = ({ type }: Proto.Game.G2C_GameWatchAds) => {
      SdkManager.increseAdCount(type)
      if (type === AdType.PedelarEnergy)
        EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
    }
    const before = SdkManager.unansweredAds(adType)
    const renewed = () => SdkManager.unansweredAds(adType) === before && this.reqGameWatchAds(adType, buff)
    ask(CSProtos.GameWatchAds, { type: adType, buff }, { accepted, renewed })
  }

  reqGameLikeValue(done?: () => void) {
    const accepted = (reply: Proto.Game.G2C_GameLikeValue) => {
      this.takeLikeValue(reply)
      done?.()
    }
    ask(CSProtos.GameLikeValue, {}, { accepted })
  }

  /** A refusal says nothing of the code, and calls nobody. */
  queryCodeStatus(code: string, done: (canRedeem: boolean) => void) {
    ask(CSProtos.GameUserCodeStatus, { code }, { accepted: ({ status }) => done(status === CODE_REDEEMABLE) })
  }

  private takeLikeValue({ likeValue }: Proto.Game.G2C_GameLikeValue) {
    mainData.likeValue = likeValue
  }

  private fillHooks() {
    NetManger.heartbeat = () => this.requestSystemTime()
    // Before, each of the first loads decides for itself, and none may come twice.
    NetManger.renewal.start = () => this.entrance?.isPassed && this.renewState()
    mainData.activities = {
      [FuncEnum.SignIn]: () => SignInData.isOpen(),
      [FuncEnum.Rank]: () => RankData.checkOpen(),
      [FuncEnum.PurchaseLimits]: () => PurchaseLimitsData.checkOpen(),
    }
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
    // Its code is the reason.
    hear(SCProtos.KickPlayerOffline, { accepted: () => showKick(), refused: showKick })
    // Paid by an advertisement, so its reply comes as a push; the goods come with `ItemChange`.
    hear(SCProtos.PackBuyItemList, {})
    NetManger.addMsgListener(SCProtos.PackBoxItem, showBoxItems, this)
    NetManger.addMsgListener(SCProtos.GameAdsUpdate, this.startNewDay, this)
    hear(SCProtos.GameLikeValue, { accepted: reply => this.takeLikeValue(reply) })
  }

  private startNewDay() {
    SdkManager.resetAdTimes()
    EventManager.sendEvent(EventType.NewDay)
  }

  private startCounting() {
    this.arrived.clear()
    this.entrance?.cancel()
    this.entrance = new Entrance(this)
  }

  private onAccessGame({ roleID, token }: PayloadOf<EventType.AccessGame>) {
    if (roleID) this.entrance?.sendFirstRequests(roleID, token)
  }

  private countFirstLoad(load: FirstLoad) {
    this.arrived.add(load)
    if (this.arrived.size === FIRST_LOADS.length) this.entrance?.enter()
  }

  /** The clock stands still in the background, and what windows say of "yesterday" gets old. */
  private onResume() {
    const before = TimeManager.serverTime
    this.requestSystemTime(() => {
      if (TimeManager.serverTime - before > LONG_ABSENCE) EventManager.sendEvent(EventType.StateRenewed)
    })
  }

  private onReconnectResult(isBack: boolean) {
    if (!isBack) return showConnectionLost()
    if (this.entrance?.isPassed) {
      this.entrance.resume()
      return loginCtrl.reLogin(onFail => this.renewState(onFail))
    }
    if (++this.restarts > MOST_RESTARTS) return this.endEntering()
    // Any of the first loads may have been lost, also one that a feature asks for by itself. None may count twice.
    NetManger.requests.forget()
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

const wrap = <Value>(value?: Value) => (value ? { value } : undefined)

export const mainCtrl = new PlayerController()

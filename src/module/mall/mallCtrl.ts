/** Buys: offers for money by the one road that all of them share, and the shop's own goods. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { MallPay } from '../../../rules/mall.ts'
import { Purchases } from '../../../rules/Purchases.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { PayManager } from '../../core/PayManager.ts'
import { PlayerHooks } from '../../core/PlayerHooks.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { toast } from '../common/toast.ts'
import { gmCtrl } from '../gm/gmCtrl.ts'
import { MonthlyCardCtrl } from '../monthlyCard/MonthlyCardCtrl.ts'
import { PurchaseLimitsData } from '../purchaseLimits/PurchaseLimitsData.ts'
import { realnameCtrl } from '../realName/realnameCtrl.ts'
import { mallData } from './mallData.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** An offer was bought and has arrived; its count has been raised. */
    [EventType.RechargeResult]: { id: number; success: boolean }
    [EventType.MallBuyResult]: { id: number; num: number }
    /** The gift's row of `Recharge`. */
    [EventType.WeekGiftUpdate]: number
  }
}

type Answer = (ok: boolean) => void

const LAST_COOLING_GOOD = 3

class MallController {
  private isBuying = false
  /** Also of a good that an advertisement has paid for. */
  private readonly goodsAnswers = { accepted: (reply: Proto.Mall.G2C_MallBuy) => this.recvMallBuy(reply) }

  init() {
    this.isBuying = false
    hear(SCProtos.MallBuy, this.goodsAnswers)
    NetManger.addMsgListener(SCProtos.RechargeSuc, this.replyChargeSuccess, this)
    NetManger.addMsgListener(SCProtos.RechargeWeekUpdate, this.rechargeWeekUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.reload, this)
  }

  reload() {
    this.reqChargeData()
    this.reqMallData()
  }

  newDay() {
    this.reqMallData()
  }

  reqChargeData() {
    const accepted = (reply: Proto.Recharge.G2C_RechargeData) => {
      const unheard = mallData.setChargeData(reply)
      MonthlyCardCtrl.recvMcardData(reply.mcardInfo)
      PurchaseLimitsData.setChargeData(reply)
      EventManager.sendEvent(EventType.UpdateMainViewLtShow)
      // The line broke between payment and delivery: the open window still owes its answer.
      for (const id of unheard) EventManager.sendEvent(EventType.RechargeResult, { id, success: true })
    }
    ask(CSProtos.RechargeData, {}, { accepted })
  }

  reqMallData() {
    const accepted = ({ buyList }: Proto.Mall.G2C_MallData) => {
      mallData.setBuyedMap(buyList)
      mallData.updateFreeItemRedPoint()
      mallData.updateMallRedPoint()
    }
    ask(CSProtos.MallData, {}, { accepted })
  }

  // ---- for money -------------------------------------------------------------------------------

  /** Whether money offers can be bought at all here. What can't be bought doesn't open by itself. */
  canRecharge() {
    return mallData.purchases === Purchases.free || (mallData.purchases === Purchases.app && PayManager.enable())
  }

  /**
   * Every button that sells a row of `Recharge` calls this. The answer says only that the step of paying has ended, so
   * the button may be pressed again; that the goods are there is told by `RechargeResult`.
   */
  reqRecharge(rechargeId: number, callback?: Answer) {
    const obstacle = realnameCtrl.checkPay(rechargeId)
    if (obstacle) UIManager.openWin(WinType.NotifyWin, { content: obstacle, sure: () => {} })
    else if (!this.canRecharge()) toast(CommonText.Mall.noPayments)
    else if (!this.isBuying) return this.buy(rechargeId, callback)
    callback?.(false)
  }

  reqWeekGiftDraw(rechargeId: number) {
    ask(CSProtos.RechargeWeekDraw, { id: rechargeId })
  }

  private buy(rechargeId: number, callback?: Answer) {
    this.isBuying = true
    const finish: Answer = ok => {
      this.isBuying = false
      callback?.(ok)
    }
    if (mallData.purchases === Purchases.app) return this.order(rechargeId, finish)
    gmCtrl.reqGmCommand(`recharge ${rechargeId}`, ok => {
      if (ok) toast(CommonText.Mall.nothingCharged)
      finish(ok)
    })
  }

  private order(rechargeId: number, finish: Answer) {
    const accepted = ({ id, orderNo, extraInfo }: Proto.Recharge.G2C_RechargeOrder) => {
      const offer = mallData.getRechargeCfg(id)
      if (!offer) return finish(false)
      const { money, desc, name } = offer
      const order = { productId: String(id), billNo: orderNo, ext: extraInfo, money, desc, name }
      PayManager.pay(order, error => finish(!error))
    }
    ask(CSProtos.RechargeOrder, { id: rechargeId }, { accepted, failed: () => finish(false) })
  }

  private replyChargeSuccess({ id }: Proto.Recharge.G2C_RechargeSuc) {
    mallData.setChargeSuccess(id)
    PurchaseLimitsData.addTimes(id)
    EventManager.sendEvent(EventType.RechargeResult, { id, success: true })
  }

  private rechargeWeekUpdate({ weekInfo }: Proto.Recharge.G2C_RechargeWeekUpdate) {
    if (!weekInfo) return
    mallData.setWeekGiftMap(weekInfo.weekId, weekInfo)
    EventManager.sendEvent(EventType.WeekGiftUpdate, weekInfo.weekId)
    mallData.updateMallRedPoint()
  }

  // ---- the shop's own goods --------------------------------------------------------------------

  /** `buyType` 0 is for what is free today. */
  requestBuy(id: number, num: number, buyType: MallPay | 0) {
    if (buyType === MallPay.Advertisement) return SdkManager.playRewardAd(CSProtos.MallBuy, { id, num })
    if (buyType !== 0) return ask(CSProtos.MallBuy, { id, num }, this.goodsAnswers)
    const frame = NetManger.getArrayBufData(CSProtos.MallBuy, { id, num })
    if (frame) PlayerHooks.ads?.reqGameWatchAds(0, frame)
    else Log.log('广告数据错误')
  }

  private recvMallBuy({ id, num }: Proto.Mall.G2C_MallBuy) {
    if (id <= LAST_COOLING_GOOD) mallData.refreshId = id
    const coolDown = setting('limitedAdPause')
    TimerManager.scheduleOnce(this.endCoolDown, this, coolDown)
    mallData.updateBuyedMap(id, num)
    EventManager.sendEvent(EventType.MallBuyResult, { id, num })
    mallData.updateFreeItemRedPoint()
    mallData.updateMallRedPoint()
  }

  private endCoolDown() {
    mallData.refreshId = 0
  }
}

export const mallCtrl = new MallController()

/** The services of the app around the page, apart from login and payment. Each has its way in a browser too. */
import type { Draft } from '../../proto/Draft.ts'
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { BridgeMgr } from './BridgeMgr.ts'
import { CommonText } from './CommonText.ts'
import { EventType, GameVersion } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { Log } from './Log.ts'
import { NetManger } from './NetManger.ts'
import { PlayerHooks } from './PlayerHooks.ts'
import { AdCounters } from './sdk/AdCounters.ts'
import { AdPlayer } from './sdk/AdPlayer.ts'
import { notifications } from './sdk/notifications.ts'
import type { PushTags } from './sdk/PushTags.ts'
import { sdkNames } from './sdk/sdkNames.ts'
import { sharing } from './sdk/sharing.ts'

class Sdk {
  /** Hook: the settings hear what the push service has made of `setTags`. */
  onPushTags?: (answer: PushTags) => void
  private readonly counters = new AdCounters()
  private readonly ads = new AdPlayer()

  init() {
    Object.assign(globalThis, { sdkMgr: this })
    this.counters.clear()
    this.ads.init()
    EventManager.unregAllEvent(this)
    EventManager.regEvent(EventType.EnterMain, () => this.ads.prepare(), this)
    EventManager.regEvent(
      EventType.AccessGame,
      ({ roleID }) => BridgeMgr.callHandler('bugly.userID', `${roleID}`),
      this,
    )
  }

  /**
   * Sends a request once a ticket or an advertisement has paid for it. Its reply comes as a push, so listen for that.
   * Type 0 has no daily limit. Until the reply is there, a second one does nothing.
   */
  playRewardAd<Id extends keyof RequestOf>(messageId: Id, message: Draft<RequestOf[Id]>, adType = 0) {
    if (this.ads.isBusy) return
    if (adType !== 0 && !this.canWatchAd(adType))
      return this.showMessage(CommonText.Ad.Times.format(this.getAdCount(adType).total))
    const frame = NetManger.getArrayBufData(messageId, message)
    if (!frame) Log.log('广告数据错误')
    else if (PlayerHooks.ads?.hasAdTicket()) this.ads.payOut(adType, frame)
    else if (!this.ads.exists) Log.log('调用失败')
    else if (!this.canPlay()) this.showMessage(CommonText.Ad.loading)
    else this.ads.play(messageId, adType, frame)
  }

  /** What would pay for an advertisement's reward now. */
  adPayment() {
    return PlayerHooks.ads?.hasAdTicket() ? 'ticket' : 'watch'
  }

  /** Whether an advertisement is ready. */
  canPlay() {
    return this.ads.isReady
  }

  canWatchAd(adType: number) {
    return this.counters.allowance(adType)?.count !== 0
  }

  /** `count` is what is left of today's `total`. */
  getAdCount(adType: number) {
    return this.counters.allowance(adType) ?? { count: 0, total: 0 }
  }

  /** How many of today's the server has heard of without an answer, also of a type without a limit. */
  unansweredAds(adType: number) {
    return this.counters.unanswered(adType)
  }

  initAdsList(list?: readonly { type: number; count: number }[] | null) {
    this.counters.fill(list ?? [])
  }

  increseAdCount(adType: number) {
    this.counters.countOne(adType)
  }

  resetAdTimes() {
    this.counters.startNewDay()
  }

  doAdTest() {
    return BridgeMgr.hasHandler('gromore.test') ? BridgeMgr.callHandler('gromore.test') : undefined
  }

  /** Adds the tags, unless a later flag says otherwise; the last one that is set wins. */
  setTags(tags: string[], _add = true, del = false, set = false) {
    if (!BridgeMgr.hasHandler('JPUSH_SET_TAGS')) return
    const onAnswer = (answer: PushTags) => this.onPushTags?.(answer)
    try {
      BridgeMgr.regOnceEvent('JPUSH_TAGS_CB', onAnswer, this, true)
      BridgeMgr.callHandler('JPUSH_SET_TAGS', JSON.stringify({ tags, type: set ? 2 : Number(del) }))
    } catch (error) {
      Log.e(error)
      BridgeMgr.delEvent('JPUSH_TAGS_CB', this, onAnswer)
    }
  }

  initBugly() {
    BridgeMgr.callHandler('bugly.appversion', GameVersion)
  }

  getAppFlavor() {
    return BridgeMgr.hasHandler('app.flavor') ? BridgeMgr.callHandler('app.flavor') : 'standard'
  }

  showMessage(msg: string) {
    EventManager.sendEvent(EventType.AddTipsMsg, { msg })
  }
}

export const SdkManager = Object.assign(new Sdk(), sdkNames, notifications, sharing)

/** Pays for requests with advertisements, one at a time: the request is held until its own has been watched. */
import { BridgeMgr } from '../BridgeMgr.ts'
import { Log } from '../Log.ts'
import { NetManger } from '../NetManger.ts'
import type { PendingRequest } from '../net/Requests.ts'
import { PlayerHooks } from '../PlayerHooks.ts'

export class AdPlayer {
  /** While its advertisement runs. `cmdId` is the message id in the form in which it comes back: as text. */
  private held?: { cmdId: string; adType: number; frame: Uint8Array }
  private sent: readonly PendingRequest[] = []

  init() {
    this.held = undefined
    this.sent = []
    BridgeMgr.regEvent('sdk.ad.del.data', this.forget, this)
  }

  get exists() {
    return BridgeMgr.hasHandler('sdk.ad.play.ad')
  }

  get isReady() {
    return BridgeMgr.hasHandler('sdk.ad.is.loading') && BridgeMgr.callHandler('sdk.ad.is.loading') === '1'
  }

  get isBusy() {
    return this.held !== undefined || this.sent.some(request => NetManger.requests.isWaiting(request))
  }

  prepare() {
    if (BridgeMgr.hasHandler('sdk.ad.load.ad')) BridgeMgr.callHandler('sdk.ad.load.ad', roleIdText())
  }

  play(messageId: number, adType: number, frame: Uint8Array) {
    Log.log('==================playRewardAd=========================')
    const cmdId = String(messageId)
    this.held = { cmdId, adType, frame }
    BridgeMgr.regOnceEvent('sdk.ad.send.data', this.onWatched, this)
    BridgeMgr.callHandler('sdk.ad.play.ad', JSON.stringify({ cmdId, roleID: roleIdText() }))
  }

  /** Sends a request that is paid for. */
  payOut(adType: number, frame: Uint8Array) {
    this.sent = NetManger.requests.sentBy(() => PlayerHooks.ads?.reqGameWatchAds(adType, frame))
  }

  private onWatched(cmdId: string) {
    const request = this.held
    if (request?.cmdId !== cmdId) return Log.log('播放广告数据错误')
    this.forget(cmdId)
    this.payOut(request.adType, request.frame)
  }

  private forget(cmdId: string) {
    if (this.held?.cmdId === cmdId) this.held = undefined
  }
}

const roleIdText = () => String(PlayerHooks.login?.().roleId ?? '')

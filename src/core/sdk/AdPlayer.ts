/** Plays the app's advertisements, and holds the request that each pays for until it has been watched. */
import { Native } from '../../native/Native.ts'
import { BridgeMgr } from '../BridgeMgr.ts'
import { Log } from '../Log.ts'
import { PlayerHooks } from '../PlayerHooks.ts'

export class AdPlayer {
  /** By message id, in the form in which the app hands it back: as text. */
  private readonly held = new Map<string, { adType: number; frame: Uint8Array }>()

  init() {
    this.held.clear()
    BridgeMgr.regEvent('sdk.ad.del.data', this.forget, this)
  }

  get exists() {
    return BridgeMgr.hasHandler('sdk.ad.play.ad')
  }

  get isReady() {
    return BridgeMgr.hasHandler('sdk.ad.is.loading') && BridgeMgr.callHandler('sdk.ad.is.loading') === '1'
  }

  prepare() {
    if (BridgeMgr.hasHandler('sdk.ad.load.ad')) BridgeMgr.callHandler('sdk.ad.load.ad', roleIdText())
  }

  play(messageId: number, adType: number, frame: Uint8Array) {
    Log.log('==================playRewardAd=========================')
    const cmdId = String(messageId)
    this.held.set(cmdId, { adType, frame })
    BridgeMgr.regOnceEvent('sdk.ad.send.data', this.payOut, this)
    BridgeMgr.callHandler('sdk.ad.play.ad', JSON.stringify({ cmdId, roleID: roleIdText() }))
  }

  private payOut(cmdId: string) {
    const request = this.held.get(cmdId)
    if (!request || !Native.isApp) return Log.log('播放广告数据错误')
    this.forget(cmdId)
    PlayerHooks.ads?.reqGameWatchAds(request.adType, request.frame)
  }

  private forget(cmdId: string) {
    this.held.delete(cmdId)
  }
}

const roleIdText = () => String(PlayerHooks.login?.().roleId ?? '')

/** Sharing through the app, and joining the community group. */
import { Platform } from '../../engine/index.ts'
import { BridgeMgr } from '../BridgeMgr.ts'
import { CommonText } from '../CommonText.ts'
import { ShareType } from '../Define.ts'
import { PlayerHooks } from '../PlayerHooks.ts'

export interface ShareRecord {
  shareType: ShareType
  title?: string
  desc?: string
  imgPath?: string
  url?: string
  /** Where to; without it the player chooses. */
  platform?: string | number
}

export type ShareCallback = (ok: boolean, msg: string) => void

export const sharing = {
  isShareOpen: () => BridgeMgr.hasHandler('sdk.share.share'),

  share(record: ShareRecord, callback?: ShareCallback) {
    if (!sharing.isShareOpen()) return callback?.(false, CommonText.Tips.noSharing)
    if (callback) {
      const answer = ({ ret, msg }: { ret: boolean; msg: string }) => callback(ret, msg)
      BridgeMgr.regOnceEvent('sdk.share.share.result', answer, true)
    }
    const filled = Object.entries(record).filter(([, value]) => value)
    BridgeMgr.callHandler('sdk.share.share', JSON.stringify(Object.fromEntries(filled)))
  },

  shareText(desc: string, callback?: ShareCallback) {
    sharing.share({ shareType: ShareType.SHARE_TEXT, desc }, callback)
  },

  shareImg(imgPath: string, desc?: string, callback?: ShareCallback) {
    sharing.share({ shareType: ShareType.SHARE_IMAGE, imgPath, desc }, callback)
  },

  shareUrl(url: string, title?: string, desc?: string, imgPath?: string, callback?: ShareCallback) {
    sharing.share({ shareType: ShareType.SHARE_WEBPAGE, title, desc, imgPath, url }, callback)
  },

  /** The app's folder for screenshots, if it names one. */
  getCapturePath() {
    if (!BridgeMgr.hasHandler('sdk.share.capture.path')) return undefined
    return BridgeMgr.callHandler('sdk.share.capture.path') || undefined
  },

  /** Without the app's service the group's link opens in the browser. */
  addQQGroup(done?: () => void) {
    const group = PlayerHooks.login?.().server?.qq
    if (group && BridgeMgr.hasHandler('qq.group.add')) {
      if (done) BridgeMgr.regOnceEvent('qq.group.add', () => done())
      BridgeMgr.callHandler('qq.group.add', group.key)
    } else {
      if (group) Platform.openAddress(group.url)
      done?.()
    }
  },
}

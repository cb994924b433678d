/** Where the client logs in, and who is logged in. All of it outlives a logout. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { HttpUtil } from '../../core/HttpUtil.ts'
import { LocalData } from '../../core/LocalData.ts'
import { type LoginFacts, PlayerHooks } from '../../core/PlayerHooks.ts'
import { guarded, Platform } from '../../engine/index.ts'
import { Native } from '../../native/Native.ts'
import { reportAddress, type ServerEntry, serverEntries } from './serverSettings.ts'

const MINI_GAME_SERVER = 7

class LoginModel {
  /** The entry of the last login. */
  curServerId = '0'
  account = ''
  /** The typed password or the platform's token: never stored, never logged. */
  token = ''
  channel = 0
  /** Whether the platform has verified the player. */
  isRealName = false
  roleId = 0
  accountId = 0
  roleToken = ''
  /** An empty notice is an answer too: who asks again at every `NoticeChange` would never stop. */
  isNoticeFetched = false

  private noticeContent = ''
  private readonly noticeAskers: { callback?: () => void; onFailed?: () => void }[] = []
  private readonly servers = new Map<string, ServerEntry>()

  init() {
    PlayerHooks.login = () => this.facts()
    for (const entry of serverEntries()) this.servers.set(entry.ID, entry)
  }

  get curServer() {
    return this.servers.get(this.curServerId)!
  }

  /** The device as the servers number it: 1 a browser, 2 an Android app, 3 any other app, 4 a mini game. */
  get platform() {
    if (Platform.isMiniGame) return '4'
    if (!Native.isApp) return '1'
    return Platform.isAndroid ? '2' : '3'
  }

  getServerIDs() {
    return [...this.servers.keys()]
  }

  getServerInfoByID(id: string) {
    return this.servers.get(id)
  }

  /** An app that names no entry of the list gets the first. */
  getDefaultServerIdx() {
    if (!BridgeMgr.hasHandler('login.server.idx')) return Platform.isMiniGame ? MINI_GAME_SERVER : 0
    const idx = BridgeMgr.callHandlerJson<{ idx?: number }>('login.server.idx')?.idx
    return this.servers.has(String(idx)) ? Number(idx) : 0
  }

  getBuildChannel() {
    if (!BridgeMgr.hasHandler('app.build.channel')) return 1
    const channel = Number.parseInt(BridgeMgr.callHandler('app.build.channel') ?? '', 10)
    return Number.isNaN(channel) ? 1 : channel
  }

  /** If the notice cannot be read, the old text stays. Whoever asks during a fetch gets its answer. */
  reqNoticeContent(callback?: () => void, onFailed?: () => void) {
    if (this.noticeAskers.push({ callback, onFailed }) > 1) return
    HttpUtil.httpGet(this.curServer.notice, (ok, text = '') => {
      const askers = this.noticeAskers.splice(0)
      if (ok) {
        this.noticeContent = text
        this.isNoticeFetched = true
        guarded(() => EventManager.sendEvent(EventType.NoticeChange))
      }
      for (const asker of askers) guarded(ok ? asker.callback : asker.onFailed)
    })
  }

  isNewNoticeContent() {
    const seen = LocalData.user.lastNoticeContent
    return !seen || seen !== this.noticeContent
  }

  getNoticeContent() {
    return this.noticeContent
  }

  private facts(): LoginFacts {
    const { roleId, account, platform, channel } = this
    const entry = this.getServerInfoByID(this.curServerId)
    return { roleId, account, platform, channel, server: entry && { ...entry, reportAddress: reportAddress(entry) } }
  }
}

export const loginData = new LoginModel()

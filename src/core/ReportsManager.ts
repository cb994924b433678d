/** Tells the server how the game is used, and the app who plays it. Nothing waits for a report or sends it again. */
import type { HandlerName } from '../native/NativeNames.ts'
import { BridgeMgr } from './BridgeMgr.ts'
import { EventType, GameVersion, type WinType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { HttpUtil } from './HttpUtil.ts'
import { PlayerHooks } from './PlayerHooks.ts'

const LOG_TYPE = { guideStep: 1, video: 11, winOpen: 18 }

class Reports {
  init() {
    EventManager.unregAllEvent(this)
    EventManager.regEvent(EventType.EnterMain, () => this.reportSDK('sdk.report.enter'), this)
    EventManager.regEvent(EventType.LogoutGame, () => this.reportSDK('sdk.report.exit'), this)
    EventManager.regEvent(EventType.UpdateLevel, () => this.reportSDK('sdk.report.update.level'), this)
    EventManager.regEvent(EventType.changeName, () => this.reportSDK('sdk.report.update.name'), this)
  }

  /** `done` is called only if the report has arrived. */
  report(fields: Record<string, string | number>, done?: () => void) {
    const login = PlayerHooks.login?.()
    if (!login?.server) return
    const { roleId, account, platform, channel } = login
    const roleName = PlayerHooks.role?.().name ?? ''
    const query = { ...fields, clientVer: GameVersion, roleId, roleName, account, platform, channel }
    HttpUtil.httpGet(login.server.reportAddress, ok => ok && done?.(), query)
  }

  reportGuideStep(stepId: number) {
    this.report({ logType: LOG_TYPE.guideStep, guideStepId: stepId })
  }

  /** `jump`: 0 played to its end, 1 skipped by the button, 2 by a touch. */
  reportVideo(seconds: number, jump: number) {
    this.report({ logType: LOG_TYPE.video, time: Math.floor(seconds), jump })
  }

  /** One report for each offer that the window shows. */
  reportWinOpen(windowType: WinType, autoOpen = false, rechargeIds: readonly number[] = []) {
    const fields = { logType: LOG_TYPE.winOpen, wid: windowType, autoOpen: autoOpen ? 1 : 0 }
    if (rechargeIds.length === 0) this.report(fields)
    for (const rid of rechargeIds) this.report({ ...fields, rid })
  }

  reportSDK(handlerName: HandlerName) {
    if (!BridgeMgr.hasHandler(handlerName)) return
    const login = PlayerHooks.login?.()
    const { name, level, diamonds = 0 } = PlayerHooks.role?.() ?? {}
    const record = { id: login?.roleId, name, level, money: diamonds, serverName: login?.server?.name }
    BridgeMgr.callHandler(handlerName, JSON.stringify(record))
  }
}

export const ReportsManager = new Reports()

/** Keeps the notification switches in step between server, phone and settings, and redeems gift codes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../tables/generated/Refusals.ts'
import { ask } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import type { PushTags } from '../../core/sdk/PushTags.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Native } from '../../native/Native.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { WinAutoIndex } from '../main/mainDefine.ts'
import { OptionsData, pushIdOf, tagOf } from './OptionsData.ts'
import { OptionsOpType } from './OptionsDefine.ts'

const { used } = REFUSALS[SCProtos.GameUserCode]
const DAY = 86400

class OptionsController {
  /** Once in each run of the app, also after a logout. */
  private hasChecked = false

  init() {
    SdkManager.onPushTags = answer => this.recvJPushTags(answer)
    EventManager.regEvent(EventType.AccessGame, this.reqGameModifyRid, this)
    EventManager.regEvent(EventType.AccessGame, this.reqGamePushList, this)
    EventManager.regEvent(EventType.EnterMain, this.isShowNotification, this)
  }

  reload() {
    this.reqGamePushList()
  }

  reqGameModifyRid() {
    const rid = SdkManager.getRegistrationID()
    if (rid) ask(CSProtos.GameModifyRid, { rid })
  }

  reqGamePushList() {
    ask(CSProtos.GamePushList, {}, { accepted: reply => this.recvGamePushList(reply) })
  }

  recvGamePushList({ pushList }: Proto.Game.G2C_GamePushList) {
    OptionsData.updateAllPushMapData(pushList)
    EventManager.sendEvent(EventType.UpdateOptionsNotify)
  }

  reqGamePushModify(id: number, state: number) {
    ask(CSProtos.GamePushModify, { id, state }, { accepted: reply => this.recvGamePushModify(reply) })
  }

  recvGamePushModify({ id, state }: Proto.Game.PushData) {
    OptionsData.updatePushMapData({ id, state })
    EventManager.sendEvent(EventType.UpdateOptionsNotify)
  }

  /** Where the phone has to follow, it goes first. A browser has nothing to follow with. */
  switchPush(id: number, state: number) {
    if (Native.isApp && OptionsData.getPushCfgs(id)?.tag === 1) this.reqJPushTags(id, state)
    else this.reqGamePushModify(id, state)
  }

  reqJPushTags(id: number, on: number) {
    if (OptionsData.getPushCfgs(id)?.tag === 1) SdkManager.setTags([tagOf(id)], on === 1, on !== 1)
  }

  recvJPushTags({ type, tags }: PushTags) {
    if (type === OptionsOpType.set) return
    for (const tag of tags) this.reqGamePushModify(pushIdOf(tag), Number(type === OptionsOpType.add))
  }

  reqExchange(code: string) {
    // As the server reads it: phones like to begin with a capital.
    const remember = () => LocalData.user.exchangedCode.push(code.toLowerCase())
    ask(
      CSProtos.GameUserCode,
      { code },
      {
        accepted({ itemData }) {
          remember()
          EventManager.sendEvent(EventType.ShowExchangeReward)
          UIManager.openWin(WinType.RewardTips, itemData)
        },
        refused(reason) {
          // On another device, or the answer was lost.
          if (reason === used) remember()
          toast(reason === used ? CommonText.Tips.exchangeFail2 : CommonText.Tips.exchangeFail)
        },
      },
    )
  }

  /** Every few days, while the phone keeps the game's notifications back, the player is asked to let them in. */
  isShowNotification() {
    if (this.hasChecked) return
    this.hasChecked = true
    const { game } = LocalData
    const now = TimeManager.serverTime
    const pause = DAY * setting('notificationReminderDays')
    const isFirstTime = game.lastShowNotifyTime === 0
    if (!isFirstTime && (SdkManager.getNotificationIsOpen() || now - game.lastShowNotifyTime <= pause)) return
    game.lastShowNotifyTime = now
    LocalData.saveGame()
    if (!isFirstTime) mainData.addAutoOpenWin(WinType.OptionNotificationWin, undefined, WinAutoIndex.Other)
  }
}

export const OptionsCtrl = new OptionsController()

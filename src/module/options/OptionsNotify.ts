/** The switches of the reminders. A switch moves when the server, or the phone, has agreed. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Native } from '../../native/Native.ts'
import { UI_OptionsNotify } from '../../ui/Options/UI_OptionsNotify.ts'
import { UI_OptionsNotifyItem } from '../../ui/Options/UI_OptionsNotifyItem.ts'
import { OptionsCtrl } from './OptionsCtrl.ts'
import { OptionsData } from './OptionsData.ts'

/**
 * Shows a master switch for the push service and, while it is on, one row for each key of the Push
 * table. A row draws its state from OptionsData and hands a tap to OptionsCtrl.switchPush, and
 * UpdateOptionsNotify brings the agreed state back through refresh. The master switch talks to
 * SdkManager directly. On both kinds of button, selected means off.
 */
const PAUSE_MS = 1000

/** Runs at most once a second: the phone doesn't like to be hurried. */
function atMostOnceASecond(action: () => void) {
  // Lets the first call through, however early it comes.
  let last = Number.NEGATIVE_INFINITY
  return () => {
    // A call that comes too early is dropped, not put off until later.
    if (performance.now() - last < PAUSE_MS) return
    last = performance.now()
    action()
  }
}

export class OptionsNotify extends BaseComp(UI_OptionsNotify) {
  private ids: string[] = []

  protected override doInit() {
    const flip = atMostOnceASecond(() => this.flip())
    // Without the phone's permission a tap does nothing, and it doesn't start the pause either.
    this.m_btnTotalSelect.onTap = () => SdkManager.getNotificationIsOpen() && flip()
    this.m_list.renderItem = (index, row) => row.setId(Number(this.ids[index]))
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateOptionsNotify, this.refresh, this)
    // The player may have changed the phone's permission while the game was in the background.
    EventManager.regEvent(EventType.GameResume, this.refresh, this)
    this.m_place.selectedPage = Native.isApp ? 'app' : 'browser'
    this.refresh()
  }

  private refresh() {
    this.show(SdkManager.getNotificationIsOpen() && !SdkManager.isJPushStopped())
  }

  private show(isOn: boolean) {
    this.m_btnTotalSelect.selected = !isOn
    this.ids = isOn ? OptionsData.getPushCfgKeys() : []
    this.m_list.numItems = this.ids.length
  }

  /**
   * The button still shows the old state, where selected means off, so its value is already the
   * new state. The page changes before the push service is told.
   */
  private flip() {
    const isOn = this.m_btnTotalSelect.selected
    this.show(isOn)
    if (isOn) SdkManager.resumeJPush()
    else SdkManager.stopJPush()
  }
}

export class OptionsNotifyItem extends BaseComp(UI_OptionsNotifyItem) {
  private pushId = 0

  protected override doInit() {
    // Selected means off, so a tap on a selected button asks for 1, which is on, and otherwise for
    // 0. Each row has its own pause.
    this.m_btnSelect.onTap = singleTap(
      this,
      atMostOnceASecond(() => OptionsCtrl.switchPush(this.pushId, Number(this.m_btnSelect.selected))),
    )
  }

  setId(pushId: number) {
    this.pushId = pushId
    this.m_title.text = OptionsData.getPushCfgs(pushId)?.type ?? ''
    // Only a state of 0 selects the button, so an id without a record is drawn as on.
    this.m_btnSelect.selected = OptionsData.getPushData(pushId)?.state === 0
  }
}

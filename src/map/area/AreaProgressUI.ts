/** The bar over land that is being reclaimed, and the bubble once a tap can free it. */
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Label, ProgressBar } from '../../engine/index.ts'
import { AccelerateType } from '../../module/accelerate/AccelerateDefine.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { BaseUI } from '../ui/BaseUI.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'

export class AreaProgressUI extends BaseUI<number> {
  private isRunning = false
  private shownSeconds?: number

  protected override _onLoad() {
    this.isRunning = this.secondsLeft >= 0
    this.show(0, '')
    this.child('doing').active = this.isRunning
    this.child('finish').active = !this.isRunning
    for (const look of ['doing', 'finish']) this.child(look).on('click', this.onClick, this)
  }

  protected override _update() {
    if (!this.isRunning) return
    const seconds = this.secondsLeft
    if (seconds < 0) return this.end()
    if (seconds === this.shownSeconds) return
    this.shownSeconds = seconds
    const duration = areaData.getAreaCostConf(this.record!.areaNo)?.time ?? 0
    this.show(1 - seconds / duration, TextManager.getTimeStr(seconds))
  }

  private get record() {
    return (areaCtrl.isVisiting ? friendManorData.areas : areaData).getAreaDataByID(this.params)
  }

  /** Negative once the time is up, and without a record. */
  private get secondsLeft() {
    const { record } = this
    return record ? record.unlockEnd - TimeManager.serverTime : -1
  }

  private show(progress: number, time: string) {
    this.child('doing/progress').getComponent(ProgressBar)!.progress = progress
    this.child('doing/time').getComponent(Label)!.text = time
  }

  /** The object replaces this widget by one that starts finished. */
  private end() {
    this.isRunning = false
    areaCtrl.getAreaObjectByID(this.params)?.updateAreaState()
  }

  private onClick() {
    if (areaCtrl.isVisiting || !this.record) return
    if (this.secondsLeft >= 0) return this.offerSpeedUp()
    once(this, () => {
      mapMgr.overlays.hideArrowNode()
      SoundManager.play('All', 'btn', 'click')
      areaCtrl.requestUnlockAreaFinish(this.params)
    })
  }

  private offerSpeedUp() {
    UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, areaID: this.params })
  }
}

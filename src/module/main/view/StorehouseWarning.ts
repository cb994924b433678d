/** The button that shows while the storehouse is nearly full, by all the room that there is just now. */
import { CommonText } from '../../../core/CommonText.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import type { UI_RTBtn3 } from '../../../ui/Main/UI_RTBtn3.ts'
import { roomLeft, StorehouseData } from '../../storehouse/StorehouseData.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { opens } from './FunctionButtons.ts'

/**
 * Works out title, visibility and animation in one pass from the goods held and the present
 * capacity, then arranges for the same pass to run when the temporary extension ends. It listens
 * to nothing itself apart from that timer, so a change of goods or of isShowMainUI shows only
 * after the next call.
 */
export class StorehouseWarning {
  constructor(
    private readonly button: UI_RTBtn3,
    private readonly timerOwner: object,
  ) {
    button.onTap = opens(FuncEnum.Storehouse)
  }

  readonly _changeStoreVisible = () => {
    const { button } = this
    const { full, nearlyFull } = CommonText.Storehouse
    const capacity = StorehouseData.getCurCapcity()
    const room = roomLeft(StorehouseData.getTotalCount(), capacity)
    button.title = room === 'none' ? full : nearlyFull
    button.visible = mainCtrl.isShowMainUI && capacity > 0 && room !== 'plenty'
    if (button.visible) button.m_warn.play({ times: -1, reversed: true })
    else button.m_warn.stop(true)
    this.lookAgainAfterExtension()
  }

  private lookAgainAfterExtension() {
    const secondsLeft = mainData.playerInfo.tmpBankTime.value - TimeManager.serverTime
    // Taken off on each pass before a new one is set, so repeated calls do not pile up timers.
    // Both calls need the same function object, which the arrow field provides.
    TimerManager.unscheduleForTarget(this.timerOwner, this._changeStoreVisible)
    if (secondsLeft > 0) TimerManager.scheduleOnce(this._changeStoreVisible, this.timerOwner, secondsLeft)
  }
}

/** The part of the main screen that opens the waiting windows one by one, and adds to them when a level rises. */
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { queueForHouseLevel, queueForPlayerLevel } from '../ctrl/queueLevelWindows.ts'
import { mainData } from '../mainData.ts'
import { FollowingButtons } from './FollowingButtons.ts'

/** The new house is seen on the map first. */
const HOUSE_ALONE_SECONDS = 1

export class AutoWindows extends FollowingButtons {
  /** One that the game has no window for would raise no `UIStackEmpty`, and hold up all behind it. */
  onAutoOpenWin() {
    for (let head = mainData.getAutoOpenWin(); head; head = mainData.getAutoOpenWin()) {
      if (UIManager.isWinRegistered(head.win)) return UIManager.openWin(head.win, head.params)
    }
  }

  onShowLevelTips(previousLevel: number) {
    this._unlockFuncBtns()
    queueForPlayerLevel(previousLevel)
  }

  onShowMainHouseLvTips(buildingNo: number) {
    this._unlockFuncBtns()
    queueForHouseLevel()
    UIManager.openWin(WinType.MainBuildingLvTipsWin, buildingNo, win => {
      win.visible = false
      // The timer is the window's own: it has to appear even if the main screen is hidden meanwhile.
      TimerManager.scheduleOnce(() => Object.assign(win, { visible: true }), win, HOUSE_ALONE_SECONDS)
    })
  }

  protected followLevels() {
    EventManager.regEvent(EventType.UIStackEmpty, this.onAutoOpenWin, this)
    EventManager.regEvent(EventType.UpdateLevel, this.onShowLevelTips, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.onShowMainHouseLvTips, this)
  }
}

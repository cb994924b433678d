/** The part of the main screen whose buttons tell what goes on in the village: stations, storehouse, work, countdowns. */
import { WinType } from '../../../core/Define.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { constructingCtrl } from '../../constructing/constructingCtrl.ts'
import { roomLeft } from '../../storehouse/roomLeft.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { taskData } from '../../task/taskData.ts'
import { TaskState } from '../../task/taskDefine.ts'
import { TrainData } from '../../train/TrainData.ts'
import { TruckData } from '../../truck/TruckData.ts'
import type { giftBagBtn } from '../giftBagBtn.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { GatedButtons } from './GatedButtons.ts'
import { playTime } from './playTime.ts'

/**
 * Copies the state of the village's data modules onto the buttons. The class declares no fields of
 * its own, so each method works from what the modules say at that moment and can be repeated after
 * an event. Play time and the task's countdown are handed on with the screen as owner.
 * updateTimeLimitTask also reaches beyond its button, as it may queue a window.
 */
const NEARLY_FULL_WORDS = '快满了'
const FULL_WORDS = '已满'

export class LiveButtons extends GatedButtons {
  updateTruckIconState() {
    this.contentPane.m_huoyun.m_ctrlState.selectedIndex = TruckData.getMainIconState()
  }

  updateTrainIconState() {
    this.contentPane.m_huoche.m_ctrlState.selectedIndex = TrainData.getMainIconState()
  }

  updateStationIcons() {
    this.updateTruckIconState()
    this.updateTrainIconState()
  }

  _changeStoreVisible() {
    const { m_store } = this.contentPane.m_rt
    const capacity = StorehouseData.getCapcity()
    const room = roomLeft(StorehouseData.getTotalCount(), capacity)
    m_store.title = room === 'none' ? FULL_WORDS : NEARLY_FULL_WORDS
    // Without the check of the capacity, a storehouse with none could show up as a full one.
    m_store.visible = mainCtrl.isShowMainUI && capacity > 0 && room !== 'plenty'
    // The warning follows the visibility just set, so it does not go on playing on a hidden
    // button.
    if (m_store.visible) m_store.m_warn.play({ times: -1, reversed: true })
    else m_store.m_warn.stop(true)
  }

  _resetConstrutingVisible() {
    // Buildings and areas count together: a single area shows the button even when no building is
    // under construction.
    const sites = constructingCtrl.getconstructingBuildIDs().length + constructingCtrl.getConstructingAreaIDs().length
    this.contentPane.m_lb.m_construction.visible = sites > 0
  }

  checkGiftBag() {
    const button = this.contentPane.m_rt.m_giftBag as giftBagBtn
    button.checkGiftBag()
    this.placeRightSwitch()
  }

  onRealNameVerify() {
    playTime.show(this.contentPane.m_rt.m_realName, this)
  }

  updateTimeLimitTask() {
    const { m_timeLimitTask: button } = this.contentPane.m_lb
    const task = taskData.timeLimitTask
    // Set before the return below, so the button follows the active flag even without a task,
    // while its page and countdown stay as they were.
    button.visible = taskData.timeLimitTaskActive
    if (!task) return
    const isRunning = button.visible && task.taskStatus === TaskState.unfinished
    button.m_showTime.selectedPage = isRunning ? 'countdown' : 'none'
    // Called for a task that is not running too, with 0 in place of its end time.
    TimeManager.countdown(button.m_countdown, this, isRunning ? task.taskTime : 0)
    if (taskData.timeLimitTaskValid && (task.taskStatus === TaskState.finished || taskData.timeLimitTaskFail))
      queueOnce(WinType.TaskTimeLimitWin)
  }
}

/**
 * The task may stay finished over many updates. A window that shows or already waits is not queued
 * again, but one that has left both places can be.
 */
function queueOnce(win: WinType) {
  if (!UIManager.isWinShowing(win) && !mainData.hasAutoOpenWin(win)) mainData.addAutoOpenWin(win)
}

/** The row at the lower left of the main screen: building sites, the help task, and the tools, which fold. */
import { WinType } from '../../../core/Define.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { MapViewMode } from '../../../map/mapDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { peopleCtrl } from '../../../map/people/peopleCtrl.ts'
import type { UI_LBComp } from '../../../ui/Main/UI_LBComp.ts'
import { constructingCtrl } from '../../constructing/constructingCtrl.ts'
import { taskData } from '../../task/taskData.ts'
import { TaskState } from '../../task/taskDefine.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { opens } from './FunctionButtons.ts'

/**
 * Wires the taps of the row and keeps one state of its own, whether the tools are unfolded; the
 * rest is read from map, construction and task data on each call. The constructor sets no
 * visibility and no page, so the row matches the data only after the show and update methods have
 * run. The help task's update goes beyond its button: it also sets the countdown and may queue the
 * task's window.
 */
export class ToolGroup {
  private _isShowLBUI = true

  constructor(
    private readonly view: UI_LBComp,
    private readonly timerOwner: object,
  ) {
    view.m_chat.onTap = opens(FuncEnum.Chat)
    view.m_construction.onTap = () => UIManager.openWin(WinType.ConstructingWin, {})
    // The slide ends in a close-up, which only the task's window takes back.
    view.m_timeLimitTask.onTap = () =>
      peopleCtrl.helpTask.move2TimeLimitPeople(() => UIManager.openWin(WinType.TaskTimeLimitWin))
    view.m_layout.onTap = () => mapMgr.modes.enterChangeLayout()
    view.m_switch.onTap = () => this.showLowerLeft(!this._isShowLBUI)
    view.m_base.onTap = () => {
      mapMgr.modes.switchViewMode()
      this.showViewMode()
    }
  }

  get IsShowLBUI() {
    return this._isShowLBUI
  }

  /**
   * Without an argument the stored state is applied to the tools again.
   */
  showLowerLeft(isExpanded = this._isShowLBUI) {
    const { m_base, m_layout, m_capture, m_switch } = this.view
    this._isShowLBUI = isExpanded
    for (const tool of [m_base, m_layout, m_capture]) tool.visible = isExpanded
    // The page names what the next tap does: 'hide' while the tools are out.
    m_switch.m_btnType.selectedPage = isExpanded ? 'hide' : 'show'
  }

  showViewMode() {
    this.view.m_base.m_switch.selectedPage = mapMgr.modes.MapViewMode === MapViewMode.normal ? 'on' : 'off'
  }

  _resetConstrutingVisible() {
    // Buildings and areas count together, so one site of either kind shows the button.
    const sites = constructingCtrl.getconstructingBuildIDs().length + constructingCtrl.getConstructingAreaIDs().length
    this.view.m_construction.visible = sites > 0
  }

  updateTimeLimitTask() {
    const { m_timeLimitTask: button } = this.view
    const task = taskData.timeLimitTask
    button.visible = taskData.timeLimitTaskActive
    // Visibility is settled by now; without a task the page and the countdown stay as they were.
    if (!task) return
    const isRunning = button.visible && task.taskStatus === TaskState.unfinished
    button.m_showTime.selectedPage = isRunning ? 'countdown' : 'none'
    TimeManager.countdown(button.m_countdown, this.timerOwner, isRunning ? task.taskTime : 0)
    // Does not ask whether the button is visible: a valid task that is finished or failed still
    // gets its window.
    if (taskData.timeLimitTaskValid && (task.taskStatus === TaskState.finished || taskData.timeLimitTaskFail))
      queueOnce(WinType.TaskTimeLimitWin)
  }
}

/**
 * Updates may repeat the same result, so a window that is showing or already waiting is not added
 * again.
 */
function queueOnce(win: WinType) {
  if (!UIManager.isWinShowing(win) && !mainData.hasAutoOpenWin(win)) mainData.addAutoOpenWin(win)
}

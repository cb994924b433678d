/** The part of the task window that shows the chapter and pays its reward. */
import { BaseWindow } from '../../../core/BaseWindow.ts'
import { WinType } from '../../../core/Define.ts'
import { formatNumber } from '../../../core/text/formatNumber.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { ValueTween } from '../../../gui/index.ts'
import type { UI_TaskMainRewardItem } from '../../../ui/Task/UI_TaskMainRewardItem.ts'
import type { UI_TaskWin } from '../../../ui/Task/UI_TaskWin.ts'
import { mainData } from '../../main/mainData.ts'
import { taskCtrl } from '../taskCtrl.ts'
import { taskData } from '../taskData.ts'
import { TaskState, TaskType } from '../taskDefine.ts'
import type { taskMainItem } from '../taskMainItem.ts'
import { splitChapterName } from './splitChapterName.ts'

const SECONDS_A_ROW = 0.1

export class ChapterTab extends BaseWindow<WinType.Task, UI_TaskWin> {
  protected _mainIds: number[] = []

  initMainTask() {
    const view = this.contentPane.m_main
    const chapter = taskData.mainPart ? taskData.getTaskPartCfg(taskData.mainPart) : undefined
    view.m_state.selectedPage = chapter ? 'chapter' : 'none'
    if (!chapter) return
    const tasks = taskData.sortTask(taskData.getTaskList(TaskType.main))
    const rewarded = tasks.filter(task => task.status === TaskState.rewarded).length
    this._mainIds = tasks.map(task => task.taskNo)
    taskData.taskShowingMainIds = [...this._mainIds]
    view.m_name.setValues(splitChapterName(chapter.part_name))
    view.m_listTask.numItems = tasks.length
    view.m_listReward.numItems = chapter.reward.length
    view.m_complete.text = `${rewarded}/${tasks.length}`
    view.m_part.selectedPage = rewarded < tasks.length ? 'todo' : 'finished'
    if (rewarded < tasks.length) view.m_beat.stop(true)
    else view.m_beat.play({ times: -1 })
    if (taskData.newPart) this.growRows()
  }

  renderMainTaskItem(index: number, row: taskMainItem) {
    row.init(this._mainIds[index])
  }

  renderMainRewardItem(index: number, cell: UI_TaskMainRewardItem) {
    const gain = taskData.getTaskPartCfg(taskData.mainPart)?.reward[index]
    if (!gain) return
    cell.m_icon.url = mainData.getItemIcon(gain.id) ?? ''
    cell.m_num.text = formatNumber(gain.num, true, false)
  }

  onBtnPart() {
    const button = this.contentPane.m_main.m_btnReward
    // By the time of the reply, the next chapter is held.
    const reward = taskData.getTaskPartCfg(taskData.mainPart)?.reward ?? []
    button.touchable = false
    taskCtrl.onPartReward(ok => {
      button.touchable = true
      if (!ok) return
      UIManager.openWin(WinType.RewardTips, reward)
      this.hide(true)
      if (taskData.mainPart) mainData.addAutoOpenWin(WinType.TaskMainPassWin)
    })
  }

  private growRows() {
    const { m_mask, m_main } = this.contentPane
    const count = this._mainIds.length
    taskData.newPart = false
    ValueTween.start(m_mask, {
      from: 0,
      to: count,
      seconds: count * SECONDS_A_ROW,
      onStep: grown => {
        m_mask.visible = grown < count
        for (const index of this._mainIds.keys()) {
          m_main.m_listTask.itemAt(index)?.scale.set(1, Math.min(1, Math.max(0, grown - index)))
        }
      },
    })
  }
}

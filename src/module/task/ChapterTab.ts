/** The tab of the task window that shows the chapter and pays its reward. */
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { ValueTween, type View } from '../../gui/index.ts'
import type { UI_TaskMain } from '../../ui/Task/UI_TaskMain.ts'
import type { UI_TaskMainRewardItem } from '../../ui/Task/UI_TaskMainRewardItem.ts'
import { mainData } from '../main/mainData.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'
import { TaskState, TaskType } from './taskDefine.ts'

const SECONDS_A_ROW = 0.1

export class ChapterTab {
  private _mainIds: number[] = []

  /** `mask` keeps touches away from the rows while they grow. */
  constructor(
    private readonly view: UI_TaskMain,
    private readonly mask: View,
    private readonly closeWindow: () => void,
  ) {
    view.m_listTask.renderItem = (index, row) => row.init(this._mainIds[index])
    view.m_listReward.renderItem = (index, cell) => this.renderMainRewardItem(index, cell)
    view.m_btnReward.onTap = singleTap(this, () => this.onBtnPart())
  }

  initMainTask() {
    const { view } = this
    const chapter = taskData.mainPart ? taskData.getTaskPartCfg(taskData.mainPart) : undefined
    view.m_state.selectedPage = chapter ? 'chapter' : 'none'
    if (!chapter) return
    const tasks = taskData.sortTask(taskData.getTaskList(TaskType.main))
    const rewarded = tasks.filter(task => task.status === TaskState.rewarded).length
    this._mainIds = tasks.map(task => task.taskNo)
    taskData.taskShowingMainIds = [...this._mainIds]
    view.m_land.url = taskData.getTaskPartBg(chapter.id) ?? ''
    view.m_name.text = chapter.part_name
    view.m_listTask.numItems = tasks.length
    view.m_listReward.numItems = chapter.reward.length
    view.m_complete.text = `${rewarded}/${tasks.length}`
    view.m_part.selectedPage = rewarded < tasks.length ? 'todo' : 'finished'
    if (rewarded < tasks.length) view.m_beat.stop(true)
    else view.m_beat.play({ times: -1 })
    if (taskData.newPart) this.growRows()
  }

  /** Leaves the rows full-grown. */
  finishGrowing() {
    ValueTween.finish(this.mask)
  }

  private renderMainRewardItem(index: number, cell: UI_TaskMainRewardItem) {
    const gain = taskData.getTaskPartCfg(taskData.mainPart)?.reward[index]
    if (!gain) return
    cell.m_icon.url = mainData.getItemIcon(gain.id) ?? ''
    cell.m_num.text = formatNumber(gain.num, true, false)
  }

  private onBtnPart() {
    // By the time of the reply, the next chapter is held.
    const reward = taskData.getTaskPartCfg(taskData.mainPart)?.reward ?? []
    taskCtrl.onPartReward(ok => {
      if (!ok) return
      UIManager.openWin(WinType.RewardTips, reward)
      this.closeWindow()
      taskCtrl.announceChapter()
    })
  }

  private growRows() {
    const { mask, view } = this
    const count = this._mainIds.length
    taskData.newPart = false
    ValueTween.start(mask, {
      from: 0,
      to: count,
      seconds: count * SECONDS_A_ROW,
      onStep: grown => {
        mask.visible = grown < count
        for (const index of this._mainIds.keys()) {
          view.m_listTask.itemAt(index)?.scale.set(1, Math.min(1, Math.max(0, grown - index)))
        }
      },
    })
  }
}

/** A row of the day's list. */
import { BaseComp } from '../../core/BaseComp.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_TaskItem } from '../../ui/Task/UI_TaskItem.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'
import { TaskRow } from './view/TaskRow.ts'

export class taskDailyItem extends BaseComp(UI_TaskItem) {
  private readonly row = new TaskRow(this, {
    claim: (taskNo, done) => taskCtrl.onDailyReward(taskNo, done),
    formatCount: count => formatNumber(count),
  })

  get tID() {
    return this.row.taskNo
  }

  protected override doInit() {
    this.m_btnSure.onTap = () => this.onBtnSure()
  }

  updateItem(taskNo: number) {
    const { name, progress } = this.row.show(taskNo)
    this.m_txtName.text = name
    this.m_txtProgress.text = progress
    this.m_imgIcon.url = taskData.getTaskIcon(taskNo) ?? ''
  }

  onBtnSure() {
    this.row.press()
  }
}

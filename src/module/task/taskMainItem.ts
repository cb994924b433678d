/** A row of the chapter's list. */
import { BaseComp } from '../../core/BaseComp.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_TaskMainItem } from '../../ui/Task/UI_TaskMainItem.ts'
import { taskCtrl } from './taskCtrl.ts'
import { TaskRow } from './view/TaskRow.ts'

export class taskMainItem extends BaseComp(UI_TaskMainItem) {
  private readonly row = new TaskRow(this, {
    claim: (taskNo, done) => taskCtrl.onMainReward(taskNo, done),
    formatCount: count => formatNumber(count, true, false),
  })

  protected override doInit() {
    this.m_btnSure.onTap = () => this.onBtnSure()
  }

  init(taskNo: number) {
    const { name, progress } = this.row.show(taskNo)
    this.m_name.text = name
    this.m_pregress1.text = this.m_pregress2.text = progress
  }

  onBtnSure() {
    this.row.press()
  }
}

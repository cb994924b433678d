/** The task window: the chapter on one tab, the tasks of the day on the other. */
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ValueTween } from '../../gui/index.ts'
import { UI_TaskWin } from '../../ui/Task/UI_TaskWin.ts'
import type { ItemRedPoint } from '../common/ItemRedPoint.ts'
import type { taskDailyItem } from './taskDailyItem.ts'
import { taskData } from './taskData.ts'
import { TaskTab, TaskType } from './taskDefine.ts'
import type { taskMainItem } from './taskMainItem.ts'
import { DailyTab } from './view/DailyTab.ts'

const TABS = [
  { page: 'main', title: '章节任务', kind: TaskType.main },
  { page: 'daily', title: '每日任务', kind: TaskType.daily },
]

export class taskWin extends DailyTab {
  protected override doInitRes() {
    this.initRes(UI_TaskWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskWin.create()
    this.addBlackBg()
    const { m_btnClose, m_main, m_daily } = this.contentPane
    m_btnClose.onTap = () => this.hide()
    m_main.m_listTask.renderItem = (index, row) => this.renderMainTaskItem(index, row as taskMainItem)
    m_main.m_listReward.renderItem = (index, cell) => this.renderMainRewardItem(index, cell)
    m_main.m_btnReward.onTap = () => this.onBtnPart()
    m_daily.m_listTaskEveryday.renderItem = (index, row) => this.renderTaskEveryday(index, row as taskDailyItem)
    m_daily.m_liveness.m_btnBox.onTap = () => this.onBtnBox()
    this.addTabs()
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TaskUpdate, this.onTaskUpdate, this)
    this.contentPane.m_mask.visible = false
    this.contentPane.m_tab.selectedIndex = this.params?.tab ?? TaskTab.main
    this.onTaskTab()
    this.initEverydayTask()
    this.initMainTask()
    this.initLiveness()
  }

  protected override doHide() {
    ValueTween.finish(this.contentPane.m_mask)
  }

  onTaskUpdate() {
    this.updateEverydayTask()
    this.updateLiveness()
    this.initMainTask()
  }

  onTaskTab() {
    taskData.taskTab = this.contentPane.m_tab.selectedIndex
  }

  private addTabs() {
    const { m_tab, m_tabList } = this.contentPane
    m_tab.onChange = () => this.onTaskTab()
    m_tabList.renderItem = (index, tab) => {
      const { page, title, kind } = TABS[index]
      const badge = tab.m_redPoint as ItemRedPoint
      tab.title = title
      tab.tieTo(m_tab, page)
      badge.initRedPoint(RedPointType.Task, kind, true)
    }
    m_tabList.numItems = TABS.length
  }
}

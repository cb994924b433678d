/** The task window: the chapter on one tab, the tasks of the day on the other. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_TaskWin } from '../../ui/Task/UI_TaskWin.ts'
import { ChapterTab } from './ChapterTab.ts'
import { DailyTab } from './DailyTab.ts'
import { taskData } from './taskData.ts'
import { TaskTab, TaskType } from './taskDefine.ts'

const TABS = [
  { page: 'main', title: CommonText.Task.chapter, kind: TaskType.main },
  { page: 'daily', title: CommonText.Task.daily, kind: TaskType.daily },
]

export class taskWin extends BaseWindow<WinType.Task, UI_TaskWin> {
  private chapter!: ChapterTab
  private daily!: DailyTab

  protected override doInitRes() {
    this.initRes(UI_TaskWin.URL)
  }

  protected override doInit() {
    const view = UI_TaskWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.chapter = new ChapterTab(view.m_main, view.m_mask, () => this.hide(true))
    this.daily = new DailyTab(view.m_daily)
    view.m_btnClose.onTap = () => this.hide()
    view.m_tab.onChange = () => this.onTaskTab()
    this.addTabs()
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TaskUpdate, this.onTaskUpdate, this)
    const { m_mask, m_tab, m_daily } = this.contentPane
    m_mask.visible = false
    if (!this.comesBack) {
      m_tab.selectedIndex = this.params?.tab ?? TaskTab.main
      m_daily.m_listTaskEveryday.scrollTo(0)
    }
    this.onTaskTab()
    this.daily.initEverydayTask()
    this.chapter.initMainTask()
    this.daily.initLiveness()
  }

  protected override doHide() {
    this.chapter.finishGrowing()
    this.daily.stopCountdown()
  }

  onTaskUpdate() {
    this.daily.updateEverydayTask()
    this.daily.updateLiveness()
    this.chapter.initMainTask()
  }

  onTaskTab() {
    taskData.taskTab = this.contentPane.m_tab.selectedIndex
  }

  private addTabs() {
    const { m_tab, m_tabList } = this.contentPane
    m_tabList.renderItem = (index, tab) => {
      const { page, title, kind } = TABS[index]
      tab.title = title
      tab.tieTo(m_tab, page)
      tab.m_redPoint.initRedPoint(RedPointType.Task, kind, true)
    }
    m_tabList.numItems = TABS.length
  }
}

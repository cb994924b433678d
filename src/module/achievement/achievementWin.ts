/** All achievements, what can be claimed first. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_AchievementWin } from '../../ui/Achievement/UI_AchievementWin.ts'
import { achievementCtrl } from './achievementCtrl.ts'
import { achievementData } from './achievementData.ts'

export class achievementWin extends BaseWindow<WinType.Achievement, UI_AchievementWin> {
  private groups: number[] = []

  protected override doInitRes() {
    this.initRes(UI_AchievementWin.URL)
  }

  protected override doInit() {
    const view = UI_AchievementWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_list.renderItem = (index, row) => row.initItem(this.groups[index], view.m_desc)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.AchievementUpdate, this.showRows, this)
    this.doRefresh()
    if (!this.comesBack) this.contentPane.m_list.scrollTo(0)
    // The answer at the login may have been lost.
    if (achievementData.count === 0) achievementCtrl.queryData(() => this.doRefresh())
  }

  protected override doRefresh() {
    const sorted = achievementData.sort(achievementData.getAchievementList())
    this.groups = sorted.map(({ recordNo }) => achievementData.getAchievementCfg(recordNo)!.group)
    this.showRows()
  }

  /** Each chain keeps its row while the window is open, so the next goal appears where the last one was claimed. */
  private showRows() {
    const { m_content, m_list } = this.contentPane
    m_content.selectedPage = this.groups.length > 0 ? 'goals' : 'none'
    m_list.numItems = this.groups.length
  }
}

/** The ranking: the player's points and milestones, and the prizes of the best. */
import type { PacesetterRankRewardRow, PacesetterRewardRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_RankWin } from '../../ui/Rank/UI_RankWin.ts'
import { RankCtrl } from './RankCtrl.ts'
import { RankData } from './RankData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.RankWin]: AutoOpen | undefined
  }
}

export class RankWin extends BaseWindow<WinType.RankWin, UI_RankWin> {
  private milestones: PacesetterRewardRow[] = []
  private prizes: PacesetterRankRewardRow[] = []

  protected override doInitRes() {
    this.initRes(UI_RankWin.URL)
  }

  protected override doInit() {
    const view = UI_RankWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnBack.onTap = () => this.hide()
    view.m_btnInfo.onTap = () => UIManager.openWin(WinType.RankPointInfoWin)
    view.m_ctrlType.onChange = () => this.updateView()
    view.m_listItem.renderItem = (index, row) => row.setData(this.milestones[index], view.m_desc)
    view.m_listItem2.renderItem = (index, row) => row.setData(this.prizes[index], view.m_desc)
  }

  protected override doShown() {
    const { m_ctrlType, m_listItem, m_listItem2 } = this.contentPane
    EventManager.regEvent(EventType.UpdateRankView, this.updateView, this)
    if (!this.comesBack) m_ctrlType.selectedPage = 'personal'
    this.updateView()
    if (!this.comesBack) {
      m_listItem.scrollToItem(this.nextMilestone())
      m_listItem2.scrollToItem(0)
    }
    RankCtrl.reqRankData()
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen)
  }

  private updateView() {
    this.showSeason()
    this.showStanding()
    if (this.contentPane.m_ctrlType.selectedPage === 'personal') this.showMilestones()
    else this.showPrizes()
  }

  private showSeason() {
    const { m_ctrlStart, m_ctrlState, m_txtTime } = this.contentPane
    const end = RankData.getRankTimeEndTime() / 1000
    m_ctrlState.selectedIndex = RankData.mRankInfo?.rankType ?? 0
    m_ctrlStart.selectedPage = end > TimeManager.serverTime ? 'start' : 'end'
    TimeManager.countdown(m_txtTime, this, end, 1, undefined, () => {
      m_ctrlStart.selectedPage = 'end'
      RankCtrl.reqRankData()
    })
  }

  private showStanding() {
    const { m_ctrlMyRank, m_txtPoints, m_txtPoints2, m_txtRank, m_txtRank2, m_txtRank3 } = this.contentPane
    const rank = RankData.mRankInfo?.myRank ?? 0
    m_ctrlMyRank.selectedPage = rank === 0 || rank > RankData.getLastRank() ? 'hide' : 'show'
    m_txtPoints.text = m_txtPoints2.text = formatNumber(RankData.myPoints)
    m_txtRank.text = m_txtRank2.text = m_txtRank3.text = rank
  }

  private showMilestones() {
    this.milestones = RankData.getPointsDatas()
    this.contentPane.m_listItem.numItems = this.milestones.length
    // Whoever took no part in a season that is over has none.
    this.contentPane.m_rest.visible = RankData.mRankInfo !== undefined && this.milestones.length === 0
  }

  private showPrizes() {
    const { m_first, m_second, m_third, m_nobody, m_listItem2, m_txtRankDesc } = this.contentPane
    for (const [index, name] of [m_first, m_second, m_third].entries()) {
      name.text = RankData.getInfoOfRank(index + 1)?.name ?? ''
    }
    m_nobody.visible = !RankData.getInfoOfRank(1)
    m_txtRankDesc.setValues({ rank: RankData.getLastRank() })
    this.prizes = RankData.getRankEndDatas()
    m_listItem2.numItems = this.prizes.length
  }

  /** The first that waits, or else the one to work for. */
  private nextMilestone() {
    const waiting = this.milestones.findIndex(row => RankData.canClaim(row))
    const next = this.milestones.findIndex(row => row.credits > RankData.myPoints)
    return Math.max(0, waiting >= 0 ? waiting : next)
  }
}

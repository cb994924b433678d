/** The rows of the ranking's lists: milestones, ranks with their prizes, and the parts of a reward. */
import type { PacesetterRankRewardRow, PacesetterRewardRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { Utils } from '../../core/Utils.ts'
import type { List } from '../../gui/index.ts'
import { UI_RankEndItem } from '../../ui/Rank/UI_RankEndItem.ts'
import { UI_RankItem } from '../../ui/Rank/UI_RankItem.ts'
import { UI_RankRewardItem } from '../../ui/Rank/UI_RankRewardItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { RankCtrl } from './RankCtrl.ts'
import { RankData } from './RankData.ts'

const WIDE_GAP = 18
const NARROW_GAP = 8
/** More of them stand closer. */
const FEW = 4

export class RankItem extends BaseComp(UI_RankItem) {
  private row!: PacesetterRewardRow

  protected override doInit() {
    this.m_btnGet.onTap = singleTap(this, () => this.claim())
  }

  setData(row: PacesetterRewardRow, tip: CommonItemDesc) {
    this.row = row
    const points = RankData.myPoints
    const state = RankData.getIsGotReward(row.id) ? 'got' : RankData.canClaim(row) ? 'finished' : 'unfinish'
    this.m_ctrlState.selectedPage = this.m_btnGet.m_state.selectedPage = state
    this.m_labelTitle.text = formatNumber(row.credits)
    this.m_txtProgress1.text = `${formatNumber(points)}/${formatNumber(row.credits)}`
    this.m_progress.value = Math.min(100, (100 * points) / row.credits)
    showRewards(this.m_listReward, row.reward, tip)
  }

  private claim() {
    const { id } = this.row
    if (RankData.getIsGotReward(id)) return toast(CommonText.Rank.Got)
    if (!RankData.canClaim(this.row)) return toast(CommonText.Rank.Tips)
    RankCtrl.reqRankDraw(id)
  }
}

export class RankEndItem extends BaseComp(UI_RankEndItem) {
  setData({ sort_start, sort_end, reward }: PacesetterRankRewardRow, tip: CommonItemDesc) {
    const isShared = sort_start !== sort_end
    const holder = isShared ? undefined : RankData.getInfoOfRank(sort_start)
    const { Rank, Rank2 } = CommonText.Rank
    this.m_txtRank.text = isShared ? Rank2.format(sort_start, sort_end) : Rank.format(sort_start) + (holder?.name ?? '')
    this.m_txtPoints.text = formatNumber(holder?.score ?? 0)
    this.m_ctrlPreview.selectedPage = holder ? 'rank' : 'preview'
    this.m_ctrlMe.selectedPage = holder?.roleId === loginData.roleId ? 'isMe' : 'notMe'
    this.m_labelTitle.m_ctrlRank.selectedIndex = Math.min(sort_start, 4) - 1
    this.m_list.columnGap = reward.length > FEW ? NARROW_GAP : WIDE_GAP
    showRewards(this.m_list, reward, tip)
  }
}

export class RankRewardItem extends BaseComp(UI_RankRewardItem) {
  setItemInfo(itemNo: number, count: number) {
    this.m_icon.url = mainData.getItemIcon(itemNo) ?? ''
    this.m_name.text = mainData.getItemConf(itemNo)?.name ?? ''
    this.m_count.text = formatNumber(count, true, false)
  }
}

function showRewards(list: List<RankRewardItem>, reward: PacesetterRewardRow['reward'], tip: CommonItemDesc) {
  list.renderItem = (index, cell) => {
    const { id, num } = reward[index]
    cell.setItemInfo(id, num)
    Utils.showItemInfo(cell, tip, id)
  }
  list.numItems = reward.length
}

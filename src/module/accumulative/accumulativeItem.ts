/** A total to be spent, how far the player is, and its reward. */
import type { TotalRechargeRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_AccumulativeItem } from '../../ui/AccumulativeGift/UI_AccumulativeItem.ts'
import { mainData } from '../main/mainData.ts'
import { MallType } from '../mall/mallDefine.ts'
import { AccumulativeCtrl } from './AccumulativeCtrl.ts'
import { accumulativeData } from './accumulativeData.ts'
import { AccumulativeGiftState } from './accumulativeDefine.ts'

/**
 * Draws one reward row and handles its button. `init` is called for each drawing and takes the
 * state and total from `accumulativeData`. A tap leads either to the mall or to a claim through
 * `AccumulativeCtrl`, after which the item draws itself again.
 */
export class accumulativeItem extends BaseComp(UI_AccumulativeItem) {
  private row!: TotalRechargeRow

  protected override doInit() {
    this.m_sure.onTap = singleTap(this, () => this.onBtnSure())
  }

  init(row: TotalRechargeRow) {
    this.row = row
    const { recharge, reward } = row
    const state = accumulativeData.getAccumulativeState(row)
    // Capped at the goal: 80 spent towards 60 reads 60/60 and fills the bar to 100, while 15 gives
    // 25.
    const spent = Math.min(accumulativeData.getTotalRecharge(), recharge)
    this.m_count.text = recharge
    this.m_progress1.text = `${spent}/${recharge}`
    this.m_progress.value = (100 * spent) / recharge
    // The enum's numbers serve as page indexes, so their order must match the pages of both
    // controllers.
    this.m_state.selectedIndex = this.m_sure.m_state.selectedIndex = state
    this.m_list.renderItem = (index, cell) => {
      const { id, num } = reward[index]
      cell.m_icon.url = mainData.getItemIcon(id) ?? ''
      cell.m_name.text = mainData.getItemConf(id)?.name ?? ''
      cell.m_count.text = formatNumber(num, true)
      cell.m_state.selectedPage = state === AccumulativeGiftState.rewarded ? 'taken' : 'open'
    }
    this.m_list.numItems = reward.length
  }

  private onBtnSure() {
    const { row } = this
    // Read at the tap, since the total may have grown after the item was drawn. A claimed reward
    // does nothing.
    const state = accumulativeData.getAccumulativeState(row)
    if (state === AccumulativeGiftState.todo) UIManager.openWin(WinType.MallWin, { selTabIndex: MallType.Recharge })
    if (state !== AccumulativeGiftState.finished) return
    AccumulativeCtrl.reqGiftReward(row.id, () => {
      UIManager.openWin(WinType.RewardTips, row.reward)
      // The list may have given this item another row by the time the answer comes. The tip shows
      // the row that was claimed, the redraw the one held now.
      this.init(this.row)
    })
  }
}

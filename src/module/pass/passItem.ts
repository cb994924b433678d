/** A step of the season: its rewards, and the button that claims them or leads to the paid pass. */
import { BaseComp } from '../../core/BaseComp.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_PassItem } from '../../ui/Pass/UI_PassItem.ts'
import type { UI_PassRewardItem } from '../../ui/Pass/UI_PassRewardItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { mainData } from '../main/mainData.ts'
import { passCtrl } from './passCtrl.ts'
import { passData } from './passData.ts'
import { PassItemState, PassState, type PassStep } from './passDefine.ts'

/**
 * Shows one step and acts on its button. The window calls init with the whole list and an index,
 * because the step also draws the link to the one after it. Everything shown is read from passData
 * in updateItem, which runs on init and again after a claim. The page picked for the button then
 * decides what a tap does, so display and action cannot differ.
 */
export class passItem extends BaseComp(UI_PassItem) {
  private step!: PassStep
  private tip!: CommonItemDesc
  private onClaimed?: () => void

  protected override doInit() {
    this.m_sure.onTap = singleTap(this, () => this.onBtnSure())
  }

  init(steps: readonly PassStep[], index: number, tip: CommonItemDesc, onClaimed: () => void) {
    this.step = steps[index]
    this.tip = tip
    this.onClaimed = onClaimed
    // The step holds only ids, so its score is looked up in the free row, which must exist.
    const score = passData.getPassCfg().find(row => row.id === this.step.normalId)!.conditions
    const next = steps[index + 1]
    this.m_lv.text = index + 1
    this.m_count.text = formatNumber(score, true)
    // For the last step next is undefined and the page is none. Otherwise the free reward of the
    // next step tells whether its score is reached, since that one does not depend on the
    // purchase.
    const isNextReached = next && passData.getPassState(next.normalId) !== PassState.todo
    this.m_next.selectedPage = !next ? 'none' : isNextReached ? 'reached' : 'far'
    this.updateItem()
  }

  private updateItem() {
    const { normalId, passId } = this.step
    const rewards = passData.getPassReward(passId)
    // The number of the enum value is used as the page index, so the order of PassItemState must
    // match the pages of this controller.
    this.m_state.selectedIndex = passData.getPassItemState(this.step)
    this.m_sure.m_state.selectedPage = this.buttonPage
    this.initRewardItem(this.m_normalReward, normalId, 0)
    this.m_list.renderItem = (index, cell) => this.initRewardItem(cell, passId, index)
    this.m_list.numItems = rewards.length
  }

  private get buttonPage() {
    // Asked first because the state alone is not enough. With the free reward taken and the pass
    // bought, the state is again but the paid reward waits, so the button says claim; without the
    // pass it says unlock.
    if (passData.claimable(this.step).length > 0) return 'claim'
    const state = passData.getPassItemState(this.step)
    return state === PassItemState.again ? 'unlock' : state === PassItemState.rewarded ? 'rewarded' : 'todo'
  }

  private initRewardItem(cell: UI_PassRewardItem, rowId: number, index: number) {
    const reward = passData.getPassReward(rowId)[index]
    // A row with fewer rewards leaves the cell untouched.
    if (!reward) return
    cell.m_icon.itemId = reward.id
    cell.m_num.text = formatNumber(reward.num, true)
    cell.m_name.text = mainData.getItemConf(reward.id)?.name ?? ''
    cell.m_state.selectedIndex = passData.getPassState(rowId)
    cell.m_lock.selectedPage = rowId === this.step.passId && !passData.isBuy ? 'locked' : 'open'
    Utils.showItemInfo(cell, this.tip, reward.id)
  }

  private onBtnSure() {
    const { selectedPage } = this.m_sure.m_state
    if (selectedPage === 'unlock') UIManager.openWin(WinType.PassBuyWin)
    if (selectedPage !== 'claim') return
    // The ids are read at the moment of the tap, so one request takes both rewards if both wait.
    // Only the callback redraws the step and then lets the window recount what is left.
    passCtrl.reqReward(passData.claimable(this.step), () => {
      this.updateItem()
      this.onClaimed?.()
    })
  }
}

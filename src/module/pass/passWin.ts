/** The season pass: all steps with their rewards, the score, and the way to the paid pass. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { getTimeStr4 } from '../../core/text/durations.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_PassWin } from '../../ui/Pass/UI_PassWin.ts'
import { openShopFor } from '../common/openShopFor.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, JumpType } from '../main/mainDefine.ts'
import { mallData } from '../mall/mallData.ts'
import { RechargeId } from '../mall/mallDefine.ts'
import { TaskTab } from '../task/taskDefine.ts'
import { passCtrl } from './passCtrl.ts'
import { passData } from './passData.ts'
import { PassState, type PassStep } from './passDefine.ts'

/**
 * Lists the steps of the season and keeps the claim-all button, the score and the countdown in
 * line with passData. Showing the window, a recharge result and a joint claim go through
 * updateWin, which redraws and scrolls to the step of interest. A new score only redraws, and a
 * claim on a single step only recounts for the claim-all button. The steps are read once on init,
 * while their states are asked for anew at each redraw.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.PassWin]: AutoOpen | undefined
  }
}

/** From so many steps on they can be claimed together. */
const MANY = 3

export class passWin extends BaseWindow<WinType.PassWin, UI_PassWin> {
  private steps: PassStep[] = []

  protected override doInitRes() {
    this.initRes(UI_PassWin.URL)
  }

  protected override doInit() {
    const view = UI_PassWin.create()
    this.contentPane = view
    this.steps = passData.getSteps()
    for (const [counter, itemNo] of [
      [view.m_gold, GOLD_ITEM_ID],
      [view.m_diamond, DIAMOND_ITEM_ID],
    ] as const) {
      counter.itemId = itemNo
      counter.clickFunc = () => openShopFor(itemNo)
    }
    view.m_btnBack.onTap = () => this.hide()
    view.m_jump.onTap = () => jumptoCtrl.jumpToByType(JumpType.Task, TaskTab.daily)
    view.m_unlock.onTap = view.m_btnBuy.onTap = () => UIManager.openWin(WinType.PassBuyWin)
    // Gathers the claimable ids of all steps at the moment of the tap and sends them in one
    // request in ascending order. Step order would mix free and paid ids, such as 101, 141 and
    // then the next free one.
    view.m_btnRewardAll.onTap = singleTap(this, () =>
      passCtrl.reqReward(
        this.steps.flatMap(step => passData.claimable(step)).sort((a, b) => a - b),
        () => this.updateWin(),
      ),
    )
    view.m_list.renderItem = (index, item) => {
      // A claim on one row does not go through updateWin, so the list stays where the player has
      // scrolled it.
      item.init(this.steps, index, view.m_itemDesc, () => this.updateReward())
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RechargeResult, this.updateWin, this)
    // Bound to doRefresh and not to updateWin, so points that come in while the window is open do
    // not move the list.
    EventManager.regEvent(EventType.UpdatePassScore, this.doRefresh, this)
    this.updateWin()
    // Drops the purchase reminder and refreshes the red points, so it belongs to showing the
    // window and not to each redraw.
    passData.onWinOpen()
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen, [RechargeId.Pass])
  }

  protected override doRefresh() {
    const { m_btnBuy, m_countdown, m_score, m_state, m_list } = this.contentPane
    m_btnBuy.m_title.setValues({ cost: mallData.getRechargeCfg(RechargeId.Pass)?.money ?? '' })
    TimeManager.countdown(m_countdown, this, passData.getCountdown(), 1, getTimeStr4)
    m_score.text = passData.getTotalScore()
    m_state.selectedPage = passData.isBuy ? 'bought' : 'free'
    m_list.numItems = this.steps.length
    this.updateReward()
  }

  private updateWin() {
    this.doRefresh()
    this.contentPane.m_list.scrollToItem(this.firstOpenStep())
  }

  private updateReward() {
    // Counts steps and not rewards. Two steps with both rewards waiting make four rewards but only
    // two steps, which is below MANY and gives few.
    const waiting = this.steps.filter(step => passData.claimable(step).length > 0)
    this.contentPane.m_rewardAll.selectedPage = waiting.length >= MANY ? 'many' : 'few'
  }

  /** The first that waits, or else the one behind the last that is claimed. */
  private firstOpenStep() {
    const waiting = this.steps.findIndex(step => passData.claimable(step).length > 0)
    if (waiting >= 0) return waiting
    // Looks at the free rewards alone. With steps 0 to 2 claimed the result is 3. With none
    // claimed, findLastIndex gives -1 and the sum is 0.
    const next = this.steps.findLastIndex(step => passData.getPassState(step.normalId) === PassState.rewarded) + 1
    // When the last step is claimed too, next equals the length, which is no valid index, so the
    // list goes back to the top.
    return next < this.steps.length ? next : 0
  }
}

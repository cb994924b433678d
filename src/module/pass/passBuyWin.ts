/** Sells the season pass, with the sum of all that it adds. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_PassBuyWin } from '../../ui/Pass/UI_PassBuyWin.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { mallData } from '../mall/mallData.ts'
import { RechargeId } from '../mall/mallDefine.ts'
import { passData } from './passData.ts'

/**
 * Offers the pass for money beside a list of the rewards of all its steps, added up by item. The
 * sure button starts the recharge, and a successful callback closes the window. doRefresh is the
 * other way out: score and recharge events call it, and it hides the window once passData counts
 * the pass as bought.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.PassBuyWin]: undefined
  }
}

export class passBuyWin extends BaseWindow<WinType.PassBuyWin, UI_PassBuyWin> {
  protected override doInitRes() {
    this.initRes(UI_PassBuyWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_PassBuyWin.create()
    this.addBlackBg()
    this.enableBlankClose = false
    this.contentPane.m_cancel.onTap = () => this.hide()
    // An unsuccessful recharge leaves the window open, so the player can try again.
    this.contentPane.m_sure.onTap = singleTap(this, () =>
      mallCtrl.reqRecharge(RechargeId.Pass, ok => ok && this.hide()),
    )
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdatePassScore, this.doRefresh, this)
    EventManager.regEvent(EventType.RechargeResult, this.doRefresh, this)
    const { m_sure, m_list } = this.contentPane
    // Spreading the map gives pairs of item and count, which the renderer below finds by row
    // index.
    const sums = [...sumOfPaidRewards()]
    m_sure.m_title.setValues({ cost: mallData.getRechargeCfg(RechargeId.Pass)?.money ?? '' })
    m_list.renderItem = (index, cell) => {
      const [itemNo, count] = sums[index]
      // An item without a picture or a table row leaves its place blank, and the count is still
      // shown.
      cell.m_icon.url = mainData.getItemIcon(itemNo) ?? ''
      cell.m_name.text = mainData.getItemConf(itemNo)?.name ?? ''
      cell.m_count.text = formatNumber(count, true)
    }
    m_list.numItems = sums.length
    // The list may still be scrolled down from an earlier opening.
    m_list.scrollToItem(0)
  }

  /** Bought, though the answer was lost with the line. */
  protected override doRefresh() {
    if (passData.isBuy) this.hide()
  }
}

/**
 * Adds up equal items over all steps: 10 of an item in one step and 5 in another make one row of
 * 15. A map keeps the order of insertion, so the rows follow the first appearance of each item.
 */
function sumOfPaidRewards() {
  const sums = new Map<number, number>()
  for (const { id, num } of passData.getSteps().flatMap(step => passData.getPassReward(step.passId))) {
    sums.set(id, (sums.get(id) ?? 0) + num)
  }
  return sums
}

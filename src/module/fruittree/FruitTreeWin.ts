/** What all fruit trees have borne together, to be collected once or, for vouchers, doubled. */
import { TREE_DRAW, treeRow } from '../../../rules/fruitTree.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_FruitTreeWin } from '../../ui/FruitTree/UI_FruitTreeWin.ts'
import { confirmSpending } from '../common/spendDiamonds.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { fruitTreeCtrl } from './fruitTreeCtrl.ts'
import { fruitTreeData } from './fruitTreeData.ts'

export class FruitTreeWin extends BaseWindow<WinType.FruitTreeWin, UI_FruitTreeWin> {
  protected override doInitRes() {
    this.initRes(UI_FruitTreeWin.URL)
  }

  protected override doInit() {
    const view = UI_FruitTreeWin.create()
    this.contentPane = view
    this.addBlackBg()
    const coin = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    for (const icon of [view.m_icon1, view.m_icon2, view.m_icon3]) icon.url = coin
    view.m_double.m_money.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    view.m_collect.onTap = singleTap(this, () => this.collect(TREE_DRAW.once))
    view.m_double.onTap = singleTap(this, () => this.double())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.FruitTreeRewardChange, this.showTotal, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const view = this.contentPane
    const trees = fruitTreeData.getFruitTreeBuildIDs().length
    const table = fruitTreeData.getGoldTreeConf() ?? {}
    const [now, next] = [treeRow(table, trees), treeRow(table, trees + 1)]
    const gain = (next?.auto ?? 0) - (now?.auto ?? 0)
    view.m_lv.text = String(trees)
    view.m_num_per_s.text = String(now?.auto ?? 0)
    view.m_total_num.text = `/${now?.automax ?? 0}`
    view.m_num_next_add.text = next === now ? CommonText.FruitTree.MaxLvTip : `+${gain}`
    view.m_double.m_num.text = String(fruitTreeData.doubleCostNum)
    this.showTotal()
  }

  private showTotal() {
    this.contentPane.m_cur_num.text = String(fruitTreeCtrl.getTotalRewardNum())
  }

  private double() {
    const count = fruitTreeData.doubleCostNum - mainData.getCurDiamond()
    const jumpcallback = () => this.hide(true)
    if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count, jumpcallback })
    // The answer to the question is a tap of its own.
    else confirmSpending(() => once('double fruit', () => this.collect(TREE_DRAW.doubled)))
  }

  private collect(type: number) {
    SoundManager.play('Build', 'getfruit')
    fruitTreeCtrl.reqGoldTreeDraw(type, () => this.hide())
  }
}

/** The window with everything in the bag except money. */

import { ItemPackType } from '../../../rules/items.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_BagWin } from '../../ui/Bag/UI_BagWin.ts'
import { BagData } from './BagData.ts'
import { TabType } from './BagDefine.ts'
import { StackList } from './StackList.ts'

/**
 * Reads the stacks from `BagData` on every showing, and once more whenever `ItemChange` is sent,
 * and hands them whole to one `StackList`. That list sets the pane's cell renderer in its
 * constructor, so it is built in `doInit`, after the content pane exists, and before the first
 * refresh needs it.
 */
export class BagWin extends BaseWindow<WinType.Bag, UI_BagWin> {
  private stacks!: StackList

  protected override doInitRes() {
    this.initRes(UI_BagWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BagWin.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
    this.stacks = new StackList(this.contentPane.m_listItems, ItemPackType.Bag)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.ItemChange, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const stacks = BagData.getItemsByTab(TabType.All)
    // An empty array selects the page 'none'; a single stack is enough for 'some'.
    this.contentPane.m_stock.selectedPage = stacks.length > 0 ? 'some' : 'none'
    this.stacks.show(stacks)
  }

  protected override doHide() {
    this.stacks.clear()
  }
}

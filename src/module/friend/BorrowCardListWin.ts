/** The friends who lend a card of one kind. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_BorrowCardListWin } from '../../ui/Friend/UI_BorrowCardListWin.ts'

export class BorrowCardListWin extends BaseWindow<WinType.BorrowCardListWin, UI_BorrowCardListWin> {
  protected override doInitRes() {
    this.initRes(UI_BorrowCardListWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BorrowCardListWin.create()
    this.addBlackBg()
    this.contentPane.m_cardList.renderItem = (index, row) => row.setData(this.params![index])
  }

  protected override doShown() {
    const offers = this.params ?? []
    this.contentPane.m_isNull.selectedIndex = Number(offers.length === 0)
    this.contentPane.m_cardList.numItems = offers.length
  }
}

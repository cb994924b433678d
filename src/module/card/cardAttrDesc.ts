/** Explains a card's three values. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_cardAttrDesc } from '../../ui/Card/UI_cardAttrDesc.ts'

/**
 * Lists the three explanations in a window whose content is fixed, so everything is filled in
 * `doInit` and nothing waits for `doShown`. The order of `TIPS` is the order of the rows.
 */
const { attrTips0, attrTips1, attrTips2 } = CommonText.Card
const TIPS = [attrTips0, attrTips1, attrTips2]

export class cardAttrDesc extends BaseWindow<WinType.cardAttrDesc, UI_cardAttrDesc> {
  protected override doInitRes() {
    this.initRes(UI_cardAttrDesc.URL)
  }

  protected override doInit() {
    this.contentPane = UI_cardAttrDesc.create()
    this.addBlackBg()
    // The renderer is set before `numItems`, which asks it for the rows.
    this.contentPane.m_descList.renderItem = (index, row) => {
      row.m_desc.text = TIPS[index]
    }
    this.contentPane.m_descList.numItems = TIPS.length
  }
}

/** A card with its values at the highest level. */
import { levelRow } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_StampInfoWin } from '../../ui/StampAlbum/UI_StampInfoWin.ts'
import { cardScene, cardTables, getCardConf } from '../card/cardTables.ts'

/**
 * Shows a single card, whose id comes as `params`. The values come from the rules' `levelRow` at
 * the level set here, not from a card the player owns, so they are the same for everybody; name
 * and quality come from the card's row.
 */
const TOP_LEVEL = 100

export class StampInfoWin extends BaseWindow<WinType.StampInfoWin, UI_StampInfoWin> {
  protected override doInitRes() {
    this.initRes(UI_StampInfoWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StampInfoWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const view = this.contentPane
    const values = levelRow(cardTables(), this.params, TOP_LEVEL).attrs
    const row = getCardConf(this.params)
    view.m_quality.selectedIndex = row?.quality ?? 0
    view.m_cardName.text = row?.name ?? ''
    view.m_icon.url = cardScene(this.params, 'big')
    // The first three values fill the three fields in their order.
    for (const [index, text] of [view.m_attr1, view.m_attr2, view.m_attr3].entries()) text.text = values[index]
  }
}

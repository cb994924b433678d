/** Shows a card as large as its picture was painted. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_cardEnlargeWin } from '../../ui/Card/UI_cardEnlargeWin.ts'
import { cardScene, getCardConf } from './cardTables.ts'

/**
 * Shows one card's picture, name, type and quality; the window's parameter is the card id itself.
 * The quality pages begin at quality 3, so 3 picks page 0 and 5 picks page 2.
 */
const FIRST_QUALITY = 3

export class cardEnlargeWin extends BaseWindow<WinType.cardEnlargeWin, UI_cardEnlargeWin> {
  protected override doInitRes() {
    this.initRes(UI_cardEnlargeWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_cardEnlargeWin.create()
    // The button and the whole pane share one handler, so a tap anywhere closes the picture.
    this.contentPane.m_btnBack.onTap = this.contentPane.onTap = () => this.hide()
  }

  protected override doShown() {
    const { m_quality, m_type, m_cardName, m_cardImg } = this.contentPane
    const row = getCardConf(this.params)
    if (!row) return
    m_quality.selectedIndex = row.quality - FIRST_QUALITY
    m_type.selectedIndex = row.type
    m_cardName.text = row.name
    m_cardImg.url = cardScene(row.id, 'big')
  }
}

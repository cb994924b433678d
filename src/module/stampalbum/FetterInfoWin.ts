/** A set's stamp at full size, with who is on it and how their story begins. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_FetterInfoWin } from '../../ui/StampAlbum/UI_FetterInfoWin.ts'
import { getCardConf, getCardPartnerConf } from '../card/cardTables.ts'
import { STAMP_PIC } from './StampData.ts'

/**
 * Draws the set whose id comes as `params`, anew at each showing. The row of the set gives picture
 * and story, and its card ids are looked up one by one for the names.
 */
export class FetterInfoWin extends BaseWindow<WinType.FetterInfoWin, UI_FetterInfoWin> {
  protected override doInitRes() {
    this.initRes(UI_FetterInfoWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_FetterInfoWin.create()
    this.addBlackBg()
    this.contentPane.m_closeBtn.onTap = () => this.hide()
  }

  protected override doShown() {
    const { m_icon, m_story, m_cardName } = this.contentPane
    const set = getCardPartnerConf(this.params)
    if (!set) return
    m_icon.url = STAMP_PIC + set.pic_big
    m_story.text = set.story
    // A card without a row leaves an empty place: `join` turns undefined into an empty text.
    m_cardName.text = set.card.map(cardId => getCardConf(cardId)?.name).join(' ')
  }
}

/** Shows one drawn villager, large in his scene, and offers the same draw again. */
import { AD_POOL } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_DrawOneResult } from '../../ui/Card/UI_DrawOneResult.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { CardData } from './CardData.ts'
import { cardScene, getCardConf } from './cardTables.ts'
import { canDraw, draw, drawTap, followDrawItems, showDrawItems } from './drawing.ts'

export class DrawOneResult extends BaseWindow<WinType.DrawOneResult, UI_DrawOneResult> {
  protected override doInitRes() {
    this.initRes(UI_DrawOneResult.URL)
  }

  protected override doInit() {
    const view = UI_DrawOneResult.create()
    this.contentPane = view
    // The second touch of a double tap on the draw must not close its result unseen.
    for (const button of [view.m_backBtn, view.m_sureBtn, view.m_sureABtn]) {
      button.onTap = singleTap(this, () => this.hide())
    }
    view.m_drawOneBtn.onTap = drawTap(() => this.drawAgain())
  }

  protected override doShown() {
    const view = this.contentPane
    followDrawItems(this, view)
    view.m_showDrawBtn.selectedIndex = Number(this.params.raffleType !== AD_POOL)
    view.m_enter.play()
    this.showCard(this.params.cardId[0])
  }

  protected override doRefresh() {
    showDrawItems(this.contentPane)
  }

  protected override doHide() {
    SoundManager.stopAllEffect()
  }

  private showCard(cardId: number) {
    const view = this.contentPane
    const row = getCardConf(cardId)
    view.m_firstGet.selectedIndex = Number(CardData.firstGetIds.includes(cardId))
    view.m_quality.selectedIndex = row?.quality ?? 0
    view.m_cardType.selectedIndex = row?.type ?? 0
    view.m_cardName.text = row?.name ?? ''
    view.m_nickName.text = row?.nick_name ?? ''
    view.m_roleImg.url = cardScene(cardId, 'big')
    SoundManager.stopAllEffect()
    SoundManager.play('Card', 'draw')
    const voice = getPeopleConf(row?.people ?? 0)?.music
    if (voice) SoundManager.playCfg(SoundManager.getCfg(voice))
  }

  private drawAgain() {
    if (!canDraw(1)) return
    UIManager.closeWinAlone(WinType.DrawCardAni)
    UIManager.openWin(WinType.CardDrawWin)
    draw(1)
  }
}

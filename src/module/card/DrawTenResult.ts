/** Turns ten drawn cards over, one after the other; each new villager is presented meanwhile. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Tweens, tween } from '../../engine/index.ts'
import { UI_DrawTenResult } from '../../ui/Card/UI_DrawTenResult.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import {
  DRAW_FLIPBLUE_PATH,
  DRAW_FLIPORANGE_PATH,
  DRAW_FLIPPURPLE_PATH,
  DRAW_FRAMEBLUE_PATH,
  DRAW_FRAMEORANGE_PATH,
  DRAW_FRAMEPURPLE_PATH,
} from './cardDefine.ts'
import type { cardFlipAni } from './cardFlipAni.ts'
import { getCardConf } from './cardTables.ts'
import { canDraw, draw, drawTap, followDrawItems, showDrawItems } from './drawing.ts'
import { playOnce, stopEffects } from './playOnce.ts'

/** By quality, from 3 on. */
const TURNING = [DRAW_FLIPBLUE_PATH, DRAW_FLIPPURPLE_PATH, DRAW_FLIPORANGE_PATH]
const GLOWS = [DRAW_FRAMEBLUE_PATH, DRAW_FRAMEPURPLE_PATH, DRAW_FRAMEORANGE_PATH]

export class DrawTenResult extends BaseWindow<WinType.DrawTenResult, UI_DrawTenResult> {
  private slots!: ReturnType<typeof slotsOf>
  private cardIndex = 0

  protected override doInitRes() {
    this.initRes(UI_DrawTenResult.URL)
  }

  protected override doInit() {
    const view = UI_DrawTenResult.create()
    this.contentPane = view
    this.slots = slotsOf(view)
    for (const button of [view.m_backBtn, view.m_getBtn]) button.onTap = singleTap(this, () => this.hide())
    view.m_drawTenBtn.onTap = drawTap(() => this.drawAgain())
  }

  protected override doShown() {
    const view = this.contentPane
    EventManager.regEvent(EventType.NewCardAniOnComplete, () => this.turn(this.cardIndex + 1), this)
    followDrawItems(this, view)
    view.m_flipAniPlaying.selectedPage = 'turning'
    this.flash()
    for (const { cell, back, holder } of this.slots) {
      cell.visible = holder.visible = false
      back.visible = true
    }
    this.turn(0)
  }

  protected override doRefresh() {
    showDrawItems(this.contentPane)
  }

  protected override doHide() {
    for (const { flip, glow } of this.slots) stopEffects(flip, glow)
    CardCtrl.CardRaffleDraw(1)
  }

  private turn(index: number) {
    this.cardIndex = index
    const cardId = this.params.cardId[index]
    if (cardId === undefined) return this.finish()
    const { cell, back, holder, flip, glow } = this.slots[index]
    back.visible = false
    this.fill(cell, cardId)
    if (CardData.showNewCardAni(cardId)) return
    const grade = (getCardConf(cardId)?.quality ?? 3) - 3
    holder.visible = true
    SoundManager.play('All', 'radio', 'click')
    tween(cell).to(1, { alpha: 1 }).start()
    cell.alpha = 0
    playOnce(this, glow, `${GLOWS[grade]}spine`)
    playOnce(this, flip, `${TURNING[grade]}spine`, () => {
      holder.visible = false
      this.turn(index + 1)
    })
  }

  private fill(cell: cardFlipAni, cardId: number) {
    Tweens.stopAll(cell)
    cell.visible = true
    cell.alpha = 1
    cell.setCard(cardId)
    cell.m_isNew.selectedIndex = Number(CardData.firstGetIds.includes(cardId))
  }

  private finish() {
    this.flash()
    this.contentPane.m_flipAniPlaying.selectedPage = 'done'
    SoundManager.play('Card', 'draw')
  }

  private flash() {
    const { m_blackBg } = this.contentPane
    Tweens.stopAll(m_blackBg)
    m_blackBg.alpha = 1
    tween(m_blackBg).to(0.5, { alpha: 0 }).start()
  }

  /** The result confirms its cards as it closes, and once more before the new draw, in case it was only covered. */
  private drawAgain() {
    if (!canDraw(10)) return
    UIManager.openWin(WinType.CardDrawWin)
    CardCtrl.CardRaffleDraw(1)
    draw(10)
  }
}

function slotsOf(view: UI_DrawTenResult) {
  return Array.from({ length: 10 }, (_, i) => ({
    cell: view[`m_cardItem${i}` as 'm_cardItem0'],
    back: view[`m_cardBack${i}` as 'm_cardBack0'],
    holder: view[`m_flipNode${i}` as 'm_flipNode0'],
    flip: view[`m_flip${i}` as 'm_flip0'],
    glow: view[`m_glow${i}` as 'm_glow0'],
  }))
}

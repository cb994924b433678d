/** The player's cards and every question about them, with the state of the drawing screens. Its parts lie in `model/`. */

import { AD_POOL } from '../../../rules/card.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { BagData } from '../bag/BagData.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { DRAW_CARD_ITEM_ID, DrawType, PageType } from './cardDefine.ts'
import { CardLists } from './model/CardLists.ts'

class CardStore extends CardLists {
  /** True during the pause after a draw for an advertisement. */
  advDrawRefresh = false
  /** The day's featured pool. */
  todayCardUp = 3
  /** The pool that the draw window has chosen; 0 before its first visit. */
  curDrawType = 0
  isJumpAni = false
  curPage = PageType.Info
  /** The new cards of the last draw whose welcome is still to be shown. */
  newCardIdList: number[] = []
  /** All new cards of the last draw. Results are marked by this: when they show, the album may know the cards already. */
  firstGetIds: readonly number[] = []
  private freeCount = 0
  private hasFreeDraw = false
  private showsAdPoint = true

  override init() {
    super.init()
    this.newCardIdList = []
    this.firstGetIds = []
    this.showsAdPoint = true
    // The timer that would end the pause is gone after a logout.
    this.advDrawRefresh = false
  }

  setFreeCount(count: number) {
    this.freeCount = count
  }

  /** The draws for an advertisement that were used today. */
  getFreeCount() {
    return this.freeCount
  }

  hasAdDrawsLeft() {
    return (this.getCardRollConf(AD_POOL)?.limit ?? 0) > this.freeCount
  }

  set freeCountRedPoint(isOn: boolean) {
    this.hasFreeDraw = isOn
    this.updateCardDrawRedPoint()
    this.updateAdvPedPoint()
  }

  get advRedPoint() {
    return this.showsAdPoint
  }

  set advRedPoint(isOn: boolean) {
    this.showsAdPoint = isOn
    this.updateAdvPedPoint()
  }

  /** Under an entry of its own, so that the channel counts it beside the advertisement's. */
  updateCardDrawRedPoint() {
    const canDraw = this.hasFreeDraw || BagData.getItemCountByItemNo(DRAW_CARD_ITEM_ID) > 0
    RedPointManager.update(RedPointType.CardDraw, canDraw, DrawType.Normal)
  }

  updateAdvPedPoint() {
    RedPointManager.update(RedPointType.CardDraw, this.hasAdDrawsLeft() && this.showsAdPoint, DrawType.Advert)
  }

  checkNewCard(cardIds: readonly number[]) {
    this.firstGetIds = [...new Set(cardIds)].filter(cardId => StampData.isFirstGet(cardId))
    this.newCardIdList = [...this.firstGetIds]
  }

  /** Welcomes a new card of a draw of ten, once. */
  showNewCardAni(cardId: number) {
    const index = this.newCardIdList.indexOf(cardId)
    if (index < 0) return false
    this.newCardIdList.splice(index, 1)
    UIManager.openWin(WinType.newCardAniWin, { cardId, isTen: true })
    return true
  }
}

export const CardData = new CardStore()

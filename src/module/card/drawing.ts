/** What the draw window and both results share: the counters, the prices, and the draw that is paid for. */
import { NORMAL_POOL } from '../../../rules/card.ts'
import type { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { UI_DrawTenResult } from '../../ui/Card/UI_DrawTenResult.ts'
import { BagData } from '../bag/BagData.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import { DRAW_CARD_ITEM_ID } from './cardDefine.ts'

type Counters = Pick<
  UI_DrawTenResult,
  'm_diamondNums' | 'm_drawItemNums' | 'm_diamondIcon' | 'm_bornIcon' | 'm_drawOneEnough' | 'm_drawTenEnough'
>

const drawItems = () => BagData.getItemCountByItemNo(DRAW_CARD_ITEM_ID)

/** For `doShown`: fills the counters and keeps them right until the window hides. */
export function followDrawItems(window: BaseWindow, view: Counters) {
  const show = () => showDrawItems(view)
  EventManager.regEvent(EventType.ItemChange, show, window)
  view.m_diamondIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID) ?? ''
  view.m_bornIcon.url = mainData.getItemSmallIcon(DRAW_CARD_ITEM_ID) ?? ''
  show()
}

export function showDrawItems(view: Counters) {
  view.m_diamondNums.text = formatNumber(mainData.getCurDiamond(), true)
  view.m_drawItemNums.text = formatNumber(drawItems(), true)
  view.m_drawOneEnough.selectedIndex = Number(drawItems() < 1)
  view.m_drawTenEnough.selectedIndex = Number(drawItems() < 10)
}

/** All draws and the purchase of draw items take turns: while one is on its way, no tap begins another. */
export const drawTap = (action: () => void) => singleTap('drawing cards', action)

/** Whether the player can draw so many cards now; if not, he learns why. */
export function canDraw(count: number) {
  const missing = count - drawItems()
  if (missing > 0) UIManager.openWin(WinType.LackDrawItemTips, missing)
  return missing <= 0 && hasRoom(count)
}

export function hasRoom(count: number) {
  if (!CardData.hasRoomFor(count)) toast(CommonText.Card.cardBagFull)
  return CardData.hasRoomFor(count)
}

export const draw = (count: 1 | 10) => CardCtrl.CardRaffle(CardData.curDrawType, count)

/** The pool stays chosen from visit to visit; of the featured ones only today's can be. */
export function choosePool(isFeatured = CardData.curDrawType > NORMAL_POOL) {
  CardData.curDrawType = isFeatured ? CardData.todayCardUp : NORMAL_POOL
  return isFeatured
}

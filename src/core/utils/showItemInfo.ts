/** The tip over a pressed item. A card has no tip: it opens its own window. */
import { Screen } from '../../engine/index.ts'
import { arrangeNow, type View } from '../../gui/index.ts'
import { ConfigManager } from '../ConfigManager.ts'

const CARD_TYPE = 8
const GAP = 40

export type ItemTip = View & { setItemNo(itemNo: number): void }

/** The parameters of `CardInfoWin` for a card at its best, as the album shows it. */
export interface CardPreview {
  index: number
  cardList: { cardId: number; cardLv: number; cardStar: number }[]
  isStamp: boolean
}

interface ItemCell {
  cell: View
  tip: ItemTip
  itemNo: number
  openCardInfo(preview: CardPreview): void
}

export function showItemInfo({ cell, tip, itemNo, openCardInfo }: ItemCell) {
  const item = ConfigManager.getConfigByKey('Item', itemNo)
  const hide = () => {
    tip.visible = false
  }
  hide()
  cell.onRollOut = hide
  cell.onPress = () => {
    if (!item || item.type === CARD_TYPE) return
    tip.setItemNo(itemNo)
    tip.visible = true
    placeAbove(tip, cell)
  }
  cell.onRelease = () => {
    hide()
    if (item?.type !== CARD_TYPE) return
    openCardInfo({ index: 0, cardList: [{ cardId: item.effect[0].param1, cardLv: 100, cardStar: 5 }], isStamp: true })
  }
}

function placeAbove(tip: View, cell: View) {
  arrangeNow()
  const [own, below] = [tip.rectIn(), cell.rectIn()]
  const x = Math.min(Math.max(0, below.x + (below.width - own.width) / 2), Screen.width - own.width)
  const space = tip.parent ?? tip
  const [from, to] = [space.toLocal(own), space.toLocal({ x, y: below.y - GAP - own.height })]
  tip.x += to.x - from.x
  tip.y += to.y - from.y
}

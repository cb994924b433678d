/** The cell of a card that the player owns or has borrowed. */
import { BaseComp } from '../../core/BaseComp.ts'
import { Log } from '../../core/Log.ts'
import { UI_CommonCardItem } from '../../ui/Common/UI_CommonCardItem.ts'
import { CardData } from '../card/CardData.ts'
import { getCardConf } from '../card/cardTables.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'

/**
 * Looks up a card by its own id, then its table row and its person, and paints stars, type,
 * quality, level and picture. Without card or row it logs an error and paints none of these.
 */
export class CommonCardItem extends BaseComp(UI_CommonCardItem) {
  cardOnlyId = -1

  setData(cardOnlyId: number) {
    this.cardOnlyId = cardOnlyId
    // Comes before the lookup, so a cell that is filled again loses its old mark even if the card
    // is missing.
    this.setSelect(false)
    const card = CardData.getCardData(cardOnlyId)
    const row = card && getCardConf(card.cardId)
    if (!card || !row) return Log.e(`There is no card ${cardOnlyId}`)
    const person = getPeopleConf(row.people)
    this.m_starList.numItems = card.cardStar
    this.m_type.selectedIndex = row.type
    this.m_frame.m_quality.selectedIndex = row.quality
    this.m_lv.text = card.cardLv
    this.m_cardImg.url = person ? PEDLAR_IMAGE_PATH + person.head : ''
  }

  setSelect(selected: boolean) {
    // The page index is 0 for false and 1 for true.
    this.m_ctrlSelected.selectedIndex = Number(selected)
  }
}

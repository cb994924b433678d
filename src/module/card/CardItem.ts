/** A card as a cell: in the card list, among its set, and as material for a star. */
import type { CardRank } from '../../../rules/card.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { UI_CardItem } from '../../ui/Card/UI_CardItem.ts'
import { cardScene, getCardConf } from './cardTables.ts'

export class CardItem extends BaseComp(UI_CardItem) {
  setData({ cardId, cardLv, cardStar }: CardRank, gray = false) {
    const row = getCardConf(cardId)
    this.m_type.selectedIndex = row?.type ?? 0
    this.m_cardImg.url = cardScene(cardId, 'small')
    this.setQuality(row?.quality ?? 0)
    this.setStar(cardStar)
    this.setLevel(cardLv)
    this.setGray(gray)
  }

  setGray(gray: boolean) {
    this.m_cardImg.grayed = gray
  }

  /** 0 is the frame of a card that the player doesn't hold. */
  setQuality(quality: number) {
    this.m_frame.m_quality.selectedIndex = quality
    // Not by the screen: each new cell would begin with a grey copy of the picture.
    this.m_frame.m_frame.grayed = quality === 0
  }

  /** 1 for a card that is at work. */
  setState(state: number) {
    this.m_state.selectedIndex = state
  }

  setStar(star: number) {
    this.m_star.selectedIndex = star
  }

  setLevel(level: number) {
    this.m_lv.text = CommonText.Tips.levelLabel.format(level)
  }

  showLevel(shown: boolean) {
    if (!shown) this.m_lv.text = ''
  }

  setSelect(selected: boolean) {
    this.m_selected.selectedIndex = Number(selected)
  }
}

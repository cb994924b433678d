/** A villager's card in his painted scene, as lists, slots and draws show it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { UI_CommonBigCardItem } from '../../ui/Common/UI_CommonBigCardItem.ts'
import { cardScene, getCardConf } from './cardTables.ts'

export class cardFlipAni extends BaseComp(UI_CommonBigCardItem) {
  /** Without a level the card is one that nobody holds yet. */
  setCard(cardId: number, level?: number) {
    const row = getCardConf(cardId)
    this.m_frame.selectedIndex = row?.quality ?? 0
    this.m_type.selectedIndex = row?.type ?? 0
    this.m_name.text = row?.name ?? ''
    this.m_icon.url = cardScene(cardId, 'small')
    this.m_lv.text = level ? CommonText.Tips.levelLabel.format(level) : ''
  }
}

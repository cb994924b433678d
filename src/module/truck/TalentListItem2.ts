/** A card that could ride with a truck or help it on the road, with the skills that count there. */
import { ATTRIBUTE_UNIT, isBorrowed } from '../../../rules/card.ts'
import { TRUCK_YARD } from '../../../rules/truck.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { type List, placeBeside } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_TalentListItem2 } from '../../ui/Truck/UI_TalentListItem2.ts'
import { CardData } from '../card/CardData.ts'
import type { Card } from '../card/cardDefine.ts'
import { getCardConf } from '../card/cardTables.ts'
import type { CommonSkillDesc } from '../common/CommonSkillDesc.ts'

import { SKILL_PATH } from '../main/mainDefine.ts'
import { truckSkills } from './truckTables.ts'

export class TalentListItem2 extends BaseComp(UI_TalentListItem2) {
  setData(card: Card, { tip, worth = coinsOnTruck }: Pick<Talents, 'tip' | 'worth'>) {
    const skills = truckSkills(card)
    this.m_cardItem.setData(card.onlyId)
    this.m_ctrlState.selectedPage = 'one'
    this.m_isBorrow.selectedPage = isBorrowed(card) ? 'borrowed' : 'own'
    this.m_txtName.text = getCardConf(card.cardId)?.name ?? ''
    const { words, isShort } = worth(card)
    this.m_txtProperty.text = words
    this.m_ctrlWorth.selectedPage = isShort ? 'short' : 'enough'
    this.m_listDesc.visible = skills.length > 0
    this.m_listDesc.renderItem = (index, row) => {
      const { id, icon, brief_tips } = skills[index]
      row.m_skill.url = SKILL_PATH + icon
      row.m_skillDesc.text = brief_tips
      row.m_skill.onPress = () => {
        tip.setSkillData(id)
        tip.visible = true
        placeBeside(tip, row.m_skill, 'above')
      }
      // A finger on a skill asks what it does, and chooses nobody.
      row.m_skill.onTap = event => event.stopPropagation()
      row.m_skill.onRelease = row.m_skill.onRollOut = () => {
        tip.visible = false
      }
    }
    this.m_listDesc.numItems = skills.length
  }
}

function coinsOnTruck(card: Card): Worth {
  const attr = buildData.getBuildingDescConf(TRUCK_YARD)?.attr ?? 1
  const percent = Math.ceil((CardData.getFinalAttrByCard(card)[attr - 1] * 100) / ATTRIBUTE_UNIT)
  return { words: CommonText.Card.truckAttr.format(percent) }
}

interface Worth {
  words: string
  /** It is not enough. */
  isShort?: boolean
}

interface Talents {
  cards: Card[]
  tip: CommonSkillDesc
  /** What a card would bring; without it, the coins that it adds to an order. */
  worth?(card: Card): Worth
  choose(card: Card): void
  /** Then the list stays where the player has left it. */
  comesBack: boolean
}

/** The rows of both windows: the button shows the card's own window, a tap beside it chooses the card. */
export function listTalents(list: List<TalentListItem2>, { cards, choose, comesBack, ...rest }: Talents) {
  list.renderItem = (index, row) => row.setData(cards[index], rest)
  list.onItemTap = (_row, index, touched) => {
    if (touched === 'detailBtn') {
      UIManager.openWin(WinType.CardInfoWin, { index: 0, cardList: [cards[index]], isStamp: true })
    } else choose(cards[index])
  }
  list.numItems = cards.length
  if (comesBack) return
  rest.tip.visible = false
  list.scrollTo(0)
}

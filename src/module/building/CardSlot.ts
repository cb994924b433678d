/** The place of the production panel where one villager helps: shows the card, and places, swaps or takes it off. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import type { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { CardData } from '../card/CardData.ts'
import type { Card } from '../card/cardDefine.ts'
import { getCardConf } from '../card/cardTables.ts'
import { launchSkills } from '../card/launchSkills.ts'
import { CardMenu } from './CardMenu.ts'
import { cardAtWork, showSkills } from './cardAtWork.ts'

type Reply = { onlyId: number; buildId: number }

export class CardSlot {
  readonly menu: CardMenu
  /** Of the card, as it is drawn. */
  private level = 0

  /** `onChange` hears that another card works here now, or a better one, or none. */
  constructor(
    private readonly view: UI_BuildingProduceComp,
    private readonly onChange: () => void,
  ) {
    const menu = new CardMenu(view, view.m_changeCard)
    this.menu = menu
    // A tap on the add button rises to the panel around it.
    view.m_cardPanel.onTap = () => (menu.cardOnlyId ? menu.show(true) : menu.choose())
  }

  /** At each showing of the panel; the listeners end with its own. */
  listen() {
    const { menu, view } = this
    EventManager.regEvent(EventType.CardUse, reply => this.onUse(reply), view)
    EventManager.regEvent(EventType.CardTakeoff, ({ buildId }) => buildId === menu.buildId && this.change(), view)
    EventManager.regEvent(EventType.NetworkReceive, () => this.followRecord(), view)
  }

  show(buildId: number) {
    this.menu.buildId = buildId
    this.draw(CardData.getCardByBuildId(buildId))
  }

  private change(card?: Card | null) {
    this.draw(card)
    this.onChange()
  }

  private draw(card?: Card | null) {
    const { view, menu } = this
    const row = card && getCardConf(card.cardId)
    menu.cardOnlyId = card?.onlyId ?? 0
    this.level = card?.cardLv ?? 0
    view.m_haveCard.selectedIndex = row ? 1 : 0
    if (!card || !row) return
    const { bonus, skills } = cardAtWork(card, menu.buildId)
    view.m_cardItem.setCard(card.cardId, card.cardLv)
    view.m_cardName.text = row.name
    view.m_cardAttr.text = bonus
    showSkills(view, skills)
  }

  /** A job that has ended may have taught the card, its loan may be over, or an answer been lost with the connection. */
  private followRecord() {
    const { buildId, cardOnlyId } = this.menu
    const card = CardData.getCardByBuildId(buildId)
    const isAsDrawn = (card?.onlyId ?? 0) === cardOnlyId && (card?.cardLv ?? 0) === this.level
    if (buildId && !isAsDrawn) this.change(card)
  }

  private onUse({ onlyId, buildId }: Reply) {
    const card = CardData.getCardData(onlyId)
    if (buildId !== this.menu.buildId || !card) return
    this.change(card)
    const skillList = cardAtWork(card, buildId).skills.map(skill => skill.id)
    if (skillList.length > 0) launchSkills(card, skillList)
  }
}

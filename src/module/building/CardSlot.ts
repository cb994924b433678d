/** The place of the production panel where one villager helps: shows the card, and places, swaps or takes it off. */
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { CardCtrl } from '../card/CardCtrl.ts'
import { CardData } from '../card/CardData.ts'
import type { Card } from '../card/cardDefine.ts'
import type { cardFlipAni } from '../card/cardFlipAni.ts'
import { getCardConf } from '../card/cardTables.ts'
import { launchSkills } from '../card/launchSkills.ts'
import { toast } from '../common/toast.ts'
import { candidatesFor, cardAtWork, showSkills } from './cardAtWork.ts'

type Reply = { onlyId: number; buildId: number }

export class CardSlot {
  /** 0 while the slot is empty. */
  cardOnlyId = 0
  private buildId = 0

  constructor(private readonly view: UI_BuildingProduceComp) {
    // A tap on the add button rises to the panel around it.
    view.m_cardPanel.onTap = () => (this.cardOnlyId ? this.showMenu(true) : this.add())
    view.m_changeCardBg.onTap = () => this.showMenu(false)
    view.m_changeCardBtn.onTap = () => this.swap()
    view.m_downCardBtn.onTap = singleTap(this, () => this.takeOff())
  }

  /** At each showing of the panel; the listeners end with its own. */
  listen() {
    EventManager.regEvent(EventType.CardUse, reply => this.onUse(reply), this.view)
    EventManager.regEvent(EventType.CardTakeoff, ({ buildId }) => buildId === this.buildId && this.draw(), this.view)
    EventManager.regEvent(EventType.NetworkReceive, () => this.followRecord(), this.view)
  }

  show(buildId: number) {
    this.buildId = buildId
    this.showMenu(false)
    this.draw(CardData.getCardByBuildId(buildId))
  }

  showMenu(isOpen: boolean) {
    this.view.m_changeCard.selectedIndex = Number(isOpen)
  }

  private draw(card?: Card | null) {
    const { view } = this
    const row = card && getCardConf(card.cardId)
    this.cardOnlyId = card?.onlyId ?? 0
    view.m_haveCard.selectedIndex = row ? 1 : 0
    if (!card || !row) return
    const { bonus, skills } = cardAtWork(card, this.buildId)
    ;(view.m_cardItem as cardFlipAni).setCard(card.cardId, card.cardLv)
    view.m_cardName.text = row.name
    view.m_cardAttr.text = bonus
    showSkills(view, skills)
  }

  /** A loan may have ended, or an answer been lost with the connection. */
  private followRecord() {
    const card = CardData.getCardByBuildId(this.buildId)
    if (this.buildId && (card?.onlyId ?? 0) !== this.cardOnlyId) this.draw(card)
  }

  private onUse({ onlyId, buildId }: Reply) {
    const card = CardData.getCardData(onlyId)
    if (buildId !== this.buildId || !card) return
    this.draw(card)
    const skillList = cardAtWork(card, buildId).skills.map(skill => skill.id)
    if (skillList.length > 0) launchSkills(card, skillList)
  }

  private add() {
    const { buildId } = this
    if (candidatesFor(buildId).length === 0) toast(CommonText.Tips.noCardCanUse)
    else UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: false, buildId })
  }

  private swap() {
    const { buildId, cardOnlyId } = this
    if (this.isProducing) return toast(CommonText.Tips.cannotChangeCard)
    UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: true, buildId, cardOnlyId })
    this.showMenu(false)
  }

  private takeOff() {
    if (this.isProducing) return toast(CommonText.Tips.cannotDownCard)
    this.showMenu(false)
    CardCtrl.CardTakeoff(this.cardOnlyId, this.buildId)
  }

  private get isProducing() {
    return buildData.getProductQueueCount(this.buildId) > 0
  }
}

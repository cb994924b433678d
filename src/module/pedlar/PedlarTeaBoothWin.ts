/** The tea booth: the card that works there, and one row for each pedlar's place. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { UI_PedlarTeaBoothWin } from '../../ui/Pedlar/UI_PedlarTeaBoothWin.ts'
import { CardMenu } from '../building/CardMenu.ts'
import { cardAtWork, showSkills } from '../building/cardAtWork.ts'
import { CardData } from '../card/CardData.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { JumpType } from '../main/mainDefine.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'
import { PedlarEventStatus } from './PedlarDefine.ts'

/**
 * The window has two halves: showCard draws the card at work, showPlaces the rows, and doRefresh
 * runs both. Most events redraw just the half that they touch. The two methods for the card are
 * tied by the menu's buildId, which doRefresh has to set before showCard looks the card up by it.
 */
export class PedlarTeaBoothWin extends BaseWindow<WinType.PedlarTeaBoothWin, UI_PedlarTeaBoothWin> {
  private menu!: CardMenu
  private places: number[] = []

  protected override doInitRes() {
    this.initRes(UI_PedlarTeaBoothWin.URL)
  }

  protected override doInit() {
    const view = UI_PedlarTeaBoothWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    this.menu = new CardMenu(view, view.m_ctrlShowChange)
    view.m_changeCardBg.coversScreen = true
    view.m_loderTouch.onTap = () => this.menu.choose()
    view.m_cardItem.onTap = () => this.menu.show(true)
    view.m_listPedlar.renderItem = (index, row) => {
      // The bubble comes first, since setting pedlarId draws the row at once and its wishes need
      // the bubble.
      row.tip = view.m_desc
      row.pedlarId = this.places[index]
    }
    view.m_listPedlar.onItemTap = (_row, index, touched) => this.onPlaceTap(this.places[index], touched)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.CardUse, this.onCardChange, this)
    EventManager.regEvent(EventType.CardTakeoff, this.onCardChange, this)
    EventManager.regEvent(EventType.UpdateBorrowCard, this.showCard, this)
    EventManager.regEvent(EventType.PedlarUpdate, this.onPedlarUpdate, this)
    for (const event of [EventType.updateStorehouseData, EventType.UpdateLevel])
      EventManager.regEvent(event, this.showPlaces, this)
    this.contentPane.m_desc.visible = false
    this.menu.show(false)
    this.doRefresh()
    // The list goes to its top on a fresh opening only; a player who comes back finds it where he
    // left it.
    if (!this.comesBack) this.contentPane.m_listPedlar.scrollTo(0)
  }

  protected override doRefresh() {
    // None while the booth is in ruins: then nobody can work there.
    this.menu.buildId = PedlarData.getCurPedlarBuildData()?.buildId ?? 0
    this.showCard()
    this.showPlaces()
  }

  private showCard() {
    const view = this.contentPane
    const { buildId } = this.menu
    const card = buildId ? CardData.getCardByBuildId(buildId) : null
    // Set before the early return, so that the menu doesn't keep the id of a card that has left; 0
    // stands for none.
    this.menu.cardOnlyId = card?.onlyId ?? 0
    view.m_ctrlDisplay.selectedPage = card ? 'show' : 'hide'
    if (!card) return
    const { bonus, skills } = cardAtWork(card, buildId)
    view.m_cardItem.setCard(card.cardId, card.cardLv)
    view.m_txtDes.text = bonus
    showSkills(view, skills)
  }

  private showPlaces() {
    // The ids are replaced before the count, because both the rows and the taps find their pedlar
    // here by index.
    this.places = PedlarData.getAllPedlarIds()
    this.contentPane.m_listPedlar.numItems = this.places.length
  }

  private onCardChange({ buildId }: { buildId: number }) {
    if (buildId === this.menu.buildId) this.showCard()
  }

  private onPedlarUpdate({ status }: { status: PedlarEventStatus }) {
    // A raised price or changed energy moves nobody to another place, and the rows show neither,
    // so the list is left alone.
    if (status !== PedlarEventStatus.GoldUp && status !== PedlarEventStatus.Energy) this.showPlaces()
  }

  /** One handler for the row and its buttons, so that a refusal is never also a visit. */
  private onPlaceTap(pedlarId: number, touched?: string) {
    // A tap on the wishes is for their bubble and must not start a visit. A locked or waiting
    // place has no pedlar, so a tap there does nothing.
    if (touched === 'listNeed' || !PedlarData.getPedlarData(pedlarId)) return
    once(this, () => {
      if (touched === 'btnRefuse') PedlarCtrl.requestPedlarRefuse(pedlarId)
      else jumptoCtrl.jumpToByType(JumpType.Pedelar, pedlarId)
    })
  }
}

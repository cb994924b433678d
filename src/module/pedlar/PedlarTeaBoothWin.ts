/** The tea booth: the card that works there, and one row for each pedlar's place. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_PedlarTeaBoothWin } from '../../ui/Pedlar/UI_PedlarTeaBoothWin.ts'
import { candidatesFor, cardAtWork, showSkills } from '../building/cardAtWork.ts'
import { CardCtrl } from '../card/CardCtrl.ts'
import { CardData } from '../card/CardData.ts'
import type { cardFlipAni } from '../card/cardFlipAni.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { toast } from '../common/toast.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { JumpType } from '../main/mainDefine.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'
import { PedlarEventStatus } from './PedlarDefine.ts'
import type { PedlarTeaBoothItem } from './PedlarTeaBoothItem.ts'

export class PedlarTeaBoothWin extends BaseWindow<WinType.PedlarTeaBoothWin, UI_PedlarTeaBoothWin> {
  /** 0 while the booth is in ruins: then nobody can work there. */
  private buildId = 0
  /** 0 when nobody works there. */
  private cardOnlyId = 0
  private places: number[] = []

  protected override doInitRes() {
    this.initRes(UI_PedlarTeaBoothWin.URL)
  }

  protected override doInit() {
    const view = UI_PedlarTeaBoothWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_loderTouch.onTap = () => this.chooseCard()
    view.m_cardItem.onTap = () => this.showMenu(true)
    view.m_changeCardBg.onTap = () => this.showMenu(false)
    view.m_changeCardBtn.onTap = () => this.swapCard()
    view.m_downCardBtn.onTap = singleTap(this, () => this.takeOffCard())
    view.m_listPedlar.renderItem = (index, row) => {
      const place = row as PedlarTeaBoothItem
      place.tip = view.m_desc as CommonItemDesc
      place.pedlarId = this.places[index]
    }
    view.m_listPedlar.onItemTap = (_row, index, touched) => this.onPlaceTap(this.places[index], touched)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.CardUse, this.onCardChange, this)
    EventManager.regEvent(EventType.CardTakeoff, this.onCardChange, this)
    EventManager.regEvent(EventType.PedlarUpdate, this.onPedlarUpdate, this)
    for (const event of [EventType.updateStorehouseData, EventType.UpdateLevel])
      EventManager.regEvent(event, this.showPlaces, this)
    this.contentPane.m_desc.visible = false
    this.doRefresh()
    this.contentPane.m_listPedlar.scrollTo(0)
  }

  protected override doRefresh() {
    this.buildId = PedlarData.getCurPedlarBuildData()?.buildId ?? 0
    this.showMenu(false)
    this.showCard()
    this.showPlaces()
  }

  private showCard() {
    const view = this.contentPane
    const card = this.buildId ? CardData.getCardByBuildId(this.buildId) : null
    this.cardOnlyId = card?.onlyId ?? 0
    view.m_ctrlDisplay.selectedPage = card ? 'show' : 'hide'
    if (!card) return
    const { bonus, skills } = cardAtWork(card, this.buildId)
    ;(view.m_cardItem as cardFlipAni).setCard(card.cardId, card.cardLv)
    view.m_txtDes.text = bonus
    showSkills(view, skills)
  }

  private showPlaces() {
    this.places = PedlarData.getAllPedlarIds()
    this.contentPane.m_listPedlar.numItems = this.places.length
  }

  private showMenu(isOpen: boolean) {
    this.contentPane.m_ctrlShowChange.selectedPage = isOpen ? 'show' : 'hide'
  }

  private chooseCard() {
    const { buildId } = this
    if (candidatesFor(buildId).length === 0) toast(CommonText.truck.NoCard)
    else UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: false, buildId })
  }

  private swapCard() {
    const { buildId, cardOnlyId } = this
    UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: true, buildId, cardOnlyId })
    this.showMenu(false)
  }

  private takeOffCard() {
    if (this.cardOnlyId) CardCtrl.CardTakeoff(this.cardOnlyId, this.buildId)
    this.showMenu(false)
  }

  private onCardChange({ buildId }: { buildId: number }) {
    if (buildId === this.buildId) this.showCard()
  }

  private onPedlarUpdate({ status }: { status: PedlarEventStatus }) {
    if (status !== PedlarEventStatus.GoldUp && status !== PedlarEventStatus.Energy) this.showPlaces()
  }

  /** One handler for the row and its buttons, so that a refusal is never also a visit. */
  private onPlaceTap(pedlarId: number, touched?: string) {
    if (touched === 'listNeed' || !PedlarData.getPedlarData(pedlarId)) return
    once(this, () => {
      if (touched === 'btnRefuse') PedlarCtrl.requestPedlarRefuse(pedlarId)
      else jumptoCtrl.jumpToByType(JumpType.Pedelar, pedlarId)
    })
  }
}

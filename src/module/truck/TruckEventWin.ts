/** What stopped a truck on its way, one thing after the other; when all is settled, the prize follows. */
import { meetChallenge, TruckEventType } from '../../../rules/truck.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_TruckEventWin } from '../../ui/Truck/UI_TruckEventWin.ts'
import { CardData } from '../card/CardData.ts'
import { cardTables } from '../card/cardTables.ts'
import type { LackItemGrid } from '../common/LackItemGrid.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { getTruckMapCfg, getTruckRandomEventCfg } from './truckTables.ts'

/**
 * Shows the first unsettled event of one order and sends the player's answer through TruckCtrl.
 * The order is known by the ids in the window's params, and the event and its table row are looked
 * up anew on each access. showNext decides what happens: it closes when the order is gone,
 * collects the prize when no event is left, and otherwise fills the page for the event's type. An
 * answer changes nothing here by itself; the window moves on when UpdataEventView calls showNext
 * again.
 */
const [SKIP, ACT] = [0, 1]

export class TruckEventWin extends BaseWindow<WinType.TruckEventWin, UI_TruckEventWin> {
  /** The number of the event that the player sees: only this one is answered. */
  private eventId = 0
  /**
   * The card picked for a card event, 0 for none; showCard stores it and answer sends it.
   */
  private cardId = 0

  private get event() {
    return TruckData.getFirstUncompleteEvent(this.params.mapId, this.params.orderId)
  }

  /**
   * Undefined when no event is left and also when the table has no row for its cid; showNext
   * treats both as settled.
   */
  private get row() {
    return this.event && getTruckRandomEventCfg(this.event.cid)
  }

  protected override doInitRes() {
    this.initRes(UI_TruckEventWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckEventWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnSure.onTap = singleTap(this, () => this.answer(ACT))
    view.m_btnSkip.onTap = singleTap(this, () => this.answer(SKIP))
    // Asks for the prize at once, without answering the events that are still open.
    view.m_btnLSkip.onTap = singleTap(this, () => this.collect())
    view.m_loaderTouch.onTap = () => this.chooseCard()
    view.m_conditionList.renderItem = (_index, cell) => this.showGoods(cell)
    // Key 0 shows answer1 and key 1 answer2; without a row the key stays blank.
    view.m_listKey.renderItem = (index, key) => {
      key.m_txtContent.text = [this.row?.answer1, this.row?.answer2][index] ?? ''
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdataEventView, this.showNext, this)
    EventManager.regEvent(EventType.TruckSelectCard, this.showCard, this)
    // Stock can change while the window is open, so both stores of goods lead to a new check of
    // the button.
    for (const change of [EventType.updateStorehouseData, EventType.UpdataBagItem] as const) {
      EventManager.regEvent(change, this.showCondition, this)
    }
    // A fresh opening forgets the last event and card. When comesBack is set both are kept, so
    // showNext sees the same event and leaves the picked answer alone.
    if (!this.comesBack) this.eventId = this.cardId = 0
    this.showNext()
  }

  protected override doRefresh() {
    this.showNext()
  }

  private showNext() {
    const { event, row } = this
    // This must come before the check of the event: a missing order also has no event, and would
    // otherwise lead to a request for its prize.
    if (!TruckData.getOrderData(this.params.mapId, this.params.orderId)) return this.hide(true)
    if (!event || !row) return this.collect()
    const view = this.contentPane
    // Compared before eventId is overwritten. A refresh of the same event keeps the picked answer,
    // while a new event starts at the first key.
    const isNew = event.id !== this.eventId
    this.eventId = event.id
    // The type is used directly as the page index, so the controller's pages must stand in the
    // order of TruckEventType.
    view.m_ctrlType.selectedIndex = row.type
    view.m_txtDesc0.text = view.m_txtDesc1.text = row.tips
    view.m_loaderHalfPhoto.url = PEDLAR_IMAGE_PATH + (getPeopleConf(row.people)?.photo ?? '')
    view.m_btnSure.title = row.type === TruckEventType.Riddle ? CommonText.truck.answer : CommonText.truck.help
    view.m_listKey.numItems = 2
    if (isNew) view.m_listKey.selectedIndex = 0
    this.showPrizes()
    this.showCondition()
  }

  /**
   * The prizes belong to the destination, not to the event. The renderer closes over this list, so
   * it is replaced before numItems is set.
   */
  private showPrizes() {
    const { m_rewardList, m_desc } = this.contentPane
    const prizes = getTruckMapCfg(this.params.mapId)?.random_reward_show ?? []
    m_rewardList.renderItem = (index, cell) => {
      cell.itemId = prizes[index]
      Utils.showItemInfo(cell, m_desc, prizes[index])
    }
    m_rewardList.numItems = prizes.length
  }

  /**
   * The button starts enabled and the type may take that away: goods need enough stock, a card
   * event leaves it to showCard, and other types stay enabled.
   */
  private showCondition() {
    const { row } = this
    const view = this.contentPane
    if (!row) return
    view.m_btnSure.enabled = true
    if (row.type === TruckEventType.Goods) {
      view.m_conditionList.numItems = 1
      // params holds the item and the count: with [7, 3], a stock of 2 disables the button and 3
      // enables it.
      view.m_btnSure.enabled = mainData.getMyItemCount(row.params[0]) >= row.params[1]
    }
    if (row.type === TruckEventType.Card) this.showCard(this.cardId)
  }

  private showGoods(cell: LackItemGrid) {
    const [itemNo, count] = this.row?.params ?? []
    cell.setItem(itemNo, count, false, true, mainData.getItemConf(itemNo)?.name)
  }

  /** The hint is worked out as the server judges. */
  private showCard(cardId: number) {
    const { row } = this
    const view = this.contentPane
    // Stored before the type is checked, since answer reads it later.
    this.cardId = cardId
    if (row?.type !== TruckEventType.Card) return
    const card = CardData.getCardData(cardId)
    const [attribute, needed] = row.params
    // Without a card there is nothing to judge; isMet is true just to keep the red page away, and
    // the button is disabled below.
    const { value, isMet } = card ? meetChallenge(cardTables(), card, row.params) : { value: 0, isMet: true }
    const { challenge, attributes, canHelp, cannotHelp } = CommonText.truck
    // Attributes are numbered from 1, so attribute 2 takes the name at index 1.
    view.m_txtNeed.text = challenge.format(attributes[attribute - 1], needed)
    view.m_txtHave.text = card ? (isMet ? canHelp : cannotHelp).format(value) : ''
    view.m_ctrlRed.selectedPage = isMet ? 'normal' : 'red'
    // A card that falls short can still be sent: isMet changes the hint and its colour, not the
    // button.
    view.m_btnSure.enabled = Boolean(card)
    view.m_cardItem.visible = Boolean(card)
    view.m_group2.visible = !card
    if (card) view.m_cardItem.setData(cardId)
  }

  private chooseCard() {
    const { row } = this
    if (!row) return
    // The choice comes back as the TruckSelectCard event, which showCard handles.
    if (TruckData.getIdleCards().length === 0) toast(CommonText.truck.NoCard)
    else UIManager.openWin(WinType.TruckSelectCardWin, { ...this.params, listType: 3, condition: row })
  }

  private answer(choice: typeof SKIP | typeof ACT) {
    const { mapId, orderId } = this.params
    const { row } = this
    if (!row) return
    // Skipping needs neither goods nor card, so it goes out before the checks.
    if (choice === SKIP) return TruckCtrl.requestTruckSubmit(mapId, orderId, this.eventId, SKIP)
    if (row.type === TruckEventType.Goods && mainData.getMyItemCount(row.params[0]) < row.params[1]) {
      return toast(CommonText.Pedlar.item)
    }
    // Answers are numbered from 1: the second key, index 1, is sent as 2. Fields that the type
    // doesn't use are sent as 0.
    TruckCtrl.requestTruckSubmit(mapId, orderId, this.eventId, ACT, {
      answer: row.type === TruckEventType.Riddle ? this.contentPane.m_listKey.selectedIndex + 1 : 0,
      cardId: row.type === TruckEventType.Card ? this.cardId : 0,
    })
  }

  /**
   * Reached from the skip button and from showNext; the window closes without waiting for the
   * reply.
   */
  private collect() {
    TruckCtrl.requestTruckGetPrize(this.params.mapId, this.params.orderId)
    this.hide(true)
  }
}

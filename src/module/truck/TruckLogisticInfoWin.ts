/** Prepares an order: loads its goods, chooses truck and card, and sends it off. */
import { ATTRIBUTE_UNIT } from '../../../rules/card.ts'
import { TRUCK_YARD } from '../../../rules/truck.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_TruckLogisticsInfoWin } from '../../ui/Truck/UI_TruckLogisticsInfoWin.ts'
import { CardData } from '../card/CardData.ts'
import { type Card, CardSkilEffect, GOLDUP_PATH } from '../card/cardDefine.ts'
import { getCardSkillConf } from '../card/cardTables.ts'
import { launchSkills } from '../card/launchSkills.ts'
import { showArrow } from '../common/showArrow.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID, SKILL_PATH } from '../main/mainDefine.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { OrderState, SMALL_TRUCK_ICON, TruckOrderState } from './TruckDefine.ts'
import { getShowReward, getTruckCfg, truckBonuses, truckSkills } from './truckTables.ts'

/**
 * Shows one order that has not been sent yet and leads to the windows where its goods, truck and
 * card are chosen. Those choices come back as events, and doRefresh redraws everything from
 * TruckData, closing the window once the order is no longer waiting. The bonus lines are first
 * gathered in bonuses and then drawn by the list's renderer. A new card takes a detour through
 * onCard and onSkill, which hold back the coin figure until the skill has been shown.
 */
interface Bonus {
  text: string
  icon?: string
}

export class TruckLogisticInfoWin extends BaseWindow<WinType.TruckLogisticsInfoWin, UI_TruckLogisticsInfoWin> {
  /**
   * The renderer reads this by index, so it must be replaced before numItems is set.
   */
  private bonuses: Bonus[] = []
  /** Where the card's lines begin, below a rule; 0 without one. */
  private rule = 0
  /** The coins stay as they are until the card's skill has been shown. */
  private awaitsSkill = false

  /**
   * Looked up on each access because records are replaced; undefined when the order is gone.
   */
  private get order() {
    return TruckData.getOrderData(this.params.mapId, this.params.orderId)
  }

  protected override doInitRes() {
    this.initRes(UI_TruckLogisticsInfoWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckLogisticsInfoWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_gold.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnGiveUp.onTap = singleTap(this, () => this.giveUp())
    view.m_btnTransport.onTap = singleTap(this, () => this.send())
    view.m_leftCard.onTap = () => UIManager.openWin(WinType.TruckListWin, this.params)
    view.m_rightCard.onTap = () => this.chooseCard()
    // The order can be gone by the time a cell is drawn; the cell is then left as it is.
    view.m_listNeed.renderItem = (index, cell) => this.order && cell.setData(this.order.itemList[index])
    view.m_listNeed.onItemTap = (_cell, index) => this.load(index)
    view.m_listDesc.renderItem = (index, row) => {
      const { text, icon } = this.bonuses[index]
      // The rule belongs to the truck's last row: with five truck lines, rule is 5 and row 4 shows
      // it.
      row.m_ctrlLine.selectedPage = this.rule > 0 && index === this.rule - 1 ? 'show' : 'hide'
      row.m_ctrlStyle.selectedPage = icon ? 'img' : 'none'
      row.m_loaderIcon.url = icon ?? ''
      row.m_txtDesc.text = text
    }
  }

  protected override doShown() {
    const { UpdateAppoint, TruckPutIn, UpdateLogisticsInfo, UpdateTruck } = EventType
    const { updateStorehouseData, UpdataBagItem } = EventType
    const changes = [UpdateAppoint, TruckPutIn, UpdateLogisticsInfo, UpdateTruck]
    for (const change of [...changes, updateStorehouseData, UpdataBagItem]) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    // Card changes go through onCard, which must set awaitsSkill before it refreshes; a plain
    // doRefresh would raise the coins too early.
    EventManager.regEvent(EventType.UpdateAppointCard, this.onCard, this)
    EventManager.regEvent(EventType.LaunchSkill, this.onSkill, this)
    // Cleared before the first refresh, or a skill left waiting from an earlier showing would keep
    // the coins from being drawn.
    this.awaitsSkill = false
    this.contentPane.m_desc.visible = false
    // Without arguments this hides both arrows.
    this.point()
    this.doRefresh()
  }

  protected override doRefresh() {
    const { order } = this
    // Sent or given up meanwhile, perhaps on another device.
    if (order?.state !== TruckOrderState.UnTransport) return this.hide(true)
    const { m_listNeed, m_listRight, m_desc, m_arrow, m_arrow2 } = this.contentPane
    m_listNeed.numItems = order.itemList.length
    const prizes = getShowReward(order.mapId)
    m_listRight.renderItem = (index, cell) => cell.setNeedData(prizes[index], m_desc)
    m_listRight.numItems = prizes.length
    // A refresh only takes arrows away, once what they point at is done; send is what makes them
    // appear.
    if (order.truckId) showArrow(m_arrow, false)
    if (order.itemList.every(slot => slot.state !== OrderState.Empty)) showArrow(m_arrow2, false)
    this.showCrew(order)
    this.showIncome()
  }

  /**
   * An id of 0 means that the place is empty.
   */
  private showCrew({ truckId, cardId }: { truckId: number; cardId: number }) {
    const { m_leftCard, m_rightCard, m_listDesc, m_txtDesc } = this.contentPane
    const truck = TruckData.getTruckData(truckId)
    // A truck whose level has no table row is shown like an empty place.
    const row = truck && getTruckCfg(truck.lv)
    const card = cardId ? CardData.getCardData(cardId) : undefined
    m_leftCard.m_ctrlFull.selectedPage = row ? 'truck' : 'empty'
    m_leftCard.m_loaderCard.url = row ? SMALL_TRUCK_ICON + row.icon : ''
    m_rightCard.m_ctrlFull.selectedPage = card ? 'card' : 'empty'
    if (card) m_rightCard.m_cardItem.setData(card.onlyId)

    const { truckTitle, Gold, Time, Per, Times } = CommonText.truck
    const values = row ? truckBonuses(row) : []
    // The labels must follow the order of truckBonuses, since they are paired by index.
    const ofTruck = row
      ? [title(truckTitle), ...[Gold, Time, Per, Times].map((label, i) => line(label, values[i]))]
      : []
    this.bonuses = [...ofTruck, ...(card ? bonusesOf(card) : [])]
    // A rule is needed only between two blocks. The truck's title and four lines give 5; with a
    // truck or a card alone it is 0.
    this.rule = row && card ? ofTruck.length : 0
    m_listDesc.numItems = this.bonuses.length
    m_txtDesc.visible = this.bonuses.length === 0
  }

  private showIncome() {
    const { gold, exp } = TruckData.getOrderIncome(this.params.mapId, this.params.orderId)
    const { m_groupMoney, m_gold_num, m_exp_num } = this.contentPane
    m_groupMoney.visible = gold > 0
    // While a skill is awaited the old coin figure stays, but the experience and the group's
    // visibility are brought up to date.
    if (!this.awaitsSkill) m_gold_num.text = formatNumber(gold, true)
    m_exp_num.text = formatNumber(exp, true)
  }

  /** The card shows what it can do; the coins rise when it has. */
  private onCard({ mapId, orderId, cardId = 0 }: PayloadOf<EventType.UpdateAppointCard>) {
    // An appointment for another order shows no skill here; a refresh is enough.
    if (mapId !== this.params.mapId || orderId !== this.params.orderId) return this.doRefresh()
    const card = CardData.getCardData(cardId)
    const skills = card ? truckSkills(card) : []
    if (card && skills.length > 0) {
      // Set before launchSkills and before the refresh below, so that the refresh keeps the old
      // coins and onSkill can clear the flag even if it is called at once. A card without a coin
      // skill sets it to false, and the coins change immediately.
      this.awaitsSkill = skills.some(skill => raisesCoins(skill.id))
      launchSkills(
        card,
        skills.map(skill => skill.id),
      )
    }
    this.doRefresh()
  }

  private onSkill(skills: readonly number[]) {
    // Skills without a coin effect must not end the wait.
    if (!skills.some(raisesCoins)) return
    // Cleared first, as showIncome would otherwise leave the coins out.
    this.awaitsSkill = false
    this.showIncome()
    // Each rise is a node of its own that destroys itself when its animation ends, so none pile up
    // under the parent.
    const rise = new SpineNode(`${GOLDUP_PATH}spine`, loaded => loaded.play('animation', false, () => loaded.destroy()))
    this.contentPane.m_goldUpAni.node.addChild(rise)
  }

  private load(index: number) {
    // Stops at a slot that is already loaded, and also when the order or the slot is missing, as
    // undefined is not Empty.
    if (this.order?.itemList[index]?.state !== OrderState.Empty) return
    UIManager.openWin(WinType.TruckOrderInfoWin, { ...this.params, index })
  }

  private chooseCard() {
    // An order that already has a card opens the list even when no other card can be appointed.
    if (!this.order?.cardId && TruckData.getTruckCanAppiontCards().length === 0) toast(CommonText.truck.NoCard)
    else UIManager.openWin(WinType.TalentListWin, this.params)
  }

  private send() {
    const { order } = this
    if (!order) return
    // The truck is checked before the goods, so if both are missing the player is pointed to the
    // truck first. A card is optional and is not checked.
    if (!order.truckId) return this.point('truck', CommonText.truck.LackTruck)
    if (order.itemList.some(slot => slot.state === OrderState.Empty))
      return this.point('goods', CommonText.truck.LackOrder)
    // The window closes without waiting for the reply, so the ids are handed over first.
    TruckCtrl.requestTruckStart(order.mapId, order.id)
    SoundManager.play('Truck', 'start')
    this.hide(true)
  }

  private giveUp() {
    TruckCtrl.requestTruckGiveUp(this.params.mapId, this.params.orderId)
    this.hide()
  }

  /**
   * Shows at most one arrow: setting one hides the other.
   */
  private point(at?: 'truck' | 'goods', words?: string) {
    showArrow(this.contentPane.m_arrow, at === 'truck')
    showArrow(this.contentPane.m_arrow2, at === 'goods')
    if (words) toast(words)
  }
}

/**
 * Only a skill's first effect counts; a skill without a row or without effects gives false.
 */
const raisesCoins = (skill: number) => getCardSkillConf(skill)?.effect[0]?.type === CardSkilEffect.Coin

const title = (text: string): Bonus => ({ text: `[color=#af4a41]${text}[/color]` })
const line = (label: string, value: string): Bonus => ({ text: `${label}[color=good]${value}[/color]` })

/**
 * The card's block has the same form as the truck's: a title, then the attribute line, then one
 * line with an icon for each truck skill.
 */
function bonusesOf(card: Card): Bonus[] {
  // Attributes are numbered from 1, hence the step back by one below; without a row for the yard
  // the first is used.
  const attr = buildData.getBuildingDescConf(TRUCK_YARD)?.attr ?? 1
  // Rounded up to whole percents: 0.123 of ATTRIBUTE_UNIT is 12.3 and shows as +13%.
  const percent = Math.ceil((CardData.getFinalAttrByCard(card)[attr - 1] * 100) / ATTRIBUTE_UNIT)
  return [
    title(CommonText.truck.talentTitle),
    line(CommonText.truck.Attrs, `+${percent}%`),
    ...truckSkills(card).map(({ brief_tips, icon }) => ({ text: brief_tips, icon: SKILL_PATH + icon })),
  ]
}

/** Takes gains and losses into bag and storehouse, and only then tells the views and the player. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { BagData } from '../../bag/BagData.ts'
import { toast } from '../../common/toast.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { mainData } from '../mainData.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemPackType, ItemsSource } from '../mainDefine.ts'

/**
 * Splits a pushed list of item changes by the pack each item belongs to, writes both stores and
 * then sends the events. Both stores are written before the first event, so a listener that reads
 * the bag, such as a currency counter, finds the new amount. Messages to the player come last.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.MoneyChange]: CurrencyChange
    [EventType.DiamondChange]: CurrencyChange
    /** `num` is the change; coins and diamonds are not among them. */
    [EventType.UpdataBagItem]: { changeList: { itemID: number; itemNo: number; num: number }[] }
  }
}

export interface CurrencyChange {
  changeValue: number
  changeType: number
}

type Changes = readonly Proto.Common.PackItemChange[]

/**
 * Gains from other sources open no reward window here.
 */
const SHOWN_AS_REWARD = [ItemsSource.Train, ItemsSource.Truck, ItemsSource.HouseDressStore]

export function applyItemChange({ itemsChange, changeType }: Proto.Pack.G2C_PackItemChange) {
  if (!itemsChange) return
  // An item without a configuration, or of another pack type, lands in neither list, yet
  // tellPlayer still sees it.
  const keptIn = (pack: ItemPackType) =>
    itemsChange.filter(({ itemNo }) => mainData.getItemConf(itemNo)?.pack_type === pack)
  const inBag = keptIn(ItemPackType.Bag)
  const inStorehouse = keptIn(ItemPackType.Storehouse)
  BagData.updateBagData(inBag)
  StorehouseData.updateStorehouseData(inStorehouse)

  if (inStorehouse.length > 0) EventManager.sendEvent(EventType.updateStorehouseData)
  announceBag(inBag, changeType)
  // Sent for every list that arrives, even if neither pack was touched.
  EventManager.sendEvent(EventType.ItemChange)
  tellPlayer(itemsChange, changeType)
}

function announceBag(changes: Changes, changeType: number) {
  const changeList = []
  // Currencies are announced one by one, other items together: 50 coins gained and 2 of some item
  // used give one MoneyChange with 50 and one UpdataBagItem with a single entry of -2.
  for (const { itemId, itemNo, changeNum } of changes) {
    const currency = { changeValue: changeNum, changeType }
    if (itemNo === DIAMOND_ITEM_ID) EventManager.sendEvent(EventType.DiamondChange, currency)
    else if (itemNo === GOLD_ITEM_ID) EventManager.sendEvent(EventType.MoneyChange, currency)
    else changeList.push({ itemID: itemId, itemNo, num: changeNum })
  }
  if (changeList.length > 0) EventManager.sendEvent(EventType.UpdataBagItem, { changeList })
}

function tellPlayer(changes: Changes, changeType: number) {
  // Only a negative change means a ticket was used; receiving one shows no toast.
  const hasUsedTicket = changes.some(({ itemNo, changeNum }) => itemNo === AD_TICKET_ITEM_ID && changeNum < 0)
  if (hasUsedTicket) toast(CommonText.Ad.Tickets)

  // Taken from the whole list, so storehouse items and currencies count as rewards too, while
  // losses are left out.
  const gains = changes.filter(({ changeNum }) => changeNum > 0)
  if (SHOWN_AS_REWARD.includes(changeType) && gains.length > 0) UIManager.openWin(WinType.RewardTips, gains)
}

/** Takes what the server says of the player into the models, and only then tells the views. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { SdkManager } from '../../../core/SdkManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BagData } from '../../bag/BagData.ts'
import { toast } from '../../common/toast.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { mallData } from '../../mall/mallData.ts'
import { PedlarData } from '../../pedlar/PedlarData.ts'
import { SignInData } from '../../SignIn/SignInData.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { mainData } from '../mainData.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemPackType, ItemsSource } from '../mainDefine.ts'

/**
 * Three entry points write to the models and share `mainData` and the event manager.
 * `applyPlayerInfo` refills everything from a full reply and then updates the map,
 * `applyRoleChange` merges single fields of the role, and `applyItemChange` splits item changes
 * between bag and storehouse. After a full reply `GameDataLoadFinish` waits for all models,
 * whereas a role push sends an event after each field, while the rest of the record is still old.
 * The payloads carry the difference or the former level because the model already holds the new
 * value by then.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.UpdateExp]: { changeValue: number }
    /** The level before. */
    [EventType.UpdateLevel]: number
    [EventType.MoneyChange]: CurrencyChange
    [EventType.DiamondChange]: CurrencyChange
    /** `num` is the change; coins and diamonds are not among them. */
    [EventType.UpdataBagItem]: { changeList: { itemID: number; itemNo: number; num: number }[] }
  }
}

export interface CurrencyChange {
  /**
   * Signed: a loss is negative.
   */
  changeValue: number
  /**
   * The source of the change as the server gave it, the same number that is looked up in
   * `SHOWN_AS_REWARD`.
   */
  changeType: number
}

/** Hands out the parts of the reply on entering the game, and after every reconnection. */
export function applyPlayerInfo(reply: Proto.Game.G2C_LoginRole) {
  // Has to run before the models take the reply; the function it returns is called once the map
  // matches the new records.
  const announceWork = buildCtrl.noteWork()
  // Read as a plain number before `setPlayerInfo`, since the comparison at the end needs the level
  // from before the reply.
  const level = mainData.playerInfo.level.value
  GuideData.resume(reply.roleData?.guideStep?.value ?? 0)
  TimeManager.openTime = reply.openTime
  TimeManager.setTimeZone(reply.timeZone)
  mainData.setPlayerInfo(reply.roleData ?? {})
  mallData.purchases = reply.purchases
  BagData.intBagData(reply.itemData)
  StorehouseData.intStorehouseData(reply.bankItemData)
  buildData.resetBuildData(reply.buildData)
  buildData.resetBuildQueue(reply.buildQueueData)
  PedlarData.initPedlarData(reply.pedlarData)
  SdkManager.initAdsList(reply.adsList)
  SignInData.initSignData(reply.signData)
  buildData.resetBuildTimes(reply.buildTimes)
  EventManager.sendEvent(EventType.GameDataLoadFinish, 'player')
  // Relies on the records stored by `resetBuildData` above; the states are updated only once
  // objects and records belong together.
  buildCtrl.matchObjectsToRecords()
  buildCtrl.updateBuildObjectsState()
  // What happened while the connection was lost is told now.
  announceWork()
  // A level of 0 beforehand means there was none to rise from, so no event is sent. A rise from 4
  // to 6 during a lost connection sends a single event, carrying 4.
  if (level > 0 && mainData.playerInfo.level.value > level) EventManager.sendEvent(EventType.UpdateLevel, level)
}

/** Listeners rely on this order: they see the later fields still unchanged. */
const AFTER_LEVEL = [
  ['sign', EventType.UpdateSign],
  ['icon', EventType.UpdateIcon],
  ['curHuman', EventType.UpdateHuman],
  ['humanLimit', EventType.UpdateHuman],
  ['changeCount', EventType.UpdateNameChange],
  ['bag', EventType.UpdataBagCapcity],
  ['bank', EventType.updateStorehouseCapcity],
  ['photos', EventType.UpdatePhotos],
  ['tmpBank', EventType.UpdateTmpBank],
  ['tmpBankNum', EventType.UpdateTmpBankNum],
  ['tmpBankTime', EventType.UpdateTmpBankTime],
] as const

/** Each changed field is followed at once by its event. */
export function applyRoleChange({ roleData }: Proto.Game.G2C_ChangeRoleProperty) {
  if (!roleData) return
  // These keep hold of the old `exp` and `level` objects. `take` puts the pushed object in their
  // place instead of writing into them, so the old values can still be read afterwards.
  const { exp, level } = mainData.playerInfo
  const take = (field: keyof typeof roleData) => {
    const value = roleData[field]
    // An empty list counts as not sent, so a push cannot empty a list. A wrapper object holding 0
    // is still an object and counts as given, so a number can fall to 0.
    const isGiven = Array.isArray(value) ? value.length > 0 : !!value
    if (isGiven) Object.assign(mainData.playerInfo, { [field]: value })
    return isGiven
  }

  // With 120 before and 150 in the push, the record holds 150 and the event carries 30.
  if (take('exp')) EventManager.sendEvent(EventType.UpdateExp, { changeValue: roleData.exp!.value - exp.value })
  if (take('nickName')) EventManager.sendEvent(EventType.changeName)
  const hasRisen = (roleData.level?.value ?? 0) > level.value
  // `take` runs only after a rise, so an equal or lower level is neither stored nor announced.
  // From 4 to 5 the event carries 4.
  if (hasRisen && take('level')) EventManager.sendEvent(EventType.UpdateLevel, level.value)
  // When both `curHuman` and `humanLimit` are given, `UpdateHuman` is sent twice, the first time
  // with the old limit.
  for (const [field, event] of AFTER_LEVEL) if (take(field)) EventManager.sendEvent(event)
}

type Changes = readonly Proto.Common.PackItemChange[]

/**
 * Gains from these sources open the reward window; those from other sources open none here.
 */
const SHOWN_AS_REWARD = [ItemsSource.Train, ItemsSource.Truck, ItemsSource.HouseDressStore]

/** Gains and losses of bag and storehouse. */
export function applyItemChange({ itemsChange, changeType }: Proto.Pack.G2C_PackItemChange) {
  if (!itemsChange) return
  // An item without a configuration row, or kept in neither pack, falls out of both lists but
  // still reaches `tellPlayer`.
  const keptIn = (pack: ItemPackType) =>
    itemsChange.filter(({ itemNo }) => mainData.getItemConf(itemNo)?.pack_type === pack)
  const inBag = keptIn(ItemPackType.Bag)
  const inStorehouse = keptIn(ItemPackType.Storehouse)
  // Both models are updated before the first event below, so a listener to the storehouse event
  // can also read the new bag.
  BagData.updateBagData(inBag)
  StorehouseData.updateStorehouseData(inStorehouse)

  if (inStorehouse.length > 0) EventManager.sendEvent(EventType.updateStorehouseData)
  announceBag(inBag, changeType)
  EventManager.sendEvent(EventType.ItemChange)
  tellPlayer(itemsChange, changeType)
}

/**
 * Coins and diamonds get an event for each entry, while all other items are gathered into one.
 * Coins +50 and two other items give one `MoneyChange`, then one `UpdataBagItem` with two entries.
 */
function announceBag(changes: Changes, changeType: number) {
  const changeList = []
  for (const { itemId, itemNo, changeNum } of changes) {
    const currency = { changeValue: changeNum, changeType }
    if (itemNo === DIAMOND_ITEM_ID) EventManager.sendEvent(EventType.DiamondChange, currency)
    else if (itemNo === GOLD_ITEM_ID) EventManager.sendEvent(EventType.MoneyChange, currency)
    else changeList.push({ itemID: itemId, itemNo, num: changeNum })
  }
  // A push of nothing but coins or diamonds sends no empty list.
  if (changeList.length > 0) EventManager.sendEvent(EventType.UpdataBagItem, { changeList })
}

function tellPlayer(changes: Changes, changeType: number) {
  // Only a negative change is a ticket used; receiving tickets shows no such message.
  const hasUsedTicket = changes.some(({ itemNo, changeNum }) => itemNo === AD_TICKET_ITEM_ID && changeNum < 0)
  if (hasUsedTicket) toast(CommonText.Ad.Tickets)

  // The window gets the gains alone, so goods paid in the same push are not shown as rewards.
  const gains = changes.filter(({ changeNum }) => changeNum > 0)
  if (SHOWN_AS_REWARD.includes(changeType) && gains.length > 0) UIManager.openWin(WinType.RewardTips, gains)
}

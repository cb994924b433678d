/** What the player has bought: offers for money, gifts of seven days, and the shop's own goods of today. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { nextCardGift } from '../../../rules/cardGift.ts'
import { Purchases } from '../../../rules/Purchases.ts'
import type { MallRow, RowOf, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { type CardGiftType, type Layer, RechargeId } from './mallDefine.ts'

type WeekInfo = Proto.Recharge.WeekInfo
type MallItem = Proto.Mall.MallItem

const NOT_BOUGHT = -1
const NOT_DRAWN = 0

class MallModel {
  /** As the server says at every entering. */
  purchases = Purchases.off
  /** One of the goods 1 to 3 that was bought a moment ago; 0 for none. */
  refreshId = 0
  private isLoaded = false
  private readonly chargeTimes = new Map<number, number>()
  private readonly weekGifts = new Map<number, WeekInfo>()
  private readonly bought = new Map<number, MallItem>()
  private readonly shelves = new Map<Layer, MallRow[]>()

  init() {
    this.refreshId = 0
    this.isLoaded = false
    this.chargeTimes.clear()
    this.weekGifts.clear()
    this.bought.clear()
  }

  // ---- offers for money ------------------------------------------------------------------------

  /** Returns what has been bought since the last time, though no push told of it. */
  setChargeData({ list, weekList }: Proto.Recharge.G2C_RechargeData): number[] {
    const unheard = this.isLoaded ? list.filter(({ id, count }) => count > this.getChargeTimes(id)) : []
    this.isLoaded = true
    this.chargeTimes.clear()
    this.weekGifts.clear()
    for (const { id, count } of list) this.chargeTimes.set(id, count)
    for (const gift of weekList) this.weekGifts.set(gift.weekId, gift)
    this.updateMallRedPoint()
    return unheard.map(({ id }) => id)
  }

  setChargeSuccess(id: number) {
    this.chargeTimes.set(id, this.getChargeTimes(id) + 1)
  }

  getRechargeCfg(): Tables['Recharge'] | null
  getRechargeCfg(id: number): RowOf<'Recharge'> | null | undefined
  getRechargeCfg(id?: number) {
    return id ? ConfigManager.getConfigByKey('Recharge', id) : ConfigManager.getConfig('Recharge')
  }

  getChargeTimes(id: number) {
    return this.chargeTimes.get(id) ?? 0
  }

  firstGiftEnable() {
    return this.getChargeTimes(RechargeId.FirstGift) === 0
  }

  getCardGiftCfg(): RowOf<'CardGift'>[]
  getCardGiftCfg(id: number): RowOf<'CardGift'> | null | undefined
  getCardGiftCfg(id?: number) {
    if (id !== undefined) return ConfigManager.getConfigByKey('CardGift', id)
    return Object.values(ConfigManager.getConfig('CardGift') ?? {})
  }

  /** Whether a gift of the series is on offer and not yet bought. */
  cardGiftEnable(series: CardGiftType) {
    return this.getCardGiftActiveId(series) !== undefined
  }

  /** The gifts of a series are sold one after the other. */
  getCardGiftActiveId(series: CardGiftType): number | undefined {
    return nextCardGift(this.getCardGiftCfg(), series, id => this.getChargeTimes(id))?.id
  }

  // ---- gifts of seven days ---------------------------------------------------------------------

  getSpecialgiftbagConf(id: number) {
    return ConfigManager.getConfigByKey('Specialgiftbag', id)
  }

  getWeekGift(id: number) {
    return this.weekGifts.get(id)
  }

  setWeekGiftMap(id: number, info: WeekInfo) {
    this.weekGifts.set(id, info)
  }

  getWeekGiftIsBuy(id: number) {
    return (this.getWeekGift(id)?.day ?? NOT_BOUGHT) !== NOT_BOUGHT
  }

  // ---- the shop's own goods --------------------------------------------------------------------

  getMallConf(): Tables['Mall'] | null
  getMallConf(id: number): MallRow | null | undefined
  getMallConf(id?: number) {
    return id === undefined ? ConfigManager.getConfig('Mall') : ConfigManager.getConfigByKey('Mall', id)
  }

  setMallItemMap() {
    this.shelves.clear()
    for (const good of Object.values(this.getMallConf() ?? {})) {
      const shelf = Math.floor(good.location / 100)
      this.shelves.set(shelf, [...this.getMallItemMap(shelf), good])
    }
  }

  getMallItemMap(shelf: Layer) {
    return this.shelves.get(shelf) ?? []
  }

  /** The whole list of today: what is not in it was not bought. */
  setBuyedMap(list: readonly MallItem[]) {
    this.bought.clear()
    for (const good of list) this.bought.set(good.id, good)
  }

  getBuyedmap(id: number) {
    return this.bought.get(id)
  }

  updateBuyedMap(id: number, num: number) {
    this.bought.set(id, { id, num: (this.getBuyedmap(id)?.num ?? 0) + num })
  }

  isFreeItem(id: number) {
    return this.freeGoods.includes(id)
  }

  haveFreeItemCanBuy() {
    return this.freeGoods.some(id => !this.getBuyedmap(id))
  }

  updateFreeItemRedPoint() {
    for (const id of this.freeGoods) RedPointManager.update(RedPointType.Mall, !this.getBuyedmap(id), id)
  }

  /** After the goods' own points: the channel counts as one switch. */
  updateMallRedPoint() {
    const canDraw = [...this.weekGifts.values()].some(gift => gift.state === NOT_DRAWN)
    RedPointManager.update(RedPointType.Mall, canDraw || this.haveFreeItemCanBuy())
  }

  private get freeGoods() {
    return setting('freeGoods')
  }
}

export const mallData = new MallModel()

/** The player's storehouse: the goods that buildings produce, and the room for them. Only `applyPushes` writes it. */
import { storehouseShares } from '../../../rules/card.ts'
import { storehouseCapacity } from '../../../rules/items.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_STOREHOUSE } from '../../map/build/buildDefine.ts'
import { ItemContainer, type Stack } from '../bag/ItemContainer.ts'
import { CardData } from '../card/CardData.ts'
import { cardTables } from '../card/cardTables.ts'
import { playerInfo } from '../main/playerInfo.ts'
import { RechargeId } from '../mall/mallDefine.ts'
import { MonthlyCardData } from '../monthlyCard/MonthlyCardData.ts'
import { TabType } from './StorehouseDefine.ts'

/** The room that the large monthly card and the skills of cards add. The server counts it into `bank`. */
export interface SpecialCapcity {
  cardCapcity: { cardId: number; capcity: number }[]
  LargeCp?: number
  littleCp?: number
  total: number
}

class Storehouse extends ItemContainer {
  intStorehouseData(stacks: readonly Stack[]) {
    this.init()
    this.update(stacks)
  }

  updateStorehouseData(entries: readonly Stack[]) {
    this.update(entries)
  }

  getCapcity() {
    const { bank, tmpBank } = playerInfo
    return storehouseCapacity(ConfigManager.getConfig('Global')!, { bank: bank.value, tmpBank: tmpBank.value })
  }

  getBaseCapcity() {
    return this.getCapcity() - this.getSpecialCapcityData().total
  }

  getSpecialCapcityData(): SpecialCapcity {
    const cardCapcity = storehouseShares(cardTables(), CardData.getCardList())
    const total = cardCapcity.reduce((sum, share) => sum + share.capcity, 0)
    const daysLeft = MonthlyCardData.getMCardInfo(RechargeId.LargeMonth)?.mcardDay ?? 0
    if (daysLeft <= 0) return { cardCapcity, total }
    const LargeCp = this.getMcardIncreaseCapcity(RechargeId.LargeMonth)
    return { cardCapcity, LargeCp, total: total + LargeCp }
  }

  /** What an advertisement adds, and for how long. */
  getTempExtension() {
    const [seconds, cells] = setting('storehouseAdExtension')
    return { seconds, cells }
  }

  /** The cells of the temporary extension, while it lasts. */
  getTempCells() {
    const isExtended = playerInfo.tmpBankTime.value > TimeManager.serverTime
    return isExtended ? (this.getTempExtension()?.cells ?? 0) : 0
  }

  /** All that can be stored just now. */
  getCurCapcity() {
    return this.getCapcity() + this.getTempCells()
  }

  /** Without any extension. */
  getIsFull() {
    return this.getTotalCount() >= playerInfo.bank.value
  }

  /** The cells of the storehouse's window. */
  getItemsByTab(tab: TabType, padded = false) {
    return this.asCells(tab === TabType.All ? [...this.byId.values()] : [], padded)
  }

  /** The storehouse's own list. */
  getItemsByType(type: number, sorted = false): readonly Stack[] {
    const stacks = this.byType.get(type)
    if (!stacks) {
      Log.log(`this kind of item is not exit, item type is ${type}`)
      return []
    }
    return sorted ? stacks.sort(this.sort) : stacks
  }

  getMonthCardWarehouseCfg(rechargeId: number) {
    return ConfigManager.getConfigByKey('MonthCardWarehouse', rechargeId)
  }

  getMcardIncreaseCapcity(rechargeId: number) {
    return this.getMonthCardWarehouseCfg(rechargeId)?.warehouse ?? 0
  }

  getCurStoreHouseBuildData() {
    return buildData.getBuildDataByCfgBuilding(BUILD_NO_STOREHOUSE)
  }
}

const NEARLY_FULL = 0.9

/** For all that warn of a full storehouse. */
export function roomLeft(used: number, capacity: number) {
  if (used >= capacity) return 'none'
  return used / capacity > NEARLY_FULL ? 'little' : 'plenty'
}

export const StorehouseData = new Storehouse()

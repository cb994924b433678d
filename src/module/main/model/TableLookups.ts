/** The part of `mainData` that only reads the tables. A missing row gives nothing; rows must not be changed. */
import { ProtoIdMap } from '../../../../proto/generated/ProtoDefine.ts'
import { speedUpPrice } from '../../../../rules/speedUp.ts'
import type { RowOf, Tables } from '../../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import {
  type AdType,
  HEAD_ICON_PATH,
  ITEM_ICON_PATH,
  QQ_EXCHANGE_GLOBAL_CODE,
  SMALL_ITEM_ICON_PATH,
} from '../mainDefine.ts'

/**
 * A keyed read can come back as null or as undefined, so readers use `?.` and `??` and do not
 * compare with just one of them.
 */
type Found<Name extends keyof Tables> = RowOf<Name> | null | undefined

const SPEED_UP_EFFECT = 1

export class TableLookups {
  getItemConf(itemNo: number) {
    return ConfigManager.getConfigByKey('Item', itemNo)
  }

  getItemIcon(itemNo: number) {
    return pathOf(ITEM_ICON_PATH, this.getItemConf(itemNo)?.icon)
  }

  getItemSmallIcon(itemNo: number) {
    return pathOf(SMALL_ITEM_ICON_PATH, this.getItemConf(itemNo)?.icon)
  }

  /** In seconds; 0 for an item that speeds nothing up. */
  getItemSpeedUpTime(itemNo: number) {
    // If several effects have this type, the last one counts: 60 followed by 300 gives 300. A
    // missing row and an item without such an effect both end at 0.
    return this.getItemConf(itemNo)?.effect.findLast(({ type }) => type === SPEED_UP_EFFECT)?.param1 ?? 0
  }

  getGlobalConf(id: number) {
    return ConfigManager.getConfigByKey('Global', id)
  }

  /**
   * Without an id this gives a list, empty if there is no table, so callers can loop over it
   * directly. Rows with whole-number keys come in ascending order of key.
   */
  getFuncConf(id?: null): RowOf<'FuncUnlock'>[]
  getFuncConf(id: number): Found<'FuncUnlock'>
  getFuncConf(id?: number | null) {
    // Only null and undefined ask for the list. An id of 0 is looked up like any other.
    if (id === undefined || id === null) return Object.values(ConfigManager.getConfig('FuncUnlock') ?? {})
    return ConfigManager.getConfigByKey('FuncUnlock', id)
  }

  getLvConf(level: number) {
    return ConfigManager.getConfigByKey('Level', level)
  }

  getAllLvConf() {
    return ConfigManager.getConfig('Level')
  }

  /**
   * Unlike `getFuncConf`, the call without an id hands out the table itself, keyed by id, and null
   * is possible.
   */
  getHeadConf(): Tables['HeadIcon'] | null
  getHeadConf(id: number): Found<'HeadIcon'>
  getHeadConf(id?: number) {
    return id === undefined || id === null
      ? ConfigManager.getConfig('HeadIcon')
      : ConfigManager.getConfigByKey('HeadIcon', id)
  }

  getHeadIcon(id: number) {
    return pathOf(HEAD_ICON_PATH, this.getHeadConf(id)?.Unlock_icon)
  }

  getAdsCfg(type?: 0): Tables['Ads'] | null
  getAdsCfg(type: AdType): Found<'Ads'>
  getAdsCfg(type?: AdType | 0) {
    // Here 0 means the same as no type and gives the whole table.
    return type ? ConfigManager.getConfigByKey('Ads', type) : ConfigManager.getConfig('Ads')
  }

  getDoubleCfg(id: number) {
    return ConfigManager.getConfigByKey('DoubleCost', id)
  }

  getBuffCfg(id: number) {
    return ConfigManager.getConfigByKey('Buff', id)
  }

  getStringCfg(id: number) {
    // The table writes a line break as a backslash and an n, which become a real break here. A
    // missing row gives an empty text, so callers need no check.
    return ConfigManager.getConfigByKey('String', id)?.text.replaceAll('\\n', '\n') ?? ''
  }

  getRedeemCodeCfg(id: number) {
    return ConfigManager.getConfigByKey('RedeemCode', id)
  }

  /** The gift code of the community group. */
  getQQExchangeCode() {
    // The code is found in two steps: the first number in the global row's `param2` is the id of a
    // row in `RedeemCode`.
    const id = this.getGlobalConf(QQ_EXCHANGE_GLOBAL_CODE)?.param2[0]
    return id === undefined ? undefined : this.getRedeemCodeCfg(id)?.code
  }

  getErrorCfg(key: number) {
    return ConfigManager.getConfigByKey('ErrorCode', key)
  }

  /** Takes a reply's own code with its request's id, or else the whole key, as `ServerError` carries it. */
  getErrorMsg(code: number, requestId?: keyof typeof ProtoIdMap) {
    // A request with id 12 and a reply code of 7 make the key 1207. Reply codes have to stay below
    // 100, or they would run into the keys of the next request id.
    const key = requestId ? 100 * ProtoIdMap[requestId] + code : code
    return this.getErrorCfg(key)?.text ?? `errorCode: ${key}`
  }

  /** The diamonds that finish a job with so many seconds left. */
  getConsumeDiamond(seconds: number) {
    return speedUpPrice(ConfigManager.getConfig('Accelerate') ?? {}, seconds)
  }
}

/**
 * Without the check, a missing row would give a path that ends in "undefined".
 */
const pathOf = (folder: string, name?: string) => (name === undefined ? undefined : folder + name)

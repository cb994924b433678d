/** Reads from the tables what the player's levels open. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { LevelTipsItemType, type UnlockEntry } from './LevelTipsDefine.ts'

/**
 * Turns table rows into one common kind of entry through three helpers, one each for functions,
 * buildings and products, and joins them level by level. What has been reached is listed downwards
 * from the player's level, while the preview climbs from the next level and stops at the first
 * that opens something. Nothing is kept between calls.
 */
export const LevelTipsData = {
  /** Of every level above `previous` up to the player's, the highest first. */
  getCurLevelUnlockData(previous?: number) {
    const entries: UnlockEntry[] = []
    // Previous 3 starts the range at 4. An unknown previous becomes Infinity, so the loop never
    // runs and the list is empty.
    const lowest = Math.max(1, (previous ?? Infinity) + 1)
    for (let level = mainData.playerInfo.level.value; level >= lowest; level--) {
      // Decoration is dropped only here; the preview below still counts it.
      const functions = functionsAt(level).filter(({ id }) => id !== FuncEnum.Decoration)
      entries.push(...functions, ...buildingsAt(level), ...productsAt(level))
    }
    return entries
  },

  /** The next level that opens anything. */
  getNextUnlock() {
    // Without a level table this is the maximum of nothing, -Infinity, so the loop is skipped and
    // the result is undefined.
    const top = Math.max(...Object.keys(mainData.getAllLvConf() ?? {}).map(Number))
    for (let level = mainData.playerInfo.level.value + 1; level <= top; level++) {
      // Products stand before buildings here, the other way round than in the list above.
      const entries = [...functionsAt(level), ...productsAt(level), ...buildingsAt(level)]
      if (entries.length > 0) return { level, entries }
    }
  },

  /** The steps of the main house that need a player level above `level`, the nearest first. */
  getHouseStepsAbove(level: number) {
    // The player level needed stands on the row that the step starts from, while the house
    // returned is the row it leads to.
    return Object.values(ConfigManager.getConfig('Building') ?? {})
      .filter(row => row.building === BUILD_NO_MAINHOUSE && row.next_level > 0 && row.level_limit > level)
      .flatMap(row => {
        const house = buildData.getBuildingConf(row.next_level)
        // A next row that can't be found drops the step, as `flatMap` adds nothing for an empty
        // array.
        return house ? { playerLevel: row.level_limit, house } : []
      })
      .sort((a, b) => a.house.level - b.house.level)
  },
}

function functionsAt(level: number): UnlockEntry[] {
  const rows = mainData.getFuncConf().filter(row => row.lv_limit === level)
  return rows.map(({ id, name, icon, describe }) => ({
    type: LevelTipsItemType.Function,
    id,
    name,
    icon,
    desc: describe,
  }))
}

function buildingsAt(level: number): UnlockEntry[] {
  // Ids without a row fall out one by one, and a level without a row opens no buildings.
  const rows = mainData.getLvConf(level)?.building.flatMap(id => buildData.getBuildingConf(id) ?? []) ?? []
  const type = LevelTipsItemType.Building
  return rows.map(({ id, name, icon, desc, building }) => ({ type, id, name, icon, desc, building }))
}

function productsAt(level: number): UnlockEntry[] {
  const rows = mainData.getLvConf(level)?.product.flatMap(id => ConfigManager.getConfigByKey('Product', id) ?? []) ?? []
  // Only the first product lends its tips as the description; with no product or no item row it is
  // empty.
  return rows.map(({ id, name, icon, products: [first] }) => {
    const desc = (first && mainData.getItemConf(first.id)?.tips) ?? ''
    return { type: LevelTipsItemType.Matirial, id, name, icon, desc }
  })
}

/** The share of building and production time, in 1/10000, that the player saves as a newcomer. */

import { newcomerCut } from '../../../../rules/building.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { buildData } from '../../../map/build/buildData.ts'

export function ownNewcomerCut() {
  const tables = { MainHouse: ConfigManager.getConfig('MainHouse') ?? {}, Buff: ConfigManager.getConfig('Buff') ?? {} }
  return newcomerCut(tables, buildData.getBuildMainHouseData()?.buildNo ?? 0)
}

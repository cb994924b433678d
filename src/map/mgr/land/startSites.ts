/** The tiles on which a new player finds buildings. The map's asset has them blocked, whether these still stand or not. */

import { footprint, tilesOf } from '../../../../rules/building.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'

export function startSites() {
  return Object.values(ConfigManager.getConfig('InitBuilding') ?? {}).flatMap(start => {
    const row = ConfigManager.getConfigByKey('Building', start.building)
    const kind = row && ConfigManager.getConfigByKey('BuildingDesc', row.building)
    return kind ? tilesOf(footprint(kind, start)).map(([x, y]) => ({ x, y })) : []
  })
}

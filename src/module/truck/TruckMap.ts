/** One page of the delivery map. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_TruckMap } from '../../ui/Truck/UI_TruckMap.ts'
import type { UI_TruckUnlock } from '../../ui/Truck/UI_TruckUnlock.ts'
import { MAX_MAP_ITEM } from './TruckDefine.ts'
import { getTruckMapCfg } from './truckTables.ts'

export class TruckMap extends BaseComp(UI_TruckMap) {
  /** Pages count from 0. `tip` explains the destination that is pressed. */
  setPage(page: number, tip: UI_TruckUnlock) {
    this.m_ctrlMap.selectedIndex = page % 2
    // The land goes on under notch and home bar.
    this.m_above.visible = !((page + 1) * MAX_MAP_ITEM + 1 in (getTruckMapCfg() ?? {}))
    this.m_below.visible = page === 0
    for (const [i, place] of [this.m_map0, this.m_map1, this.m_map2, this.m_map3, this.m_map4].entries()) {
      const id = page * MAX_MAP_ITEM + i + 1
      place.visible = Boolean(getTruckMapCfg(id))
      if (place.visible) place.setMapId(id, tip)
    }
  }
}

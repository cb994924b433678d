/** One page of the delivery map. */
import { BaseComp } from '../../core/BaseComp.ts'
import { Screen } from '../../engine/index.ts'
import { UI_TruckMap } from '../../ui/Truck/UI_TruckMap.ts'
import type { UI_TruckUnlock } from '../../ui/Truck/UI_TruckUnlock.ts'
import { TruckData } from './TruckData.ts'
import { MAX_MAP_ITEM, TRUCK_LAND } from './TruckDefine.ts'
import { getTruckMapCfg } from './truckTables.ts'

export class TruckMap extends BaseComp(UI_TruckMap) {
  /** Pages count from 0. `tip` explains the destination that is pressed. */
  setPage(page: number, tip: UI_TruckUnlock) {
    this.m_ctrlMap.selectedIndex = page % 2
    this.showLand(page)
    const places = [this.m_map0, this.m_map1, this.m_map2, this.m_map3, this.m_map4]
    for (const [i, place] of places.entries()) {
      const id = page * MAX_MAP_ITEM + i + 1
      place.visible = Boolean(getTruckMapCfg(id))
      if (place.visible) place.setMapId(id, tip)
    }
  }

  private showLand(page: number) {
    const land = (part: string, number = page) => `${TRUCK_LAND}${part}_${number}`
    const last = Math.ceil(Object.keys(getTruckMapCfg() ?? {}).length / MAX_MAP_ITEM) - 1
    const isWide = Screen.width > this.width
    const end = (name: string) => `${TRUCK_LAND}${name}${isWide ? '_wide' : ''}`
    this.m_land.url = land('land')
    // The neighbours are fetched before somebody scrolls there. At its ends the land goes on under notch and home bar.
    this.m_above.url = page < last ? land('land', page + 1) : end('beyond')
    this.m_below.url = page > 0 ? land('land', page - 1) : end('home')
    this.m_above.visible = page === last
    this.m_below.visible = page === 0
    this.m_left.url = isWide ? land('left') : ''
    this.m_right.url = isWide ? land('right') : ''

    const reached = TruckData.getMapDataKeys().length - page * MAX_MAP_ITEM
    this.m_ctrlReached.selectedPage = reached < 0 ? 'beyond' : REACHED[Math.min(reached, MAX_MAP_ITEM)]
  }
}

/** Places of a page that trucks go to. */
const REACHED = ['none', 'one', 'two', 'three', 'four', 'all'] as const

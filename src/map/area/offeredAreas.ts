/** The ids of the areas that can be reclaimed now, in the order in which they are offered. */
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'

const sortOf = (areaId: number) => areaData.getInitAreaConf(areaId)?.sort ?? 0

export const offeredAreas = () =>
  areaData
    .getLockAreaIdList()
    .filter(areaId => areaCtrl.getAreaObjectByID(areaId)?.canUnlock())
    .sort((a, b) => sortOf(a) - sortOf(b) || a - b)

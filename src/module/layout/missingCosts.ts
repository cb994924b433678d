/** The entries of a row's price that the player cannot pay. `plan` is the item's row if it is a building plan. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { mainData } from '../main/mainData.ts'

const PLAN = { type: 2, subtype: 11 }

export function missingCosts(buildNo: number) {
  const cost = buildmakeData.getCostOf(buildNo)?.cost ?? []
  return cost
    .filter(({ id, num }) => mainData.getMyItemCount(id) < num)
    .map(({ id, num }) => {
      const item = ConfigManager.getConfigByKey('Item', id)
      return { id, num, plan: item?.type === PLAN.type && item.subtype === PLAN.subtype ? item : undefined }
    })
}

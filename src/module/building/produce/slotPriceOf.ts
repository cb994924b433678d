/** What a building's next place in the queue costs; nothing when it has them all. */

import { nextSlotCost } from '../../../../rules/production.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'

export function slotPriceOf(buildId: number) {
  const row = rowOfBuilding(buildId)
  return row ? nextSlotCost(row, buildData.getBuildData(buildId)?.queueLimit ?? 0) : undefined
}

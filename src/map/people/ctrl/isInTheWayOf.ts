/** A test for who stands on a building's tiles, or one tile behind them. */
import { footprint } from '../../../../rules/building.ts'
import { buildData } from '../../build/buildData.ts'

export function isInTheWayOf(buildId: number): (mover: { tileX: number; tileY: number }) => boolean {
  // By the record: the object of a building that has been moved is still at its old place.
  const build = buildData.getBuildData(buildId)
  const kindId = build && buildData.getBuildingConf(build.buildNo)?.building
  const kind = kindId && buildData.getBuildingDescConf(kindId)
  if (!kind) return () => false
  const { minX, minY, maxX, maxY } = footprint(kind, build)
  return ({ tileX, tileY }) => minX - 1 <= tileX && tileX <= maxX && minY - 1 <= tileY && tileY <= maxY
}

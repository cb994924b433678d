/** The row of `Building` that one of the player's buildings stands on. */
import { buildData } from '../build/buildData.ts'

export function rowOfBuilding(buildId: number) {
  const build = buildData.getBuildData(buildId)
  return build && buildData.getBuildingConf(build.buildNo)
}

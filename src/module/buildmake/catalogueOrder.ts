/** The kinds of a tab as the catalogue lists them: those that can be built, the locked, the complete, the rest. */
import { buildData } from '../../map/build/buildData.ts'
import { buildmakeData } from './buildmakeData.ts'

export function catalogueOrder(tab: number) {
  return buildmakeData
    .getBuildmakeTypeByIndex(tab)
    .flatMap(type => buildData.getBuildIDsByType(type))
    .map(kind => ({ kind, group: groupOf(kind), priority: buildData.getBuildingDescConf(kind)?.priority ?? 0 }))
    .sort((a, b) => a.group - b.group || a.priority - b.priority || a.kind - b.kind)
    .map(({ kind }) => kind)
}

function groupOf(kind: number) {
  if (!buildmakeData.getFirstRow(kind)?.build_limit?.length) return 3
  if (buildmakeData.isInLock(kind)) return 1
  return buildmakeData.getBuildingMax(kind) > buildmakeData.haveBuildNum(kind) ? 0 : 2
}

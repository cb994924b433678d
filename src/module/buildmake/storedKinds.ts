/** The ids of the stored buildings by kind, in the store's order, for one of its three shelves. */
import { buildData } from '../../map/build/buildData.ts'
import { BuildType } from '../../map/build/buildDefine.ts'
import { buildmakeData } from './buildmakeData.ts'

export type Shelf = 'decorations' | 'wonders' | 'others'

const SHELVES: Record<number, Shelf | undefined> = {
  [BuildType.Decorative]: 'decorations',
  [BuildType.Wonder]: 'wonders',
}

export function storedKinds(shelf: Shelf) {
  const kinds = new Map<number, number[]>()
  for (const id of buildmakeData.getBuildStoreIDs()) {
    const kind = buildData.getBuildingDescConf(buildmakeData.getStoredRow(id)?.building ?? -1)
    if (kind && (SHELVES[kind.type] ?? 'others') === shelf) kinds.set(kind.id, [...(kinds.get(kind.id) ?? []), id])
  }
  return kinds
}

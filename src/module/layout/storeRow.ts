/** The cells of the layout editor's store: a heading for each kind, and after the opened one its buildings. */
import { type Shelf, storedKinds } from '../buildmake/storedKinds.ts'

export interface StoreCell {
  /** The kind. */
  buildingNo: number
  buildIDs: number[]
  isRoot: boolean
}

export function storeRow(shelf: Shelf, opened: number): StoreCell[] {
  const kinds = [...storedKinds(shelf)].sort(([a], [b]) => a - b)
  return kinds.flatMap(([buildingNo, ids]) => {
    // Decorations of a kind are all alike; other buildings differ in level and slots.
    const groups = shelf === 'decorations' ? [ids] : ids.map(id => [id])
    const details = buildingNo === opened ? groups.map(buildIDs => ({ buildingNo, buildIDs, isRoot: false })) : []
    return [{ buildingNo, buildIDs: ids, isRoot: true }, ...details]
  })
}

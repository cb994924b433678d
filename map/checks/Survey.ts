/** The finished map as the checks see it. Each check takes it and yields its breaches, a sentence each. */
import type { InitAreaRow } from '../../tables/generated/Tables.ts'
import { indexOf, inMap } from '../geometry.ts'
import type { MapLayout } from '../layOutMap.ts'

export interface Survey extends MapLayout {
  areaRows: Record<string, InitAreaRow>
  /** The names of the pictures that are drawn for the map. */
  pictures: string[]
}

export type Breaches = Generator<string, void>

export const valueAt = (layer: number[], [x, y]: readonly number[]) => (inMap(x, y) ? layer[indexOf(x, y)] : 0)
export const show = (numbers: readonly number[]) => `(${numbers.join(', ')})`

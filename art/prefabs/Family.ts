/** Prefabs that are shown together, and the one atlas that they share. */
import type { NodeData } from '../../src/engine/formats/PrefabData.ts'
import type { SkeletonData } from '../../src/engine/formats/SkeletonData.ts'
import type { Picture } from '../baking/Picture.ts'

export interface Family {
  atlas: string
  pictures(): Record<string, Picture>
  /** The pictures that the game also loads by themselves. */
  loadable?: string[]
  /** Their roots, by path. */
  prefabs: Record<string, () => NodeData>
  skeletons?: Record<string, () => Omit<SkeletonData, 'atlases'>>
}

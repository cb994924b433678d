/** A skeleton with its pictures, ready to be shown by any number of `Skeleton` components. */
import { Asset } from '../assets/Asset.ts'
import { Assets } from '../assets/Assets.ts'
import { AtlasAsset } from '../assets/AtlasAsset.ts'
import type { SkeletonData } from '../formats/SkeletonData.ts'
import type { Rect } from '../geometry.ts'
import { Rig } from './Rig.ts'

export class SkeletonAsset extends Asset {
  readonly rig: Rig
  /** What it usually covers, counted from its node's position with y up. */
  readonly bounds: Rect

  static async load(path: string) {
    Assets.entry(path, 'skeleton')
    const data = await Assets.fetchJson<SkeletonData>(`${path}.json`)
    return new SkeletonAsset(path, data, await Assets.loadAll(data.atlases, AtlasAsset))
  }

  constructor(path: string, data: SkeletonData, atlases: AtlasAsset[]) {
    // Before `super`: data that cannot be compiled must leave no references behind.
    const rig = new Rig(data, name => atlases.find(atlas => atlas.frames.has(name))?.frames.get(name))
    super(path, atlases)
    const [x, top, width, height] = data.bounds
    this.rig = rig
    this.bounds = { x, y: 0 - (top + height), width, height }
  }
}

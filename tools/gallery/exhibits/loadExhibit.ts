/** Puts an asset of any visible kind on a node. */
import {
  Assets,
  AtlasAsset,
  Node,
  PictureAsset,
  PictureSequence,
  Skeleton,
  SkeletonAsset,
  Sprite,
} from '../../../src/engine/index.ts'
import type { Exhibit } from './Exhibit.ts'
import { prefabExhibit } from './prefabExhibit.ts'

const LOADERS = {
  async picture(path: string): Promise<Exhibit> {
    const node = new Node()
    node.addComponent(Sprite).picture = await Assets.load(path, PictureAsset)
    return { node }
  },

  async atlas(path: string): Promise<Exhibit> {
    const node = new Node()
    const sequence = node.addComponent(PictureSequence)
    sequence.atlas = await Assets.load(path, AtlasAsset)
    return { node, animations: [{ name: 'frames', seconds: sequence.duration, play: () => sequence.seek(0) }] }
  },

  async skeleton(path: string): Promise<Exhibit> {
    const node = new Node()
    const skeleton = node.addComponent(Skeleton)
    skeleton.asset = await Assets.load(path, SkeletonAsset)
    const animations = skeleton.animations.map(name => ({
      name,
      seconds: skeleton.duration(name),
      play: (loop: boolean) => skeleton.play(name, { loop }),
    }))
    return { node, animations }
  },

  prefab: prefabExhibit,
}

export const isExhibit = (path: string) => Assets.catalog[path]?.kind in LOADERS

export const loadExhibit = (path: string) => LOADERS[Assets.catalog[path].kind as keyof typeof LOADERS](path)

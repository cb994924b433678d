/** The jobs of pictures and skeletons that share one atlas: the atlas holds whatever they show. */
import type { SkeletonData } from '../../src/engine/formats/SkeletonData.ts'
import { dataJob } from '../baking/dataJob.ts'
import type { Job } from '../baking/Job.ts'
import type { Rigged } from '../skeletons/Rigged.ts'
import { packSprites } from './packSprites.ts'
import type { Sprite, Sprites } from './Sprite.ts'

/** One asset, by the path under which the game loads it. */
export type OnSheet = { atlas: string; path: string } & ({ picture: () => Sprite } | { skeleton: () => Rigged })

export function sheetJobs(assets: OnSheet[]): Job[] {
  const atlases = new Map<string, OnSheet[]>()
  for (const asset of assets) atlases.set(asset.atlas, [...(atlases.get(asset.atlas) ?? []), asset])
  const skeletonJobs = assets
    .filter(asset => 'skeleton' in asset)
    .map(({ atlas, path, skeleton }) =>
      dataJob(path, 'skeleton', (): SkeletonData => ({ atlases: [atlas], ...skeleton().data })),
    )
  return [...Array.from(atlases, ([atlas, shown]) => sheetJob(atlas, shown)), ...skeletonJobs]
}

function sheetJob(atlas: string, assets: OnSheet[]): Job {
  const pictures = assets.filter(asset => 'picture' in asset)
  return {
    assets: {
      [atlas]: { kind: 'atlas' },
      ...Object.fromEntries(pictures.map(({ path }) => [path, { kind: 'picture', atlas }])),
    },
    draw() {
      const sprites: Sprites = Object.assign({}, ...assets.map(spritesOf))
      return { fingerprint: JSON.stringify(sprites), bake: () => packSprites(atlas, sprites) }
    },
  }
}

const spritesOf = (asset: OnSheet) =>
  'picture' in asset ? { [asset.path]: asset.picture() } : asset.skeleton().sprites

/** Prefabs, with their atlases and skeletons. */
import type { PrefabData } from '../../src/engine/formats/PrefabData.ts'
import type { SkeletonData } from '../../src/engine/formats/SkeletonData.ts'
import { atlasJob } from '../baking/atlasJob.ts'
import { dataJob } from '../baking/dataJob.ts'
import type { Job } from '../baking/Job.ts'
import { FAMILIES } from '../prefabs/index.ts'

export const jobs: Job[] = FAMILIES.flatMap(({ atlas, pictures, loadable, prefabs, skeletons = {} }) => [
  atlasJob(atlas, pictures, loadable),
  ...Object.entries(prefabs).map(([path, root]) =>
    dataJob(path, 'prefab', (): PrefabData => ({ atlases: [atlas], root: root() })),
  ),
  ...Object.entries(skeletons).map(([path, skeleton]) =>
    dataJob(path, 'skeleton', (): SkeletonData => ({ atlases: [atlas], ...skeleton() })),
  ),
])

/** Effects: their skeletons and atlases, the guide's finger, and the two masks. */
import { atlasJob } from '../baking/atlasJob.ts'
import { dataJob } from '../baking/dataJob.ts'
import type { Job } from '../baking/Job.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { EFFECTS } from '../effects/EFFECTS.ts'
import { fingerFrames } from '../effects/guide.ts'
import { framesOf } from '../effects/making/framesOf.ts'
import { skeletonOf } from '../effects/making/skeletonOf.ts'
import { guideMask, mapMask } from '../effects/masks.ts'

export const jobs: Job[] = [
  ...Object.entries(EFFECTS).flatMap(([atlas, family]) => [
    atlasJob(atlas, () => framesOf(Object.values(family).map(effect => effect()))),
    ...Object.entries(family).map(([path, effect]) => dataJob(path, 'skeleton', () => skeletonOf(effect(), atlas))),
  ]),
  atlasJob('anim/finger', fingerFrames),
  pictureJob('texture/else/mapmask', 0.4, mapMask),
  pictureJob('texture/else/guidemask', 1, guideMask),
]

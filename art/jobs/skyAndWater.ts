/** What drifts and flies over the village, and what floats on its river. */
import { animalFigure } from '../animals/animalFigure.ts'
import { wildGeese } from '../animals/sky.ts'
import type { Job } from '../baking/Job.ts'
import { boat, ripples } from '../buildings/scenery.ts'
import { CLOUDS } from '../nature/clouds.ts'
import { figureSkeleton } from '../skeletons/figureSkeleton.ts'
import { partsSkeleton } from '../skeletons/partsSkeleton.ts'
import type { Rigged } from '../skeletons/Rigged.ts'
import { sheetJobs } from '../sprites/sheetJobs.ts'

const skeletons: Record<string, () => Rigged> = {
  'sky/yun1': () => partsSkeleton({ animation: CLOUDS.yun1() }, { scale: 1 }),
  'sky/yun2': () => partsSkeleton({ animation: CLOUDS.yun2() }, { scale: 1 }),
  'sky/dayan': () =>
    figureSkeleton(animalFigure(wildGeese), { animations: { animation: ['fly', 'front'] }, enlarge: 0.5, scale: 1.2 }),
  // The tables show boats at 0.5: then one is long enough for two people.
  'water/boat': () => partsSkeleton({ animation: boat() }, { enlarge: 2.4, scale: 1.8 }),
  'water/shuiwen1': () => partsSkeleton({ animation: ripples() }),
}

export const jobs: Job[] = sheetJobs(
  Object.entries(skeletons).map(([name, skeleton]) => ({
    atlas: 'atlas/sky-and-water',
    path: `spine/decorate/${name}/spine`,
    skeleton,
  })),
)

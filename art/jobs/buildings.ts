/** Buildings at every level, at rest and at work, their base plates and scaffolds. */
import { tables } from '../../tables/tables.ts'
import type { Job } from '../baking/Job.ts'
import { plate } from '../buildings/plates.ts'
import { scaffoldAround } from '../buildings/sites.ts'
import { HX, HY } from '../kit/iso.ts'
import { ON_MAP } from '../sprites/Sprite.ts'
import { type OnSheet, sheetJobs } from '../sprites/sheetJobs.ts'
import { listModels } from '../village/listModels.ts'
import { modelAssets } from '../village/modelAssets.ts'
import { productionAssets } from '../village/productionAssets.ts'
import { windowTreeSkeleton } from '../village/windowTreeSkeleton.ts'

const models = listModels()

const footprints = new Map(Object.values(tables.BuildingDesc).map(({ width: w, length: l }) => [`${w}_${l}`, { w, l }]))
/** Each is exactly as large as its footprint. */
const plates = Array.from(
  footprints,
  ([name, { w, l }]): OnSheet => ({
    atlas: 'atlas/build/plates',
    path: `texture/build/base/${name}`,
    picture: () => ({ svg: plate(w, l), field: [-w * HX, -(w + l) * HY, (w + l) * HX, (w + l) * HY], scale: 1 }),
  }),
)

/** By the footprint as it stands, turned or not. Each has its own atlas: few are needed at a time. */
const scaffolds = Array.from(
  new Map(models.map(({ w, l }) => [`${w}_${l}`, { w, l }])),
  ([name, { w, l }]): OnSheet => ({
    atlas: `atlas/build/scaffold_${name}`,
    path: `texture/build/scaffold/${name}`,
    picture: () => ({ svg: scaffoldAround(w, l), scale: ON_MAP }),
  }),
)

export const jobs: Job[] = sheetJobs([
  ...models.flatMap(modelAssets),
  ...productionAssets(models),
  ...plates,
  ...scaffolds,
  { atlas: 'atlas/build/pingguo', path: 'spine/build/pingguo/spine', skeleton: windowTreeSkeleton },
])

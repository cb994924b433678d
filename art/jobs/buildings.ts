/** Buildings at every level, at rest and at work, and their base plates. */
import { tables } from '../../tables/tables.ts'
import type { Job } from '../baking/Job.ts'
import { plate } from '../buildings/plates.ts'
import { HX, HY } from '../kit/iso.ts'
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

export const jobs: Job[] = sheetJobs([
  ...models.flatMap(modelAssets),
  ...productionAssets(models),
  ...plates,
  { atlas: 'atlas/build/pingguo', path: 'spine/build/pingguo/spine', skeleton: windowTreeSkeleton },
])

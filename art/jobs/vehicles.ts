/** Trucks and the train. */
import type { Job } from '../baking/Job.ts'
import { sheetJobs } from '../sprites/sheetJobs.ts'
import { DELIVERY } from '../vehicles/index.ts'
import { trainSkeleton } from '../village/trainSkeleton.ts'
import { truckSkeleton } from '../village/truckSkeleton.ts'

const trucks = Object.keys(DELIVERY).map(look => ({
  atlas: `atlas/truck/${look}`,
  path: `spine/truck/${look}/spine`,
  skeleton: () => truckSkeleton(look),
}))

export const jobs: Job[] = sheetJobs([
  ...trucks,
  { atlas: 'atlas/train', path: 'spine/train/huoce/spine', skeleton: trainSkeleton },
])

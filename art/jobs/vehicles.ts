/** Trucks, the places that they drive to, and the train. */
import type { Job } from '../baking/Job.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { DESTINATION_SIZE, destinations } from '../buildings/destinations.ts'
import { sheetJobs } from '../sprites/sheetJobs.ts'
import { DELIVERY } from '../vehicles/index.ts'
import { trainSkeleton } from '../village/trainSkeleton.ts'
import { truckSkeleton } from '../village/truckSkeleton.ts'

const trucks = Object.keys(DELIVERY).map(look => ({
  atlas: `atlas/truck/${look}`,
  path: `spine/truck/${look}/spine`,
  skeleton: () => truckSkeleton(look),
}))

const [width, height] = DESTINATION_SIZE
const places = destinations.map((draw, i) =>
  pictureJob(`texture/truck/truck_${1001 + i}`, 1.5, () => ({
    svg: draw(),
    field: [-width / 2, -height, width, height],
  })),
)

export const jobs: Job[] = [
  ...sheetJobs([...trucks, { atlas: 'atlas/train', path: 'spine/train/huoce/spine', skeleton: trainSkeleton }]),
  ...places,
]

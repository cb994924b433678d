/** Trucks, the places that they drive to, and the train. */
import type { Job } from '../baking/Job.ts'
import type { Field } from '../baking/Picture.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { DESTINATION_SIZE, destinations } from '../buildings/destinations.ts'
import { areasOf, ENDS, haze, landIn, PAGES } from '../delivery/land.ts'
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

/** Pixels for each design pixel: phones draw up to 1.15, and what lies beside the road is seen on larger screens only. */
const [ON_PAGE, BESIDE] = [1.2, 0.75]
const piece = (name: string, area: Field, scale = ON_PAGE) =>
  pictureJob(`texture/truck/${name}`, scale, () => ({ svg: landIn(area), field: area }))
const road = Array.from({ length: PAGES }, (_, page) => {
  const { land, left, right } = areasOf(page)
  return [piece(`land_${page}`, land), piece(`left_${page}`, left, BESIDE), piece(`right_${page}`, right, BESIDE)]
})

export const jobs: Job[] = [
  ...sheetJobs([...trucks, { atlas: 'atlas/train', path: 'spine/train/huoce/spine', skeleton: trainSkeleton }]),
  ...places,
  ...road.flat(),
  ...Object.entries(ENDS).flatMap(([name, { narrow, wide }]) => [
    piece(name, narrow),
    piece(`${name}_wide`, wide, BESIDE),
  ]),
  pictureJob('texture/truck/haze', 0.25, () => ({ svg: haze, field: [0, 0, 20, 400] })),
]

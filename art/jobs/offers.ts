/** Large pictures of single offers, loaded only when their window opens. */
import type { Job } from '../baking/Job.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { firstGift, HEAP, homeOf, SCENE } from '../screens/giftScenes.ts'

const SCALE = 1.3
/** By the card that the gift brings. */
const VILLAGERS = { 501: 'grandpa', 502: 'grandma', 505: 'lu2' }

export const jobs: Job[] = [
  ...Object.entries(VILLAGERS).map(([card, slug]) =>
    pictureJob(`texture/mall/home_${card}`, SCALE, () => ({
      svg: homeOf(slug),
      field: [0, 0, SCENE.width, SCENE.height],
    })),
  ),
  pictureJob('texture/mall/first_gift', SCALE, () => ({ svg: firstGift(), field: [0, 0, HEAP.width, HEAP.height] })),
]

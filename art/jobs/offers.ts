/** Large pictures of single offers, loaded only when their window opens. */
import type { Job } from '../baking/Job.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { firstGift, homeOf } from '../screens/giftScenes.ts'

const SCALE = 1.3
/** By the card that the gift brings. */
const VILLAGERS = { 501: 'grandpa', 502: 'grandma', 505: 'lu2' }

const picture = (file: string, { svg, size }: ReturnType<typeof homeOf>) =>
  pictureJob(`texture/mall/${file}`, SCALE, () => ({ svg: svg(), field: [0, 0, ...size] }))

export const jobs: Job[] = [
  ...Object.entries(VILLAGERS).map(([card, slug]) => picture(`home_${card}`, homeOf(slug))),
  picture('first_gift', firstGift),
]

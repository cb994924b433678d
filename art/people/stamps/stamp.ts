/** Stamps for the album: people who belong together, in the moment that their story tells. 440 x 340 with the perforated edge. */
import { at, path, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { drawnBridge, grainAndFlour, keptChair, newBasket } from './fields.ts'
import { HEIGHT, WIDTH } from './ground.ts'
import { flowerInTheSauce, flowerInWinter, goodWords, hundredAndOneBowls } from './homes.ts'
import { eighteenBends, sweetFreight, warmHands } from './journeys.ts'

/** In the order of the sets. */
const PICTURES = [
  keptChair,
  newBasket,
  flowerInTheSauce,
  drawnBridge,
  sweetFreight,
  grainAndFlour,
  warmHands,
  hundredAndOneBowls,
  eighteenBends,
  goodWords,
  flowerInWinter,
]
export const STAMPS = PICTURES.length

/** White paper with half circles bitten out of its edge; width and height in steps of 20. */
function paper(width: number, height: number) {
  const edge = [
    'h4a6 6 0 0 0 12 0h4'.repeat(width / 20),
    'v4a6 6 0 0 0 0 12v4'.repeat(height / 20),
    'h-4a6 6 0 0 0 -12 0h-4'.repeat(width / 20),
    'v-4a6 6 0 0 0 0 -12v-4'.repeat(height / 20),
  ]
  const outline = `M0 0${edge.join('')}Z`
  return path(outline, C.shadow, { opacity: 0.25, transform: 'translate(4 6)' }) + path(outline, '#fffdf5')
}

/** Stamp of a set, 1 to 11. */
export function stamp(set: number) {
  const window = `M0 0H${WIDTH}V${HEIGHT}H0Z`
  const frame = path(window, 'none', { stroke: '#d9b783', strokeWidth: 3 })
  return paper(440, 340) + at(20, 20, within(window, PICTURES[set - 1]()) + frame)
}

/** The train, heading to the lower right. Its middle lies on the middle of the tile where it is placed. */
import type { PlacedPart } from '../house/motion.ts'
import { sized } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { chimneySmoke } from '../props/index.ts'
import { partsSkeleton, stillPart } from '../skeletons/partsSkeleton.ts'
import { coat, locoWithoutCoat, TRAIN_COLOURS, tintOf, wagon } from '../vehicles/index.ts'

/** The map shows it at 0.65, and 30 pixels above the ground. */
const SHOWN = { scale: 0.65, above: 30 }
/** In tiles. */
const [ENGINE, WAGON, GAP, WIDTH] = [2.5, 1.75, 0.13, 0.8]
/** From the engine's front corner, in pixels. */
const CHIMNEY = { x: -3, y: -126 }
const LOADS: [colour: string, fruit: string[]][] = [
  [C.wood, ['#8ccf56', '#f5a13b']],
  [C.slate, ['#ee6a4a', C.gold]],
]

/** The animation `train-<n>`, played over the other one, leaves only the coat of that train. */
export function trainSkeleton() {
  const rear = -(ENGINE + LOADS.length * (WAGON + GAP)) / 2
  const standing = (name: string, svg: string, front: number) => {
    const [x, y] = frame(0, 0)(rear + front, WIDTH / 2)
    return stillPart(name, svg, x, y + SHOWN.above)
  }
  const wagons = LOADS.map((load, i) => standing('wagon', wagon('px', ...load), i * (WAGON + GAP) + WAGON))
  const engine = standing('engine', locoWithoutCoat(), -2 * rear)
  const coats = TRAIN_COLOURS.map(() => ({ ...standing('coat', coat(), -2 * rear), scale: 0.7 }))
  const puffs = chimneySmoke(4, 80)
  const smoke: PlacedPart = { ...puffs, svg: sized(1.5, puffs.svg), x: engine.x + CHIMNEY.x, y: engine.y + CHIMNEY.y }
  const rigged = partsSkeleton({ animation: [...wagons, ...coats, engine, smoke] }, { enlarge: 1 / SHOWN.scale })
  const { slots, animations } = rigged.data
  for (const [i, colour] of TRAIN_COLOURS.entries()) {
    const own = slots[wagons.length + i]
    own.tint = tintOf(colour)
    const shown = slots.filter(slot => slot === own || slot.picture !== own.picture)
    animations[`train-${i + 1}`] = { seconds: 0, order: shown.map(({ name }) => name) }
  }
  return rigged
}

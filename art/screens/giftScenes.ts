/** The land behind the gifts that come with a villager, and the heap of the first gift. */
import { good } from '../icons/index.ts'
import { at, blot, clip, ellipse, g, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { WINDOW } from '../people/cards/backdrop.ts'
import { SCENES } from '../people/cards/scenes.ts'
import { portrait } from '../people/portraits.ts'
import { land, nearTree, SEASONS } from './land.ts'

export const SCENE = { width: 634, height: 460 }
const ENLARGED = SCENE.width / WINDOW.width

const frame = ({ width, height }: typeof SCENE) =>
  `M22 0H${width - 22}q22 0 22 22V${height - 22}q0 22 -22 22H22q-22 0 -22 -22V22q0 -22 22 -22Z`
const framed = (size: typeof SCENE, drawing: string) =>
  g(drawing, { clipPath: clip(frame(size)) }) + path(frame(size), 'none', { stroke: C.woodDim, strokeWidth: 4 })

/** Where a legendary villager is at home; the window puts the person in front. */
export function homeOf(slug: string) {
  const { behind, before } = SCENES[slug]
  return framed(SCENE, at(0, SCENE.height - WINDOW.height * ENLARGED, behind() + before(), ENLARGED))
}

export const HEAP = { width: 634, height: 330 }

/** Two neighbours bring what a newcomer needs most. */
export function firstGift() {
  const middle = HEAP.width / 2
  const { spring, summer } = SEASONS
  return framed(
    HEAP,
    g([
      land({ size: [HEAP.width, HEAP.height], season: spring, hill: 0.16, horizon: 0.5 }),
      blot(middle, 170, 240, 180, '#fffbe0', 0.9),
      nearTree(spring, 40, 250, 1) + nearTree(summer, 598, 246, 0.95),
      at(128, 306, portrait('niu'), 1.12) + at(510, 306, portrait('mi'), 1.12),
      ellipse(middle, 298, 146, 16, C.shadow, { opacity: 0.2 }),
      good('moreroom', 240, 146, 96) +
        good('cement', 394, 146, 96) +
        good('nails', 292, 92, 80) +
        good('paint', 354, 92, 84),
      good('greatchest', middle, 222, 158),
      good('coin', 236, 276, 54) + good('coin', 402, 280, 50) + good('coin', 272, 294, 44) + good('coin', 364, 296, 40),
    ]),
  )
}

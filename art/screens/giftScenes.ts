/** The land behind the gifts that come with a villager, and the heap of the first gift. */
import { good } from '../icons/index.ts'
import { at, blot, ellipse } from '../kit/index.ts'
import { C } from '../palette.ts'
import { WINDOW } from '../people/cards/backdrop.ts'
import { SCENES } from '../people/cards/scenes.ts'
import { portrait } from '../people/portraits.ts'
import { nearTree, SEASONS } from './land.ts'
import { framed, scene } from './scene.ts'

const [WIDTH, HEIGHT] = [634, 460]
const ENLARGED = WIDTH / WINDOW.width

/** Where a legendary villager is at home; the window puts the person in front. */
export function homeOf(slug: string) {
  const { behind, before } = SCENES[slug]
  const home = () => at(0, HEIGHT - WINDOW.height * ENLARGED, behind() + before(), ENLARGED)
  return { svg: () => framed([WIDTH, HEIGHT], home()), size: [WIDTH, HEIGHT] as const }
}

/** Two neighbours bring what a newcomer needs most. */
export const firstGift = scene({
  size: [WIDTH, 330],
  season: SEASONS.spring,
  hill: 0.16,
  things: () =>
    [
      blot(317, 170, 240, 180, '#fffbe0', 0.9),
      nearTree(SEASONS.spring, 40, 250, 1) + nearTree(SEASONS.summer, 598, 246, 0.95),
      at(128, 306, portrait('niu'), 1.12) + at(510, 306, portrait('mi'), 1.12),
      ellipse(317, 298, 146, 16, C.shadow, { opacity: 0.2 }),
      good('moreroom', 240, 146, 96) + good('cement', 394, 146, 96),
      good('nails', 292, 92, 80) + good('paint', 354, 92, 84),
      good('greatchest', 317, 222, 158),
      good('coin', 236, 276, 54) + good('coin', 402, 280, 50) + good('coin', 272, 294, 44) + good('coin', 364, 296, 40),
    ].join(''),
})

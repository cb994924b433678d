/** Behind the name of a chapter: the village in its season. Calm in the middle, and something small happens at the sides. */
import { animal, chicken, duckling } from '../animals/index.ts'
import { ox } from '../animals/ox.ts'
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { at, circle, flip, line, path, repeat, rng } from '../kit/index.ts'
import { C } from '../palette.ts'
import { kite } from '../people/cards/backdrop.ts'
import { person } from '../people/figure.ts'
import { CAST } from '../people/stills.ts'
import { haystack } from '../props/index.ts'
import { BROOK, house, nearTree, SEASONS, snowedIn, way } from './land.ts'
import { scene } from './scene.ts'

const SIZE: [number, number] = [602, 140]

const hamlet = (x: number) => house('hut', 2, x, 88, 0.22) + house('tilehouse', 3, x + 42, 94, 0.25)
const villager = (who: keyof typeof CAST, x: number, y: number) => at(x, y, person(CAST[who]), 0.3)

const ploughing = () => {
  const furrows = 'M-70 6Q10 -14 88 4M-60 12Q14 -6 90 10'
  return (
    way([402, 72], [300, 150], 60, 30, C.road) +
    at(510, 134, path('M-84 4Q0 -22 92 0L96 20H-90Z', '#b98a5b') + line(furrows, '#8f6442', 2.4)) +
    at(520, 130, animal(ox, 'front', 'walk', 0.2), 0.3) +
    villager('farmer', 468, 128) +
    nearTree(SEASONS.spring, 44, 126, 0.92) +
    at(116, 130, chicken(1), 0.9)
  )
}
/** Ducklings go for a swim, a kite stands over the meadow. */
const holidays = () => {
  const shore = 'M382 142C404 112 470 105 530 109S610 122 616 134'
  return (
    path('M380 146C400 112 470 104 530 108S620 126 620 146Z', BROOK) +
    line(shore, '#f4fbe0', 2.6) +
    line('M430 126h20M500 120h24M556 130h18M470 136h16', '#f4fffc', 2.4) +
    repeat(3, i => at(468 + i * 30, 128 + (i % 2) * 4, flip(duckling()), 0.95)) +
    villager('boy', 86, 128) +
    line('M94 94Q130 60 148 34', '#fff6e1', 1.4) +
    kite(150, 26, 0.5, C.red) +
    nearTree(SEASONS.summer, 30, 122, 0.8, 2)
  )
}
/** The straw stands in heaps, and hens look for what was left. */
const afterHarvest = () =>
  at(40, 124, haystack(1.1)) +
  at(88, 132, haystack(0.8)) +
  at(150, 132, chicken(2)) +
  at(184, 128, flip(chicken(0, '#d98a5a')), 0.9) +
  nearTree(SEASONS.autumn, 560, 126, 0.86, 5) +
  villager('grandma', 500, 130)
const newYear = () => {
  const random = rng('snow')
  const flakes = repeat(60, () => {
    const [x, y] = [random.range(0, SIZE[0]), random.range(0, SIZE[1])]
    return circle(x, y, random.range(1, 2.6), '#ffffff', { opacity: 0.9 })
  })
  return (
    at(70, 134, whole(drawBuilding('雪人')), 0.52) +
    villager('girl', 116, 132) +
    at(506, 138, whole(drawBuilding('红灯笼架')), 0.5) +
    nearTree(SEASONS.winter, 566, 128, 0.8, 3) +
    flakes
  )
}

/** In the order in which the tables number them. */
export const CHAPTER_LANDS = [
  scene({ size: SIZE, season: SEASONS.spring, hill: 0.7, far: () => hamlet(100), things: ploughing }),
  scene({ size: SIZE, season: SEASONS.summer, hill: 0.3, far: () => hamlet(500), things: holidays }),
  scene({ size: SIZE, season: SEASONS.autumn, hill: 0.62, far: () => hamlet(96), things: afterHarvest }),
  scene({
    size: SIZE,
    season: SEASONS.winter,
    hill: 0.32,
    far: () => snowedIn(426, 92, 0.24) + snowedIn(472, 98, 0.28),
    things: newYear,
  }),
]

/** The ranking: what each season is about, the podium, and the medals. */
import { animal } from '../animals/animal.ts'
import { hen } from '../animals/birds.ts'
import { dog } from '../animals/dog.ts'
import { peony } from '../icons/bodies/plants.ts'
import { good } from '../icons/index.ts'
import { at, circle, contour, dim, each, fade, flip, g, line, lit, path, rect, repeat, rng } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { person } from '../people/figure.ts'
import { CAST } from '../people/stills.ts'
import { DELIVERY, loco } from '../vehicles/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { BROOK, house, nearTree, SEASONS, way } from './land.ts'
import { BANNER, groundShadow, scene } from './scene.ts'

/** Gold, silver and bronze, each with the ribbon that goes with it. */
const METALS: [metal: string, ribbon: string][] = [
  ['#ffc83d', C.red],
  ['#cfd8e6', '#5b8fd0'],
  ['#e39a62', '#6fae48'],
]

function medal(place: number) {
  const [metal, ribbon] = METALS[place - 1]
  const tails = path('M-20 -42H-3L9 -6L-6 2Z', dim(ribbon, 0.12)) + path('M20 -42H3L-9 -6L6 2Z', ribbon)
  const disc =
    circle(0, 12, 27, fade(lit(metal, 0.55), dim(metal, 0.22))) +
    circle(0, 12, 20.5, dim(metal, 0.26)) +
    circle(0, 13, 19.5, fade(metal, lit(metal, 0.2)))
  const figure = text(String(place), 0, 24, 32, '#fffdf5', {
    face: 'title',
    anchor: 'middle',
    stroke: dim(metal, 0.5),
    sw: 5,
  })
  return g([tails, disc], { filter: contour(2.6, C.ink, 1) }) + figure
}

const badge = (draw: () => string): Drawing => ({ svg: () => at(36, 42, draw()), size: [72, 84], bleed: [3, 3, 3, 3] })

/** The silk flower of all others who get a prize. */
const flower = () =>
  g(
    [
      path('M-8 4L-20 38L-8 32L0 39L3 8Z', C.red) + path('M8 4L20 38L8 32L0 39L-3 8Z', C.redDim),
      peony(0, -8, 31, C.red),
      circle(0, -8, 13, C.gold),
    ],
    { filter: contour(2.6, C.ink, 1) },
  )

// ---- the head of the window --------------------------------------------------------------------

/** Coming over the hill, towards the lower right as the train does. */
const rails = () =>
  [
    ['#b99a70', 56],
    ['#d3bd98', 50],
    [C.woodDim, 40, '6 10'],
    ['#8f8aa0', 27],
    ['#d3bd98', 20],
    [C.woodDim, 20, '6 10'],
  ].map(([colour, width, dashes]) =>
    line('M404 136L700 284', String(colour), Number(width), {
      strokeLinecap: 'butt',
      ...(dashes && { strokeDasharray: dashes }),
    }),
  )

/** What the market has today; a hen helps herself. */
const market = () =>
  groundShadow(490, 214, 130) +
  good('carrots', 500, 148, 128) +
  good('tofu', 412, 186, 72) +
  good('eggs', 590, 186, 82) +
  at(352, 214, flip(animal(hen, 'front', 'peck', 0.4)), 0.5)

export const RANKING: Drawings = {
  'season-goods': scene({
    size: BANNER,
    season: SEASONS.autumn,
    hill: 0.21,
    far: () => house('canteen', 2, 560, 150, 0.36) + house('hut', 3, 440, 142, 0.32),
    things: market,
  }),
  // The dog runs along as far as the milestone.
  'season-truck': scene({
    size: BANNER,
    season: SEASONS.summer,
    hill: 0.22,
    far: () => house('truckyard', 1, 350, 152, 0.26),
    things: () =>
      path('M300 240C360 168 420 156 500 150C560 146 600 140 640 134V244Z', C.roadDim) +
      path('M310 240C368 174 424 162 504 156C562 152 604 146 640 140V244Z', C.road) +
      nearTree(SEASONS.summer, 600, 134, 0.7) +
      at(524, 222, Object.values(DELIVERY).at(-1)!('px'), 0.92) +
      at(372, 218, animal(dog, 'front', 'walk', 0.3), 0.42),
  }),
  // Somebody waves from the bank.
  'season-train': scene({
    size: BANNER,
    season: SEASONS.spring,
    hill: 0.17,
    far: () => house('station', 1, 366, 152, 0.27),
    things: () =>
      way([196, 164], [40, 250], 74, 18, BROOK) +
      rails().join('') +
      nearTree(SEASONS.spring, 408, 164, 0.62) +
      steam(560, 60) +
      at(576, 222, loco('px'), 0.8) +
      at(376, 222, person(CAST.boy), 0.4),
  }),
  podium: scene({
    size: BANNER,
    season: SEASONS.spring,
    horizon: 0.62,
    things: podium,
  }),
  'medal-1': badge(() => medal(1)),
  'medal-2': badge(() => medal(2)),
  'medal-3': badge(() => medal(3)),
  'medal-other': badge(flower),
}

/** Puffs that the wind takes to the left. */
const steam = (x: number, y: number) =>
  each('0 0 11, -17 -12 15, -42 -22 19, -74 -29 15', (dx, dy, radius) =>
    circle(x + dx, y + dy, radius, fade('#ffffff', '#e6eef0'), { opacity: 0.86 }),
  )

/** From the left: second, first, third. */
function podium() {
  const steps: [x: number, height: number, place: number][] = [
    [122, 92, 2],
    [317, 126, 1],
    [512, 82, 3],
  ]
  const flags = repeat(16, i =>
    at(
      20 + i * 40,
      14 + 8 * Math.sin((i / 15) * Math.PI),
      path('M-13 0H13L0 20Z', [C.red, C.gold, '#5fb4e0', C.leaf][i % 4]),
    ),
  )
  const random = rng('confetti')
  const confetti = repeat(46, () =>
    at(
      random.range(10, 624),
      random.range(34, 150),
      rect(-3, -2, 7, 4, random.pick([C.red, C.gold, C.pink, C.white, '#5fb4e0']), 1.4),
      1,
      random.int(0, 180),
    ),
  )
  return (
    line('M0 12Q317 34 634 12', C.woodDim, 3) +
    flags +
    confetti +
    steps.map(([x, height, place]) => step(x, height, place)).join('')
  )
}

function step(x: number, height: number, place: number) {
  const [metal] = METALS[place - 1]
  const top = BANNER[1] - height
  return (
    rect(x - 92, top, 184, height + 20, fade(C.woodLit, C.wood), 8, { stroke: C.ink, strokeWidth: 2.4 }) +
    rect(x - 97, top - 7, 194, 16, fade(lit(metal, 0.4), metal), 6, { stroke: C.ink, strokeWidth: 2.4 }) +
    at(x, top + height / 2 + 4, medal(place), 0.74)
  )
}

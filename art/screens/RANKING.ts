/** The ranking: what each season is about, the podium, and the medals. */
import { peony } from '../icons/bodies/plants.ts'
import { good, raw } from '../icons/index.ts'
import { at, circle, contour, dim, fade, g, line, lit, path, rect, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { DELIVERY, loco } from '../vehicles/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { BANNER, ground, scene } from './scene.ts'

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
    ['#c9a878', 52],
    [C.woodDim, 44, '6 10'],
    ['#8f8aa0', 27],
    ['#d3b585', 19],
    [C.woodDim, 19, '6 10'],
  ].map(([colour, width, dashes]) =>
    line('M424 146L680 274', String(colour), Number(width), {
      strokeLinecap: 'butt',
      ...(dashes && { strokeDasharray: dashes }),
    }),
  )

const harvest = () =>
  at(596, 140, tree('fruit', 3, '#ffab3d'), 0.5) +
  repeat(8, i => raw('sheaf-of-rice', 356 + i * 36, 150 + (i % 2) * 8, 56)) +
  ground(490, 214, 130) +
  good('carrots', 492, 146, 140) +
  good('tofu', 398, 186, 72) +
  good('apples', 584, 186, 76)

export const RANKING: Drawings = {
  'season-goods': scene({
    size: BANNER,
    sky: ['#8fd0ec', '#fff0c4'],
    hills: ['#f0cf6a', '#a6c45a'],
    things: harvest,
  }),
  'season-truck': scene({
    size: BANNER,
    sky: ['#9ad7e8', '#fdf2d0'],
    hills: ['#8fc98a', '#a9cf6a'],
    things: () =>
      at(604, 150, tree('blossom', 4), 0.6) +
      path('M230 236Q330 160 450 156T640 178V236Z', '#d9b784') +
      at(530, 222, Object.values(DELIVERY).at(-1)!('px'), 0.95),
  }),
  'season-train': scene({
    size: BANNER,
    sky: ['#f2a08c', '#ffe9b8'],
    hills: ['#c9b45e', '#a6c45a'],
    things: () =>
      at(604, 140, tree('round', 5), 0.5) +
      rails().join('') +
      at(388, 174, tree('round', 5), 0.72) +
      at(574, 226, loco('px', C.red), 0.8),
  }),
  podium: scene({
    size: BANNER,
    sky: ['#f7b26a', '#fff0c4'],
    hills: ['#e2a052', '#8fbf5c'],
    things: podium,
  }),
  'medal-1': badge(() => medal(1)),
  'medal-2': badge(() => medal(2)),
  'medal-3': badge(() => medal(3)),
  'medal-other': badge(flower),
}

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
  return (
    line('M0 12Q317 34 634 12', C.woodDim, 3) +
    flags +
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

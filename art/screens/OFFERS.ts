/** What is sold for money and then lasts: hampers on coloured cloth, two monthly cards, and the scenes over pass and rewards. */

import { cat } from '../animals/cat.ts'
import { animal } from '../animals/index.ts'
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { rice } from '../farm/vegetables.ts'
import { flash, moon } from '../icons/bodies/marks.ts'
import { good, icon } from '../icons/index.ts'
import {
  at,
  blot,
  circle,
  contour,
  dim,
  each,
  ellipse,
  fade,
  g,
  line,
  lit,
  path,
  rect,
  repeat,
  rng,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { person } from '../people/figure.ts'
import { CAST } from '../people/stills.ts'
import { haystack } from '../props/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { BROOK, house, nearTree, SEASONS, type Season, way } from './land.ts'
import { BANNER, groundShadow, scene } from './scene.ts'

// ---- packs in ladders --------------------------------------------------------------------------

/** Colour and contents of each ladder's hamper. */
const LADDERS: [colour: string, left: string, middle: string, right: string][] = [
  ['#4fae9c', 'filmticket', 'moreroom', 'build'],
  ['#c98a4c', 'mat', 'shelf', 'roofing'],
  ['#7fb850', 'paint', 'nails', 'cement'],
  ['#b877a8', 'reader', 'horn', 'patterns'],
  ['#f08250', 'steamedbun', 'hurry-make-3', 'patterns'],
  ['#6399bd', 'hurry-train-3', 'trucktimes', 'hurry-truck-3'],
]

const WEAVE = { left: -52, width: 104, top: 14, height: 48 }

/** A wicker hamper with a bow in the ladder's colour. */
function hamper([colour, left, middle, right]: (typeof LADDERS)[number]): Drawing {
  const { top, height, width } = WEAVE
  const straw = repeat(4, i => line(`M${-46 + i} ${top + 12 + i * 10}H${46 - i}`, C.woodDim, 2.4, { opacity: 0.4 }))
  const body = path(`M-52 ${top}H52L44 ${top + height}q-1 7 -9 7h-70q-8 0 -9 -7Z`, fade(C.woodLit, C.wood)) + straw
  const rim = rect(-57, top - 6, width + 10, 15, fade('#f0c88a', C.wood), 7)
  const ribbon = rect(-8, top - 6, 16, height + 13, fade(lit(colour, 0.3), dim(colour, 0.1)))
  const loop = 'M0 0C-10 -22 -36 -18 -30 0C-36 18 -10 22 0 0Z'
  const bow = at(
    0,
    top + 6,
    path(loop, colour) + at(0, 0, path(loop, dim(colour, 0.14)), 1, 180) + circle(0, 0, 7, lit(colour, 0.4)),
  )
  const basket = g(body + rim + ribbon + bow, { filter: contour(2.2, C.ink, 1) })
  return {
    svg: () =>
      ellipse(66, 146, 56, 8, C.shadow, { opacity: 0.18 }) +
      at(66, 74, good(left, -32, -16, 62) + good(right, 32, -16, 62) + good(middle, 0, -32, 74) + basket),
    size: [132, 156],
  }
}

/** The cloth under a pack's name, with a scalloped hem. */
function cloth([colour]: (typeof LADDERS)[number]): Drawing {
  const [width, low, step] = [602, 44, 43]
  const hem = repeat(width / step, () => `a${step / 2} 12 0 0 1 ${-step} 0`)
  const outline = `M18 0H${width - 18}q18 0 18 18V${low}${hem}V18q0 -18 18 -18Z`
  return {
    svg:
      path(outline, fade(lit(colour, 0.18), dim(colour, 0.06))) +
      line(`M14 ${low - 3}H${width - 14}`, lit(colour, 0.55), 2.6, { strokeDasharray: '9 8' }),
    size: [width, 58],
  }
}

const numbered = (name: string, draw: (ladder: (typeof LADDERS)[number]) => Drawing): Drawings =>
  Object.fromEntries(LADDERS.map((ladder, i) => [`${name}-${i + 1}`, draw(ladder)]))

export const PACKS: Drawings = { ...numbered('cloth', cloth), ...numbered('hamper', hamper) }

// ---- scenes ------------------------------------------------------------------------------------

/** After sunset: blue hills, and a moon over them. */
const NIGHT: Season = {
  ...SEASONS.summer,
  sky: ['#4a6fb0', '#c3d3e6'],
  sun: '#6f92c8',
  mountains: ['#7d9fc8', '#6590b4'],
  fields: ['#568f92', '#6fae9c', '#5f9f98', '#68a698'],
  grass: '#62a583',
  flowers: ['#dff0d8'],
  mist: '#a9c3de',
  light: { tint: [0.66, 0.78, 0.96] },
}
/** Before sunset, when everything is gold. */
const EVENING: Season = {
  ...SEASONS.autumn,
  sky: ['#ee9070', '#ffe6a8'],
  sun: '#f5a880',
  mountains: ['#e8a58c', '#d99a7c'],
  grass: '#c9b956',
  mist: '#ffdfa8',
  light: { tint: [1, 0.92, 0.78] },
}

const stars = '60 40 9, 190 28 5, 300 30 5, 548 30 9, 560 92 5, 250 18 5'

const CARD: [number, number] = [602, 300]
export const MONTHLY: Drawings = {
  // A cat looks at the moon.
  'card-small': scene({
    size: CARD,
    season: NIGHT,
    frame: '#dfe9f2',
    hill: 0.16,
    far: () => house('tilehouse', 3, 330, 182, 0.4) + house('hut', 3, 268, 178, 0.34),
    things: () =>
      each(stars, (x, y, size) => flash(x, y, size, '#fff6c8')) +
      blot(376, 52, 74, 74, '#fff3c4', 0.6) +
      moon(376, 52, 33, '#fff3c4') +
      nearTree(NIGHT, 572, 262, 1.1, 5) +
      groundShadow(462, 272, 80) +
      good('smallmonth', 462, 204, 146) +
      at(366, 276, animal(cat, 'back', 'idle'), 0.42),
  }),
  // The last sheaves are brought in before the sun is gone.
  'card-large': scene({
    size: CARD,
    season: EVENING,
    frame: '#ffd873',
    hill: 0.2,
    far: () => house('storehouse', 2, 560, 196, 0.4),
    things: () =>
      blot(376, 96, 92, 92, '#fff3c4', 1) +
      circle(376, 96, 36, '#fff6d6') +
      at(352, 270, haystack(1.3)) +
      groundShadow(478, 274, 84) +
      good('largemonth', 478, 200, 156) +
      at(568, 278, person(CAST.farmer), 0.44),
  }),
}

/** Rows of ripe rice, the nearer the higher. */
const ripeField = (from: number, to: number) => {
  const random = rng('ripe')
  return repeat(4, row => {
    const pace = 17 + row * 3
    return repeat((to - from) / pace, i =>
      at(from + i * pace + row * 7, 190 + row * 17, rice(true, random, random.range(-2, 2)), 1.5 + row * 0.3),
    )
  })
}

export const PASS: Drawings = {
  // Sparrows sit on the scarecrow that should keep them away.
  harvest: scene({
    size: BANNER,
    season: SEASONS.autumn,
    hill: 0.14,
    far: () => house('yardhouse', 3, 560, 148, 0.36),
    things: () =>
      ripeField(262, 640) + at(296, 206, whole(drawBuilding('稻草人', 1)), 0.62) + good('harvestpass', 372, 132, 112),
  }),
  step: {
    svg: g(circle(30, 30, 28, fade('#ffe08a', C.goldDim)) + circle(30, 30, 21, fade('#f2a25a', '#d4703c')), {
      filter: contour(2, C.ink, 1),
    }),
    size: [60, 60],
    bleed: [3, 3, 3, 3],
  },
  'path-far': {
    svg: rect(0, 0, 14, 40, '#c99f6c', 5) + rect(2, 0, 10, 40, '#e8cd9d', 4),
    size: [14, 40],
    cuts: [5, 8, 5, 8],
  },
  'path-reached': {
    svg: rect(0, 0, 14, 40, C.goldDim, 5) + rect(2, 0, 10, 40, C.gold, 4),
    size: [14, 40],
    cuts: [5, 8, 5, 8],
  },
}

export const ACCUMULATED: Drawings = {
  // The cat guards the chest, asleep.
  treasure: scene({
    size: BANNER,
    season: SEASONS.spring,
    hill: 0.25,
    far: () => house('courtyard', 3, 410, 144, 0.3),
    things: () =>
      way([250, 164], [130, 250], 70, 18, BROOK) +
      nearTree(SEASONS.spring, 590, 150, 1.1) +
      groundShadow(508, 160, 84) +
      icon(508, 106, 124, good('greatchest', 0, 0, 128)) +
      good('coin', 444, 146, 40) +
      good('voucher', 578, 146, 46) +
      at(404, 206, animal(cat, 'front', 'idle'), 0.4),
  }),
}

/** What is sold for money and then lasts: hampers on coloured cloth, two monthly cards, and the scenes over pass and rewards. */

import { good, icon, raw } from '../icons/index.ts'
import { at, circle, contour, dim, ellipse, fade, g, line, lit, path, rect, repeat } from '../kit/index.ts'
import { tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { BANNER, ground, scene } from './scene.ts'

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

const stars = (places: [number, number][]) => places.map(([x, y]) => circle(x, y, 2.6, '#fff6c8')).join('')

const CARD: [number, number] = [602, 300]
export const MONTHLY: Drawings = {
  'card-small': scene({
    size: CARD,
    sky: ['#5a86c4', '#b9dcec'],
    hills: ['#6fb3a4', '#7fbf6a'],
    frame: '#dfe9f2',
    things: () =>
      stars([
        [60, 40],
        [190, 28],
        [300, 62],
        [352, 30],
        [560, 52],
      ]) +
      path('M486 28a44 44 0 1 0 40 66a36 36 0 1 1 -40 -66Z', '#fff3c4') +
      at(380, 262, tree('round', 5), 0.7) +
      ground(474, 262, 92) +
      good('smallmonth', 474, 190, 150) +
      raw('sparkles', 556, 138, 38),
  }),
  'card-large': scene({
    size: CARD,
    sky: ['#e2745a', '#ffdf9a'],
    hills: ['#d99a55', '#b9b04e'],
    frame: '#ffd873',
    things: () =>
      circle(470, 108, 92, '#fff3c4', { opacity: 0.35 }) +
      circle(470, 108, 70, '#fff3c4') +
      at(352, 262, tree('fruit', 3, '#ffab3d'), 0.7) +
      ground(474, 264, 108) +
      good('largemonth', 486, 184, 164) +
      good('storehouse', 400, 226, 84) +
      raw('sparkles', 564, 112, 40),
  }),
}

const sheaves = (places: [number, number, number][]) =>
  places.map(([x, y, size]) => raw('sheaf-of-rice', x, y, size)).join('')

export const PASS: Drawings = {
  harvest: scene({
    size: BANNER,
    sky: ['#8fd0ec', '#fff0c4'],
    hills: ['#f0cf6a', '#e2b04a'],
    things: () =>
      at(596, 150, tree('round', 5), 0.42) +
      good('home', 520, 112, 84) +
      sheaves(
        [330, 366, 402, 438, 474, 510, 546, 582, 618].flatMap((x, i): [number, number, number][] => [
          [x, 168 + (i % 2) * 5, 40],
          [x - 16, 196 + (i % 3) * 5, 56],
        ]),
      ) +
      good('harvestpass', 372, 138, 132),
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
  treasure: scene({
    size: BANNER,
    sky: ['#f2a08c', '#ffe9b8'],
    hills: ['#c9b45e', '#a6c45a'],
    things: () =>
      at(404, 206, tree('blossom', 4), 0.7) +
      ground(518, 150, 84) +
      icon(518, 98, 130, good('greatchest', 0, 0, 128)) +
      good('coin', 452, 136, 42) +
      good('voucher', 584, 132, 50),
  }),
}

/** The village shop: striped awnings over wooden shelves, and nine ever larger heaps of vouchers. */
import { sparkles } from '../icons/bodies/marks.ts'
import { sign, ticket } from '../icons/bodies/paper.ts'
import { flat, round } from '../icons/bodies/shade.ts'
import { basket } from '../icons/bodies/vessels.ts'
import { icon, picture } from '../icons/index.ts'
import {
  at,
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
  turned,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

// ---- the stall ---------------------------------------------------------------------------------

const AWNING = { width: 602, stripes: 14, height: 50, hem: 14 }

/** Cloth over a rod, its stripes ending in scallops. */
function awning(colour: string): Drawing {
  const { width, stripes, height, hem } = AWNING
  const step = width / stripes
  const stripe = (i: number) => {
    const cloth = i % 2 ? '#fff4dc' : colour
    const [left, low] = [i * step, height - hem]
    const outline = `M${left} 0h${step}V${low}a${step / 2} ${hem} 0 0 1 ${-step} 0Z`
    return path(outline, fade(lit(cloth, 0.22), dim(cloth, 0.07)))
  }
  const rod = rect(-4, -3, width + 8, 9, fade(C.woodLit, C.wood), 4.5)
  return {
    svg: g(repeat(stripes, stripe) + rod, { filter: contour(2.6, C.ink, 1) }),
    size: [width, height],
    bleed: [8, 8, 8, 8],
  }
}

/** The back of a shelf, behind the goods; it stretches. */
const wall: Drawing = {
  svg: rect(0, 0, 60, 60, '#c08a58', 10) + rect(3, 0, 54, 57, '#f5dcae', 7) + rect(3, 0, 54, 9, '#d9b27c'),
  size: [60, 60],
  cuts: [16, 16, 16, 16],
}

/** The board on which the goods stand. */
const board: Drawing = {
  svg:
    rect(0, 0, 60, 20, C.ink, 6) +
    rect(2.5, 2.5, 55, 15, fade('#e2ae74', '#b8764a'), 4) +
    rect(7, 4, 46, 3, '#f8d5a0', 1.5),
  size: [60, 20],
  cuts: [14, 0, 14, 0],
  bleed: [0, 0, 0, 2],
}

/** A paper flag that hangs over a corner. */
const ribbon: Drawing = {
  svg: g(path('M0 0H92L80 17L92 34H0Z', fade('#ff8a66', C.red)) + line('M6 5H78', '#ffd9b0', 2.4), {
    filter: contour(2.4, C.ink, 1),
  }),
  size: [92, 34],
  bleed: [4, 4, 4, 4],
}

// ---- heaps of vouchers -------------------------------------------------------------------------

const JADE = '#4fc0a0'
const seal = circle(0, 0, 19, C.goldDim) + circle(-1, -1, 16, flat(C.gold)) + sign('信', -1, -1, 21, '#9a5a1c')
/** Its seal stays upright, however it lies. */
const voucher = (x: number, y: number, turn = 0, size = 1, colour = JADE) =>
  at(x, y, ticket(colour, turned(-turn, seal), 104, 60), size, turn)

/** A pile with a band of paper around it. */
const wad = (x: number, y: number, sheets: number, size = 1) =>
  at(
    x,
    y,
    repeat(sheets, i => rect(-46, 22 - i * 8, 92, 11, i % 2 ? JADE : dim(JADE, 0.22), 3)) +
      rect(-46, 14 - sheets * 8, 92, 15, lit(JADE, 0.35), 4) +
      rect(-13, 14 - sheets * 8, 26, sheets * 8 + 19, flat(C.red), 3) +
      circle(0, 25 - sheets * 4, 8, C.gold),
    size,
  )

const stickingOut = each('-34 -20 -24, -12 -32 -8, 14 -32 9, 36 -20 24', (x, y, turn) => voucher(x, y, turn + 90, 0.62))

const redEnvelope = at(
  0,
  16,
  rect(-44, -34, 88, 76, flat(C.red), 8) +
    path('M-44 -26Q0 12 44 -26V-28Q44 -34 36 -34H-36Q-44 -34 -44 -28Z', C.redDim) +
    circle(0, -4, 14, flat(C.gold)),
)

const pouch = at(
  0,
  14,
  path('M-24 -24C-62 -2 -58 46 0 46S62 -2 24 -24Z', round('#b877a8')) +
    path('M-34 -40Q0 -24 34 -40L24 -22H-24Z', dim('#b877a8', 0.2)) +
    line('M-26 -22Q0 -15 26 -22', C.gold, 7) +
    at(0, 14, seal, 0.9),
)

const strongbox = at(0, 12, picture('greatchest'), 0.95)

const cart =
  path('M-58 -8H42L34 30H-48Z', round(C.wood)) +
  line('M-56 2H40M-52 16H37', dim(C.wood, 0.3), 3) +
  line('M40 -4L62 -22', C.woodDim, 8) +
  each('-28 38, 20 38', (x, y) => circle(x, y, 18, C.woodDim) + circle(x, y, 11, C.woodLit) + circle(x, y, 4, C.ink))

/** From a single voucher to a cart that can hardly carry them. */
const HEAPS = [
  () => voucher(0, 4, -10, 1.14),
  () => voucher(10, -16, 12, 0.95, '#3f9f86') + voucher(-4, 12, -8, 0.95),
  () => each('-24 6 -34, -9 -4 -14, 9 -4 8, 24 6 30', (x, y, turn) => voucher(x, y, turn + 90, 0.92)),
  () => wad(0, 4, 6, 1.1),
  () => stickingOut + redEnvelope,
  () => stickingOut + pouch,
  () => at(0, -4, wad(-22, -12, 4, 0.72) + wad(24, -10, 5, 0.72)) + at(0, 14, basket(''), 1),
  () => each('-30 -34 -20, 0 -44 0, 30 -34 20', (x, y, turn) => voucher(x, y, turn, 0.66)) + strongbox,
  () => wad(-30, -20, 4, 0.72) + wad(16, -20, 5, 0.72) + wad(-8, -52, 3, 0.66) + cart + sparkles(46, -46, 40),
]

const heaps = HEAPS.map((heap, i): [string, Drawing] => {
  const shadow = ellipse(75, 133, 58, 9, C.shadow, { opacity: 0.16 })
  return [`vouchers-${i + 1}`, { svg: () => shadow + icon(75, 74, 142, heap()), size: [150, 144], bleed: [8, 4, 8, 0] }]
})

export const SHOP: Drawings = {
  'awning-red': awning(C.terra),
  'awning-green': awning('#7fb850'),
  'awning-blue': awning('#5fa9c9'),
  'shelf-wall': wall,
  'shelf-board': board,
  ribbon,
  ...Object.fromEntries(heaps),
}

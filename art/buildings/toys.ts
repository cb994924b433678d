/** Toy workshop: a roly-poly doll that nods at everybody, and a pinwheel on the roof. */
import { heights, type Part } from '../house/index.ts'
import { aslant, at, circle, dim, ellipse, foot, line, lit, path, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, pinwheel, pole } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR } from './growth.ts'

const TEAL = '#3fb3ac'
/**
 * Seven flags share five colours, so the last two are red and gold again.
 */
const BUNTING = [C.red, C.gold, C.sky, C.leafLit, C.pink]

/** Egg-shaped body that cannot fall over; (0, 0) is where it touches the ground. */
function rolyPoly(scale: number): Part {
  const red = aslant('#ff8f60', C.red, C.redDim, 0.45)
  const face =
    ellipse(0, -47, 15, 14, '#ffe2c4') +
    circle(-5.5, -46, 2.2, C.ink) +
    circle(5.5, -46, 2.2, C.ink) +
    ellipse(-9.5, -41, 3, 2, C.pink) +
    ellipse(9.5, -41, 3, 2, C.pink) +
    line('M-3 -40.5Q0 -37.6 3 -40.5', C.redDim, 1.8)
  const coat =
    path('M-9 -30L0 -22L9 -30L6 -33H-6Z', C.gold) +
    ellipse(0, -13, 9, 8, C.gold) +
    path('M0 -19L2 -15L6 -14.6L3 -12L4 -8L0 -10L-4 -8L-3 -12L-6 -14.6L-2 -15Z', C.red)
  // The outline begins and ends at (0, 0), the point of contact with the ground, so the doll rocks
  // on its foot and not round its middle.
  const shape = 'M0 0C-20 0 -29 -14 -26 -28C-24 -40 -20 -68 0 -68C20 -68 24 -40 26 -28C29 -14 20 0 0 0Z'
  const tuft = path('M-4 -66C-8 -76 8 -76 4 -66Z', C.ink)
  // The shadow is not part of this drawing, because everything in here sways. It is placed apart,
  // among the things that stand still.
  return {
    name: 'roly-poly',
    svg: sized(scale, path(shape, red) + face + coat + tuft),
    motion: { kind: 'sway', seconds: 2.6, degrees: 7 },
  }
}

/** Toy blocks with round corners. */
function blocks() {
  // The left face has the plain colour, the right one is darker and the top lighter.
  const block = (x: number, y: number, colour: string) =>
    at(
      x,
      y,
      path('M-9 -14L0 -9.5V2L-9 -2.5Z', colour) +
        path('M9 -14L0 -9.5V2L9 -2.5Z', dim(colour, 0.25)) +
        path('M-9 -14L0 -18.5L9 -14L0 -9.5Z', lit(colour, 0.35)),
    )
  // The two lower blocks come first, so that the red one can rest on them.
  return foot(16, 7) + block(-8, -3, C.sky) + block(9, 1, C.gold) + block(0, -13, C.red)
}

/** Little flags on a string along +x; (0, 0) is its lower right end. */
function bunting(width: number) {
  const pennant = (i: number) => {
    const x = (i + 0.5) * (width / 7)
    // The flag follows the slope of the wall, half as far down as across, plus a sag of up to 7.
    // With a width of 124, flag 3 has x = 62 and y = 31 + 7 = 38.
    const y = x / 2 + Math.sin(((i + 0.5) / 7) * Math.PI) * 7
    return path(`M${x - 6} ${y - 3}L${x + 6} ${y + 3}L${x} ${y + 13}Z`, BUNTING[i % BUNTING.length])
  }
  // The control point lies 14 below the straight line because such a curve goes half of the way to
  // it: in the middle of a width of 124 that is 38, right where flag 3 hangs. The 14 here and the
  // 7 of the flags have to change together.
  const string = line(`M0 0Q${width / 2} ${width / 4 + 14} ${width} ${width / 2}`, C.ink, 1.4)
  // The string is drawn from its upper left end and then moved back by its full length, which
  // brings the lower right end to (0, 0).
  return at(-width, -width / 2, string + repeat(7, pennant))
}

export function toyShop(level: Level): Art {
  const house = body(level, {
    box: [0.2, 0.2, by(level, 1.5, 1.7), 1.1],
    colour: TEAL,
    roof: by(level, 'hip', 'gable', 'gable', 'hip'),
    peak: level === 1,
    tint: by(level, C.mud, '#fff0d2', '#ffe3b0'),
    ground: [onL(0.68, 'door', { color: C.gold }), onL(0.26, 'glass', { w: 40 }), onR(0.5, 'moon')],
    upper: [
      onL(0.25, 'moon'),
      onL(0.75, 'moon'),
      onL(0.5, 'board', { sign: '玩', color: '#2f8f8a' }),
      onR(0.5, 'window'),
    ],
  })
  // The measures are taken from the finished volume, so the pinwheel and the flags follow the
  // house as it grows.
  const { walls, rise } = heights(house)
  // Starting 6 below the full height sinks the foot of the pole into the roof and leaves no gap.
  const top = walls + rise - 6
  // The pole starts 4 below top and is 34 long, so its tip is at top + 30, where the pinwheel is
  // hung. The flags hang 20 below the top of the ground floor: walls of 120 over two storeys would
  // give 20 - 60 = -40. The shadow and the doll share 0.62 and 1.62 and have to move together.
  return grown(level, {
    size: [2, 2],
    seed: 61,
    volumes: [house],
    things: [
      [1, 0.95, 0.66, at(0, -top, pole(0, 4, 34, 4))],
      [1, 0.62, 1.62, foot(26, 10)],
      [1, 1.3, 1.74, blocks()],
      [2, 1.82, 1.26, at(0, 20 - walls / (house.storeys ?? 1), bunting(124))],
      [3, 1.86, 1.84, banner('玩', '#2f9f98', 0.85)],
    ],
    moving: [
      [1, 0.95, 0.66, top + 30, pinwheel(by(level, 18, 20, 22, 24, 27))],
      [1, 0.62, 1.62, 0, rolyPoly(by(level, 0.8, 0.88, 0.94, 1, 1.08))],
    ],
  })
}

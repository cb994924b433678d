/** Wardrobes, with what has found no place in them on top. */
import { spot } from '../icons/bodies/solids.ts'
import { at, circle, dim, ellipse, fade, g, grain, line, lit, n, path, rect, repeat, rng } from '../kit/index.ts'
import {
  BRASS,
  box,
  cushion,
  type Face,
  footShadow,
  knob,
  onLeft,
  onRight,
  outlined,
  panel,
  peony,
  pull,
  SHADE,
  sheen,
  wallShadow,
} from './solids.ts'

/**
 * Draws three wardrobes of the same size as SVG groups, one of cloth and two of wood. Each lists
 * its parts from the feet upwards and passes them to standing, which puts the shadows behind them
 * and outlines the parts together. The sides are functions that get their width and height and
 * return a drawing, so one pattern can serve sides of different size. The wooden ones share a
 * single construction and differ in colours, door fillings and the thing on top.
 */
const [WIDTH, DEPTH, HEIGHT] = [222, 118, 318]

/** Its shadow falls on the wall behind it, too. */
const standing = (wardrobe: string[]) =>
  g([wallShadow(WIDTH, HEIGHT, 10), footShadow([0, 0, 0], [WIDTH, DEPTH], 30), outlined(wardrobe)])

// ---- cloth on poles ---------------------------------------------------------------------------------

const [BLUE, LINEN] = ['#86acd0', '#f4e6c8']

/** Printed with white flowers, in soft folds. */
const drape: Face = (w, h) => {
  // The width in the seed gives the two sides different patterns. The blossoms take their numbers
  // first, then the dark folds, then the light ones, so a change to one shifts those after it.
  const random = rng(`drape ${w}`)
  // Multiples wrapped at the edges scatter the flowers without clear rows: on the front of 222 x
  // 282, flower 5 lands at x = 14.5, y = 76.5. The angle 1.257 is a fifth of a full turn, for five
  // petals.
  const blossom = (i: number) =>
    at(
      (i * 47.3) % w,
      (i * 71.7) % h,
      repeat(5, k => circle(Math.cos(k * 1.257) * 6, Math.sin(k * 1.257) * 6, 4.6, '#fff4de')) +
        circle(0, 0, 3.6, '#f2b04e'),
      random.range(0.7, 1.15),
    )
  // One fold for each 26 of width. Every fold bends a little and returns to its own x. The light
  // folds are shifted 7 further than the dark ones and so run beside them.
  const folds = (shift: number) =>
    repeat(
      w / 26,
      i =>
        `M${n(shift + i * 26)} ${n(random.range(0, 30))}q${n(random.range(-6, 6))} ${n(h * 0.4)} 0 ${n(h * random.range(0.65, 0.95))}`,
    )
  return g([
    repeat((w * h) / 2100, blossom),
    line(folds(12), dim(BLUE, 0.4), 6, { opacity: 0.2 }) + line(folds(19), '#ffffff', 4, { opacity: 0.2 }),
    rect(0, 0, w, 12, LINEN),
  ])
}

/** The zip is half open, and a coat looks out. */
const opening: Face = (w, h) => {
  const middle = w / 2
  // From the inside out: the dark gap, the coat, the turned edges of the cloth, the teeth and at
  // last the slider. The coat would vanish if the gap were painted after it.
  return g([
    path(`M${middle - 3} 12h6L${middle + 30} ${h}H${middle - 3}Z`, '#4d4a66'),
    path(`M${middle + 3} 40V${h - 8}H${middle + 22}Z`, '#c9765c') +
      line(`M${middle + 6} 96V${h - 14}M${middle + 14} 160V${h - 10}`, '#a3523f', 2),
    line(`M${middle + 12} 120L${middle + 34} ${h - 2}`, LINEN, 7) + line(`M${middle - 4} 12V${h}`, LINEN, 6),
    line(`M${middle - 4} 14V${h}`, '#9a8f86', 2, { strokeDasharray: '3 3' }),
    rect(middle - 9, 34, 9, 18, '#e9c25d', 3, { stroke: '#9a6a2c', strokeWidth: 1.2 }),
  ])
}

/** Everything that is needed for a journey. */
function bundle() {
  const [cloth, dots] = ['#c9765c', '#ffe3b8']
  const edge = { stroke: '#8f4a3c', strokeWidth: 1.8 }
  const knot = g([
    line('M0 0L-44 4M0 0L44 4M0 0L-4 26', '#8f4a3c', 2, { opacity: 0.5 }),
    path('M0 0Q-20 -28 -34 -16Q-30 0 0 0ZM0 0Q18 -30 33 -18Q30 -2 0 0Z', '#dd8a6c', edge) +
      ellipse(0, -2, 8, 7, '#cf7a60', edge),
  ])
  const cover = {
    radius: 22,
    left: repeat(8, i => circle(8 + i * 11, 10 + (i % 2) * 12, 3, dots)),
    top: repeat(12, i => circle(10 + (i % 4) * 22, 12 + Math.floor(i / 4) * 22, 3.2, dots)),
  }
  // The knot sits over the middle of the bundle, 26 + 42 = 68 and 22 + 35 = 57, and 2 above its
  // top. Moving or resizing the bundle means working out these numbers again.
  return cushion([26, 22, HEIGHT], [84, 70, 36], cloth, cover) + at(...spot(68, 57, HEIGHT + 38), knot)
}
function strawHat() {
  const straw = '#f0cd7c'
  return at(
    ...spot(160, 60, HEIGHT + 1),
    g([
      ellipse(0, 0, 52, 25, straw, { stroke: dim(straw, 0.3), strokeWidth: 1.6 }) +
        ellipse(0, 0, 42, 19, 'none', { stroke: dim(straw, 0.25), strokeWidth: 1.6 }),
      path('M-25 -2Q-22 -32 0 -32T25 -2Q0 12 -25 -2Z', fade(lit(straw, 0.4), dim(straw, 0.2), 0, 0, 1, 0.4)),
      line('M-24 -7Q0 6 24 -7', '#c9503f', 6),
    ]),
  )
}

export function clothWardrobe() {
  const pole = (x: number, y: number) => box([x, y, 0], [11, 11, 34], '#c99a5f')
  // Scallops of 18.5 hang below a strip of 12. Twelve of them fill the front of 222 exactly.
  const hem = (w: number) => path(`M0 0${repeat(w / 18.5, () => 'q9.25 13 18.5 0')}V-12H0Z`, LINEN)
  const top = line('M20 60Q110 84 205 56M30 26Q110 40 200 24', dim(LINEN, 0.35), 5, { opacity: 0.35 })
  // The poles are 34 high but the cloth begins at 24, so their upper ends disappear behind it. The
  // lid overlaps the box by 2 in the same way.
  return standing([
    pole(6, 4) + pole(WIDTH - 16, 4) + pole(6, DEPTH - 14) + pole(WIDTH - 16, DEPTH - 14),
    box([0, 0, 24], [WIDTH, DEPTH, HEIGHT - 36], BLUE, { left: (w, h) => drape(w, h) + opening(w, h), right: drape }),
    onLeft(0, DEPTH, 26, hem(WIDTH)) +
      onRight(WIDTH, DEPTH, 26, hem(DEPTH) + path(`M0 0H${DEPTH}V-12H0Z`, SHADE, { opacity: 0.3 })),
    cushion([-3, -3, HEIGHT - 14], [WIDTH + 6, DEPTH + 6, 13], '#eadbb9', { radius: 9, top }),
    bundle() + strawHat(),
  ])
}

// ---- wood -------------------------------------------------------------------------------------------

interface Wardrobe {
  colour: string
  door: string
  cornice: string
  /** Their fillings, from the left. */
  fillings: [Face, Face]
  /**
   * A finished drawing that already stands in its place. It has to start at HEIGHT + 19, the upper
   * side of the lid, as the suitcase and the present do.
   */
  on: string
}

function woodenWardrobe({ colour, door, cornice, fillings, on }: Wardrobe) {
  // Two leaves of 101 with 2 between them and 9 at either side make up the 222.
  const half = (WIDTH - 20) / 2
  const doors: Face = (w, h) => {
    // On a front of 304 the frame is 228 high, and the drawer follows 8 below it. The filling gets
    // the size of the frame, not of the whole door.
    const leaf = (i: number) => {
      const frame = rect(0, 0, half, h - 76, door, 3, { stroke: dim(door, 0.5), strokeWidth: 2.4 })
      const drawer = panel(0, h - 68, half, 44, door) + knob(half / 2, h - 46)
      return at(9 + i * (half + 2), 10, frame + fillings[i](half, h - 76) + drawer)
    }
    return (
      grain(w, h, colour, 'wardrobe', { upright: true }) +
      leaf(0) +
      leaf(1) +
      pull(half - 2, h / 2 - 34) +
      pull(half + 24, h / 2 - 34)
    )
  }
  const side: Face = (w, h) =>
    grain(w, h, colour, 'side', { upright: true, knots: 1 }) + panel(14, 20, w - 28, h - 44, colour)
  const plank: Face = (w, h) => grain(w, h, cornice, 'cornice', { gap: 5 })
  // Two feet are enough, as the back ones would be hidden. They reach 2 into the body, which
  // starts at 14. Cornice and lid add 9 and 10 on top.
  return standing([
    ...[4, WIDTH - 22].map(x => box([x, DEPTH - 20, 0], [18, 18, 16], dim(colour, 0.2))),
    box([0, 0, 14], [WIDTH, DEPTH, HEIGHT - 14], colour, { left: doors, right: side }),
    box([-7, -4, HEIGHT], [WIDTH + 14, DEPTH + 11, 9], cornice, { left: plank }),
    box([-2, -2, HEIGHT + 9], [WIDTH + 4, DEPTH + 5, 10], colour, { top: (w, h) => grain(w, h, colour, 'lid') }),
    on,
  ])
}

function suitcase() {
  const seams: Face = (w, h) => line(`M0 12H${w}M26 0V${h}M${w - 26} 0V${h}`, '#5b3a3a', 3, { opacity: 0.7 })
  // The locks are 9 wide and start at 22 and w - 31, so they sit on the upright seams at 26 and w
  // - 26.
  const locks: Face = (w, h) =>
    seams(w, h) +
    rect(22, 8, 9, 12, BRASS, 2) +
    rect(w - 31, 8, 9, 12, BRASS, 2) +
    line('M44 12q12 12 24 0', '#4c2f2f', 5)
  return box([34, 20, HEIGHT + 19], [112, 66, 38], '#8c5b44', { left: locks, right: seams })
}

export const plainWardrobe = () => {
  const door = '#d39755'
  // The upper panel is fixed at 86 and the lower one takes the rest: with a height of 228 it runs
  // from 108 to 214.
  const filling: Face = (w, h) =>
    panel(12, 12, w - 24, 86, door, grain(w - 24, 86, door, 'upper', { upright: true })) +
    panel(12, 108, w - 24, h - 122, door, grain(w - 24, h - 122, door, 'lower', { upright: true }))
  return woodenWardrobe({ colour: '#b9773f', door, cornice: '#b0723f', fillings: [filling, filling], on: suitcase() })
}

function present() {
  const ribbon =
    (colour: string): Face =>
    (w, h) =>
      rect(w / 2 - 7, 0, 14, h, colour)
  // The second band crosses at half the depth, where it meets the ribbon on the right side; the
  // first meets the one on the left.
  const crossed: Face = (w, h) => ribbon('#e0574c')(w, h) + rect(0, h / 2 - 7, w, 14, '#e0574c')
  const bow =
    path('M0 0q-30 -22 -30 -4t30 4q30 -22 30 -4t-30 4', '#e0574c', { stroke: '#a8343a', strokeWidth: 1.6 }) +
    circle(0, 0, 6, '#f08a76')
  return (
    box([24, 18, HEIGHT + 19], [92, 72, 44], '#f2c46a', {
      left: ribbon('#e0574c'),
      right: ribbon('#e0574c'),
      top: crossed,
    }) + at(...spot(70, 54, HEIGHT + 65), bow)
  )
}

/** White and red lacquer: a spray of flowers on one door, a mirror on the other. */
export const lacquerWardrobe = () => {
  const spray: Face = (w, h) => {
    const blossoms = [
      [6, 40, 11],
      [14, 8, 9],
      [8, -20, 12],
      [4, -48, 9],
      [20, -84, 10],
    ]
    const branch =
      line('M0 60Q20 20 6 -30T26 -96', '#f5cf7a', 4.4) + blossoms.map(([x, y, r]) => peony(x, y, r, '#ffd9a0')).join('')
    // The branch leans from x = 0 to 26, so moving it 12 to the left brings its middle close to
    // that of the door.
    return (
      rect(10, 10, w - 20, h - 20, 'none', 4, { stroke: '#f5cf7a', strokeWidth: 3 }) + at(w / 2 - 12, h / 2, branch)
    )
  }
  // The brass is painted as a full plate and the glass over it, 4 smaller on each side, so that a
  // frame remains.
  const mirror: Face = (w, h) =>
    rect(11, 12, w - 22, h - 24, BRASS, 30) +
    rect(15, 16, w - 30, h - 32, fade('#e4f8f8', '#bfe2e4', 0, 0, 1, 1), 27) +
    at(17, 46, sheen(w - 34, 84, 0.7))
  const red = '#cf4a40'
  return woodenWardrobe({ colour: '#f6ead8', door: red, cornice: red, fillings: [spray, mirror], on: present() })
}

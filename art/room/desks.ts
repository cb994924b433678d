/** Desks: plain, with drawers, with a runner; each comes with a seat. The things on them are drawn apart. */
import { spot } from '../icons/bodies/solids.ts'
import { at, boards, circle, crack, dim, ellipse, fade, g, grain, line, lit, path, rect, repeat } from '../kit/index.ts'
import { DESK_HEIGHT } from './places.ts'
import {
  BRASS,
  box,
  cushion,
  type Face,
  footShadow,
  knob,
  lathe,
  lying,
  onLeft,
  outlined,
  panel,
  peony,
  pull,
  SHADE,
  wallShadow,
} from './solids.ts'

const [WIDTH, DEPTH] = [380, 184]

interface Desk {
  height: number
  colour: string
  top: string
  /** What its drawers are opened by. */
  handle: (x: number, y: number) => string
  /** On its legs. */
  feet?: string
  /** Worn or polished. */
  marks: string
  cloth?: string
  below: string
  seat: string
}

function desk({ height, colour, top, handle, feet = '', marks, cloth = '', below, seat }: Desk) {
  const upright: Face = (w, h) => grain(w, h, colour, `leg ${h}`, { upright: true, gap: 6 }) + at(0, h, feet)
  const leg = (x: number, y: number) => box([x, y, 0], [22, 22, height - 12], colour, { left: upright, right: upright })
  const rail = (x: number) => box([x, 12, 30], [12, DEPTH - 30, 10], colour)
  const drawers: Face = (w, h) => {
    const width = (w - 20) / 3
    const drawer = (i: number) =>
      panel(13 + i * width, 7, width - 6, h - 14, lit(colour, 0.15)) + handle(10 + (i + 0.5) * width, h / 2)
    return grain(w, h, colour, 'drawers') + repeat(3, drawer)
  }
  const planks: Face = (w, h) => boards(w, h, 4, top, `desk ${height}`, false) + marks
  return g([
    wallShadow(WIDTH, height, 16),
    footShadow([0, 0, 0], [WIDTH, DEPTH], 36),
    outlined([
      leg(8, 6) + leg(WIDTH - 30, 6) + rail(14) + rail(WIDTH - 26),
      below,
      box([14, 12, height - 58], [WIDTH - 28, DEPTH - 26, 46], colour, {
        left: drawers,
        right: (w, h) => grain(w, h, colour, 'side'),
      }),
      leg(8, DEPTH - 30) + leg(WIDTH - 30, DEPTH - 30),
      onLeft(12, DEPTH - 7, height - 12, rect(0, 0, WIDTH - 20, 13, fade(SHADE, colour), 0, { opacity: 0.3 })),
      box([0, 0, height - 12], [WIDTH, DEPTH, 12], top, {
        left: (w, h) => grain(w, h, top, 'edge', { gap: 5 }),
        top: planks,
      }),
      cloth,
    ]),
    seat,
  ])
}

// ---- below the desk ---------------------------------------------------------------------------------

function thermos(x: number, colour: string) {
  const [middle, foot] = spot(x, 104)
  return g([
    ellipse(middle + 8, foot + 2, 26, 11, SHADE, { opacity: 0.35 }),
    lathe([x, 104, 0], '17 0, 17 52, 9 64, 9 70', colour) + lathe([x, 104, 70], '8 0, 7 9', '#d8b48a'),
    at(middle, foot, peony(0, -28, 8, '#ffd1c0') + line('M16 -50q14 4 12 20t-12 14', dim(colour, 0.4), 4)),
  ])
}
/** Enamelled, with a blue rim. */
function basin() {
  const [middle, foot] = spot(278, 104)
  return g([
    ellipse(middle + 8, foot + 2, 50, 22, SHADE, { opacity: 0.35 }),
    lathe([278, 104, 0], '27 0, 38 14, 46 24', '#f8efdf', '#ffffff'),
    at(
      middle,
      foot,
      ellipse(0, -23, 39, 18, '#e4ddd6') +
        ellipse(0, -20, 30, 13, '#f6efe6') +
        peony(0, -20, 8, '#e0574c') +
        ellipse(0, -24, 46, 23, 'none', { stroke: '#4f7fae', strokeWidth: 3 }),
    ),
  ])
}

// ---- seats ------------------------------------------------------------------------------------------

function seat(x: number, [w, l, h]: [number, number, number], colour: string, cover = '') {
  const leg = (x: number, y: number) => box([x, y, 0], [12, 12, h - 8], dim(colour, 0.06))
  const plank: Face = (w, l) => grain(w, l, colour, `seat ${w}`, { gap: 6 })
  const stool = [
    leg(7, 4) + leg(w - 19, 4) + box([12, l / 2 - 4, 22], [w - 24, 8, 9], colour),
    leg(7, l - 16) + leg(w - 19, l - 16) + box([0, 0, h - 9], [w, l, 9], lit(colour, 0.06), plank),
    cover,
  ]
  return at(...spot(x, 234), footShadow([0, 0, 0], [w, l], 20) + outlined(stool))
}

// ---- three desks ------------------------------------------------------------------------------------

/** Two streaks of light. */
const polish = line('M30 154L120 20M60 158L140 26', '#fff8e0', 10, { opacity: 0.16 })

export const oldDesk = () => {
  const [colour, top] = ['#9c7153', '#b18763']
  return desk({
    height: DESK_HEIGHT,
    colour,
    top,
    handle: (x, y) => circle(x, y, 3.6, dim(colour, 0.6)),
    marks:
      crack('M30 20h60l20 4M250 116l60 -2l24 5', top) +
      circle(290, 60, 17, 'none', { stroke: dim(top, 0.3), strokeWidth: 3, opacity: 0.4 }),
    below: thermos(68, '#7f9c86') + basin(),
    seat: seat(98, [150, 40, 66], colour),
  })
}

/** Its top lies under glass. */
export const yellowDesk = () => {
  const height = DESK_HEIGHT + 5
  const glass = g([
    rect(14, 14, WIDTH - 28, DEPTH - 28, '#d7efe6', 4, { opacity: 0.4 }),
    line('M34 148L104 34M62 152L124 44', '#ffffff', 9, { opacity: 0.35 }),
    rect(14, 14, WIDTH - 28, DEPTH - 28, 'none', 4, { stroke: '#ffffff', strokeWidth: 2, opacity: 0.7 }),
  ])
  const squares = repeat(4, i => rect((i % 2) * 30, Math.floor(i / 2) * 28, 30, 28, i % 3 ? '#f1dfbf' : '#c9604c'))
  return desk({
    height,
    colour: '#dfa455',
    top: '#efbf72',
    handle: knob,
    marks: polish,
    cloth: lying(0, 0, height + 1, glass),
    below: thermos(68, '#d9534a') + basin(),
    seat: seat(144, [66, 62, 70], '#dfa455', cushion([3, 3, 70], [60, 56, 9], '#7fa6c4', { radius: 9, top: squares })),
  })
}

/** Embroidered, with a tassel at its end. */
function runner(height: number) {
  const [x, w] = [112, 130]
  const cloth =
    rect(0, 0, w, DEPTH + 3, '#fff1d6') +
    rect(6, 0, w - 12, DEPTH + 3, 'none', 0, { stroke: '#e0574c', strokeWidth: 4 }) +
    rect(14, 0, w - 28, DEPTH + 3, 'none', 0, { stroke: '#f0bb62', strokeWidth: 2 })
  const end = g([
    path('M0 0H130V34L65 58L0 34Z', fade('#fff1d6', '#efd9b4')) + line('M5 0V31L65 53L125 31V0', '#e0574c', 4),
    peony(65, 22, 11) + circle(65, 60, 4, BRASS),
    path('M61 63H69L72 84H58Z', '#e0574c') + line('M62 70V83M65 70V84M68 70V83', '#ffb8a0', 1.2),
  ])
  return lying(x, 0, height + 1, cloth) + onLeft(x, DEPTH + 3, height + 1, end)
}

export const brownDesk = () => {
  const [colour, height] = ['#a04a38', DESK_HEIGHT + 10]
  const padded = rect(9, 9, 54, 50, 'none', 8, { stroke: '#f5cf7a', strokeWidth: 2.6 }) + peony(36, 34, 12, '#ffc7a8')
  return desk({
    height,
    colour,
    top: '#b85c46',
    handle: (x, y) => pull(x, y - 7),
    feet: rect(3, -16, 16, 9, BRASS, 2),
    marks: polish,
    cloth: runner(height),
    below: thermos(278, '#e0574c'),
    seat: seat(144, [66, 62, 70], colour, cushion([-3, -3, 70], [72, 68, 15], '#c9503f', { top: padded })),
  })
}

/**
 * Pieces from which the places behind the portraits are put together.
 * The window is 272 x 308, (0, 0) its upper left corner.
 */
import {
  at,
  blur,
  circle,
  clay,
  dim,
  ellipse,
  fade,
  g,
  grad,
  line,
  lit,
  path,
  radial,
  rect,
  rng,
} from '../../kit/index.ts'
import { C } from '../../palette.ts'

export const WINDOW = { width: 272, height: 308 }
const { width: W, height: H } = WINDOW

export const sky = (top: string, low: string) =>
  rect(
    0,
    0,
    W,
    H,
    grad([
      [0, top],
      [0.75, low],
    ]),
  )
export const sun = (x: number, y: number, r: number, color = '#fff3b8') =>
  circle(
    x,
    y,
    r * 2.4,
    radial([
      [0, color, 0.7],
      [1, color, 0],
    ]),
  ) + circle(x, y, r, color)

export const cloudlet = (x: number, y: number, scale = 1, color = '#fffdf5') =>
  at(
    x,
    y,
    path('M-34 8C-46 8 -46 -8 -32 -8C-30 -22 -8 -24 -2 -14C6 -22 24 -18 24 -6C38 -8 42 8 28 8Z', color, {
      opacity: 0.85,
    }),
    scale,
  )

/** A plastered wall, lit from the upper left, over a skirting and boards. */
export const room = (wall: string, floor: string = C.woodLit) =>
  rect(0, 0, W, 240, fade(lit(wall, 0.34), wall)) +
  g(clay(2 * W, 480, wall, `room${wall}`), { transform: 'scale(.5)', opacity: 0.55 }) +
  rect(0, 246, W, 62, fade(lit(floor, 0.12), dim(floor, 0.2))) +
  line('M0 260H272M0 280H272M60 246V260M170 246V260M110 260V280M220 260V280', dim(floor, 0.34), 1.6, { opacity: 0.6 }) +
  rect(0, 238, W, 9, fade(dim(wall, 0.12), dim(wall, 0.34)))

/** Lattice window with light behind it. */
export const lattice = (x: number, y: number, w: number, h: number, light = '#fff6d0') => {
  const bars = [1, 2].map(i => `M${x + (w * i) / 3} ${y}V${y + h}M${x} ${y + (h * i) / 3}H${x + w}`).join('')
  return (
    rect(x, y, w, h, light, 4) +
    line(bars, C.wood, 3) +
    rect(x, y, w, h, 'none', 4, { stroke: C.woodDim, strokeWidth: 6 })
  )
}

/** A board on the wall with things on it, from left to right. */
export const shelf = (x: number, y: number, w: number, things: string[] = []) =>
  things.map((thing, i) => at(x + ((i + 0.5) * w) / things.length, y, thing)).join('') +
  rect(x, y, w, 8, C.wood, 3) +
  rect(x, y, w, 3, lit(C.wood, 0.4), 2)

/** Backs of books in a row. */
export const books = (x: number, y: number, w: number, seed = 1) => {
  const random = rng(seed)
  let s = ''
  for (let left = x; left < x + w - 8; ) {
    const width = random.range(8, 14)
    const height = random.range(30, 44)
    const color = random.pick(['#c9603f', '#5f7fae', '#e0a84a', '#6a9a72', '#8a6aa0', '#e8d4b0'])
    s +=
      rect(left, y - height, width - 1, height, color, 2) +
      rect(left + 2, y - height + 7, width - 5, 4, lit(color, 0.5), 1)
    left += width
  }
  return s
}

/** What is far away is paler and a little soft, so that the person stands out. */
export const far = (drawing: string, softness = 0.8) => g(drawing, { filter: blur(softness) })

export const petals = (colors: string[], count: number, seed = 1) => {
  const random = rng(seed)
  return Array.from({ length: count }, () => {
    const x = random.range(0, W)
    const y = random.range(0, H * 0.85)
    return ellipse(x, y, random.range(2.6, 4.4), random.range(1.6, 2.6), random.pick(colors), {
      transform: `rotate(${random.int(0, 180)} ${Math.round(x)} ${Math.round(y)})`,
      opacity: 0.9,
    })
  }).join('')
}
export const glow = (x: number, y: number, r: number, color: string, strength = 0.7) =>
  circle(
    x,
    y,
    r,
    radial([
      [0, color, strength],
      [1, color, 0],
    ]),
  )
export const steam = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    line('M-12 0C-22 -14 -2 -22 -12 -38M6 2C-4 -14 16 -24 6 -44M22 0C12 -12 30 -20 22 -34', '#fffdf5', 6, {
      opacity: 0.55,
    }),
    scale,
  )

/** Paper kite with its tail. */
export const kite = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    line('M0 18Q-10 40 4 52T-4 84', dim(color, 0.1), 2.4) +
      path('M0 -24L20 0L0 26L-20 0Z', color) +
      path('M0 -24L20 0H-20Z', lit(color, 0.4)) +
      line('M0 -24V26M-20 0H20', C.woodDim, 1.8),
    size,
  )

/** Ripe ear on its stalk. */
export const ear = (x: number, y: number, turn: number) =>
  g(
    line('M0 40Q2 10 0 -10', C.leafDim, 4) +
      [0, 1, 2, 3, 4]
        .map(
          i =>
            ellipse(-5, -8 - i * 9, 4, 6.4, C.gold, { transform: `rotate(-24 -5 ${-8 - i * 9})` }) +
            ellipse(5, -12 - i * 9, 4, 6.4, C.goldDim, { transform: `rotate(24 5 ${-12 - i * 9})` }),
        )
        .join(''),
    { transform: `translate(${x} ${y}) rotate(${turn})` },
  )

/** Bowl with something in it. */
export const dish = (x: number, y: number, filling: string) =>
  at(
    x,
    y,
    path('M-20 -6Q-16 12 0 12Q16 12 20 -6Z', '#fffaf0') +
      ellipse(0, -6, 20, 6, lit(filling, 0.2)) +
      ellipse(0, -6.6, 15, 4, filling) +
      line('M-15 4Q0 9 15 4', '#5fa8c4', 2.4),
  )

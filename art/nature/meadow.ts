/**
 * What covers open land and water: grass with blades and flowers, ripples, banks of mist. Grass and ripples fill an area
 * w × h whose upper left corner is (0, 0), with few paths however large it is: cut them off `within` the outline.
 */
import {
  at,
  blot,
  circle,
  curve,
  dim,
  g,
  gradAt,
  line,
  lit,
  n,
  type Pt,
  path,
  type Random,
  repeat,
  rng,
} from '../kit/index.ts'
import { C } from '../palette.ts'

interface Meadow {
  flowers?: string[]
  /** Of blades and flowers: 1 near by, less in the distance. */
  size?: number
  /** Leaves out what grows, where things stand close together: 1 is a meadow, 0 has only its tones. */
  dense?: number
}

/** A meadow on ground of this colour: softly lighter and darker places, blades, bunches of flowers. */
export function meadow(w: number, h: number, colour: string, seed: string, own: Meadow = {}) {
  const { flowers = [C.white, C.gold], size = 1, dense = 1 } = own
  const count = (w * h * dense) / (10000 * size * size)
  return [
    patches(w, h, colour, seed, size),
    blades(w, h, colour, seed, count * 8, size),
    ...flowers.map(petals => bunches(w, h, petals, `${seed}${petals}`, count * 0.5, size)),
  ].join('')
}

const somewhere = (w: number, h: number, random: Random): Pt => [random.range(0, w), random.range(0, h)]

/** Lighter and darker places, flat as the ground is. */
export function patches(w: number, h: number, colour: string, seed: string, size = 1) {
  const random = rng(seed)
  const count = (w * h) / (10000 * size * size)
  const places = (reach: number) =>
    repeat(count, () => {
      const [x, y] = somewhere(w, h, random)
      return flatBlob(x, y, random.range(reach * 0.4, reach) * size, random)
    })
  return path(places(62), lit(colour, 0.22), { opacity: 0.55 }) + path(places(46), dim(colour, 0.12), { opacity: 0.45 })
}
function flatBlob(x: number, y: number, reach: number, random: Random) {
  const corner = (_: unknown, i: number): Pt => {
    const angle = (i / 8) * 6.283
    return [x + Math.cos(angle) * reach * random.range(0.7, 1.1), y + Math.sin(angle) * reach * random.range(0.25, 0.4)]
  }
  return curve(Array.from({ length: 8 }, corner))
}

/** Blades in threes: dark ones, and some that catch the light. */
export function blades(w: number, h: number, colour: string, seed: string, count: number, size = 1) {
  const random = rng(`${seed}blades`)
  const blade = (x: number, y: number, lean: number, up: number) =>
    `M${n(x)} ${n(y)}q${n(lean * 0.15)} ${n(-up)} ${n(lean)} ${n(-up)}`
  const three = () => {
    const [x, y] = somewhere(w, h, random)
    const up = random.range(5, 7) * size
    return blade(x - 2 * size, y, -2.6 * size, up) + blade(x, y, 0, up * 1.5) + blade(x + 2 * size, y, 2.6 * size, up)
  }
  return (
    line(repeat(count * 0.7, three), dim(colour, 0.3), 1.9 * size, { opacity: 0.55 }) +
    line(repeat(count * 0.3, three), lit(colour, 0.6), 1.8 * size, { opacity: 0.75 })
  )
}

/** Flowers, a few of them side by side. */
export function bunches(w: number, h: number, colour: string, seed: string, count: number, size = 1) {
  const random = rng(`${seed}flowers`)
  return repeat(count, () => {
    const [x, y] = somewhere(w, h, random)
    return repeat(random.int(2, 4), () => {
      const [u, v] = [x + random.range(-13, 13) * size, y + random.range(-6, 6) * size]
      return circle(u, v, 3 * size, colour) + circle(u, v, 1.2 * size, C.goldDim)
    })
  })
}

/** Three bent blades, where grass is seen large. */
export const tussock = (x: number, y: number, size: number, colour: string) =>
  at(x, y, line('M0 0q-3 -9 -9 -13M1 0q0 -11 -1 -18M2 0q3 -8 10 -12', colour, 3.5), size)

/** Light on small waves, which keep their distance. `calm` is the room that each has: more on a still lake. */
export function ripples(w: number, h: number, seed: string, calm = 1, colour = '#f2fffa') {
  const random = rng(`${seed}ripples`)
  const [column, row] = [56 * calm, 28]
  const perRow = Math.ceil(w / column)
  const waves = repeat(perRow * Math.ceil(h / row), i => {
    const [x, y] = [(i % perRow) * column + random.range(0, column - 26), (Math.floor(i / perRow) + random.f()) * row]
    const half = random.range(7, 13)
    return `M${n(x)} ${n(y)}q${n(half / 2)} ${n(-half / 3)} ${n(half)} 0t${n(half)} 0`
  })
  return line(waves, colour, 2.4, { opacity: 0.75 })
}

/** A bank of mist about 300 wide; (0, 0) is the middle of its foot. It thins out upwards, so that roofs look out of it. */
export function mistBank(seed = 1, colour = '#fdf8e6') {
  const random = rng(`mist${seed}`)
  const veil = blot(0, -44, 170, 66, colour, 0.85) + blot(0, -12, 180, 40, '#ffffff', 0.9)
  const wisps = [
    [-56, -50, 0.66, 0.7],
    [60, -40, 0.74, 0.75],
    [-34, -8, 1, 0.9],
    [62, 2, 0.82, 0.95],
  ]
  const drift = () => random.range(-14, 14)
  return g([veil, ...wisps.map(([x, y, size, opacity]) => wisp(x + drift(), y, size, opacity, random))])
}
/** Swelling above, without an edge below. */
function wisp(x: number, y: number, size: number, opacity: number, random: Random) {
  const swells = repeat(5, i => {
    const radius = [20, 33, 40, 30, 18][i] * random.range(0.85, 1.12)
    return round([-74, -38, 4, 44, 78][i], 0, radius * 1.25, radius)
  })
  const tones = gradAt(
    [
      [0, '#ffffff', opacity],
      [0.6, '#f4f8f2', opacity * 0.7],
      [1, '#f4f8f2', 0],
    ],
    [0, -42],
    [0, 16],
  )
  return at(x, y, path(swells, tones), size)
}
/** As a path, so that many melt into one. */
const round = (x: number, y: number, rx: number, ry: number) =>
  `M${n(x - rx)} ${n(y)}a${n(rx)} ${n(ry)} 0 1 1 ${n(2 * rx)} 0a${n(rx)} ${n(ry)} 0 1 1 ${n(-2 * rx)} 0Z`

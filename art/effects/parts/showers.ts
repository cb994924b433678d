/** Many small pictures that move alike. Chance is seeded by the numbers given, so a shower is the same at every baking. */
import type { Picture } from '../../baking/Picture.ts'
import { type Pt, rng } from '../../kit/index.ts'
import type { Layer } from '../making/Effect.ts'
import { flare, glide, keys } from '../making/motions.ts'

export const times = (count: number, make: (i: number) => Layer) => Array.from({ length: count }, (_, i) => make(i))

/** Appears at once, and shrinks to nothing in the last third of its life. */
export const dwindle = (seconds: number, size = 1) =>
  keys([0, 0, 'out'], [seconds * 0.15, size], [seconds * 0.62, size, 'in'], [seconds, 0])

interface Burst {
  count: number
  /** How far they fly sideways and upwards. */
  reach: Pt
  /** The share of the reach at which they set out. */
  from?: number
  start?: number
  seconds?: number
  /** How far they have sunk at the end. */
  fall?: number
  size?: number
  /** Degrees that each may turn. */
  spin?: number
}

/** Flies apart from (0, 0) in all directions. */
export function burst(pictures: Picture[], plan: Burst): Layer {
  const { count, reach, from = 0.15, start, seconds = 0.8, fall = 0, size = 1, spin = 160 } = plan
  const random = rng(`${count} ${reach}`)
  const piece = (i: number): Layer => {
    const angle = ((i + random.range(0, 0.6)) / count) * 2 * Math.PI
    const far = Math.max(from + 0.1, [1, 0.62, 0.86, 0.48, 0.74][i % 5] * random.range(0.9, 1))
    const lasts = seconds * random.range(0.75, 1)
    const way = (time: number) => far - (far - from) * (1 - time / lasts) ** 3
    return {
      picture: pictures[i % pictures.length],
      lasts,
      x: time => Math.cos(angle) * reach[0] * way(time),
      y: time => Math.sin(angle) * reach[1] * way(time) + fall * (time / lasts) ** 2,
      rotation: keys([0, 0], [lasts, random.range(-spin, spin)]),
      scale: dwindle(lasts, size * random.range(0.7, 1.1)),
    }
  }
  return { start, children: times(count, piece) }
}

interface Twinkles {
  start?: number
  /** From the first one's beginning to the last one's end; in a loop, its period. */
  seconds: number
  loops?: true
  size?: number
  rise?: number
}

const TWINKLE = 0.6

/** Lights up at one place after the other. */
export function twinkles(
  picture: Picture,
  places: Pt[],
  { start = 0, seconds, loops, size = 1, rise = 0 }: Twinkles,
): Layer {
  const step = loops ? seconds / places.length : (seconds - TWINKLE) / Math.max(1, places.length - 1)
  return {
    children: places.map(([x, y], i) => ({
      picture,
      start: start + i * step,
      lasts: TWINKLE,
      every: loops && seconds,
      x,
      y: glide(y, y - rise, TWINKLE),
      rotation: glide(-25, 15, TWINKLE),
      scale: flare(TWINKLE, size * (i % 2 ? 0.7 : 1)),
    })),
  }
}

/** Is drawn into (0, 0) from all around: what comes before a burst. */
export const gather = (picture: Picture, radius: number, seconds: number): Layer[] =>
  times(14, i => {
    const lasts = seconds * 0.6
    const spark = { picture, x: keys([0, radius, 'in'], [lasts, 0]), scale: dwindle(lasts, i % 2 ? 0.7 : 1.1) }
    return { start: (i / 14) * seconds * 0.4, lasts, rotation: glide(i * 137, i * 137 + 40, lasts), children: [spark] }
  })

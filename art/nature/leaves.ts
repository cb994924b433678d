/** Leaves: one, a mass of them as trees on the map have it, and foliage of single leaves for what is seen large. */
import { bumpy, dim, ellipse, fade, lit, n, path, repeat, rng } from '../kit/index.ts'

const TURN = 6.283

/**
 * The outline of a leaf that starts at (x, y) and points along `angle` (0 = right, 90 = down). `width` is a share of its
 * length. Leaves of one tone are best joined into one path.
 */
export function leaf(x: number, y: number, length: number, angle: number, width = 0.42) {
  const radians = (angle / 360) * TURN
  const [cos, sin] = [Math.cos(radians) * length, Math.sin(radians) * length]
  const place = (along: number, aside: number) =>
    `${n(x + along * cos - aside * sin)} ${n(y + along * sin + aside * cos)}`
  return `M${place(0, 0)}Q${place(0.45, -width)} ${place(1, 0)}Q${place(0.45, width)} ${place(0, 0)}Z`
}

/** A mass of leaves in three tones, lit from the upper left; single leaves show in its light and in its shade. */
export function leaves(x: number, y: number, rx: number, ry: number, colour: string, seed: number) {
  const random = rng(seed)
  const bumps = Math.max(8, Math.min(13, Math.round(rx / 2.6)))
  const some = (from: number, to: number) =>
    repeat(rx / 6, i => {
      const angle = random.range(from, to)
      const reach = random.range(0.4, 0.86)
      return leaf(x + Math.cos(angle) * rx * reach, y + Math.sin(angle) * ry * reach - 2, 8.8, i % 2 ? 31 : 149)
    })
  return (
    path(bumpy(x, y, rx, ry, bumps, random), fade(colour, dim(colour, 0.42), 0.25, 0.1, 0.75, 1)) +
    path(bumpy(x - rx * 0.13, y - ry * 0.17, rx * 0.76, ry * 0.7, 9, random), lit(colour, 0.1)) +
    path(bumpy(x - rx * 0.25, y - ry * 0.36, rx * 0.5, ry * 0.4, 7, random), lit(colour, 0.36)) +
    path(some(-0.5, 2.2), dim(colour, 0.34), { opacity: 0.6 }) +
    path(some(2.4, 5.4), lit(colour, 0.62), { opacity: 0.75 })
  )
}

/** A mass of leaves: its middle, and half its width and height. */
export type Clump = [x: number, y: number, rx: number, ry: number]

/** Tones of foliage, from the shade to the sun. */
export const GREENS = ['#4a9660', '#62ad58', '#80c255', '#a4d65f', '#cdea7d']
export const BLOSSOMS = ['#d9839a', '#ec9fae', '#f8bcc0', '#ffd6d4', '#fff0ea']

/** Single leaves over a dark heart, the lighter the nearer to the sun. `size` is the length of a leaf. */
export function foliage(clumps: Clump[], tones: string[], seed: number | string, size = 10, width = 0.42) {
  const random = rng(seed)
  const mass = ([x, y, rx, ry]: Clump) => {
    const leavesOf = tones.map(() => '')
    for (let i = 0; i < (17 * rx * ry) / size ** 2; i++) {
      const angle = random.f() * TURN
      const reach = Math.sqrt(random.f()) * 0.98
      const [right, low] = [Math.cos(angle) * reach, Math.sin(angle) * reach]
      const light = 0.46 - right * 0.3 - low * 0.6 + random.range(-0.12, 0.12)
      const tone = Math.max(0, Math.min(tones.length - 1, Math.floor(light * tones.length)))
      const length = size * random.range(0.8, 1.25)
      const [stalkX, stalkY] = [x + right * rx - length * 0.2, y + low * ry - length * 0.4]
      leavesOf[tone] += leaf(stalkX, stalkY, length, random.range(11, 155), width)
    }
    const heart = ellipse(x, y + size * 0.2, rx * 0.9, ry * 0.88, dim(tones[0], 0.16))
    return heart + leavesOf.map((outlines, i) => (outlines ? path(outlines, tones[i]) : '')).join('')
  }
  return clumps.map(mass).join('')
}

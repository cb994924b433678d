/**
 * What things are made of, seen from near. Each brush covers an area w × h whose upper left corner is (0, 0): lay it on a
 * wall, a floor or the face of a solid. On what is seen small, a few hints are enough (docs: "Colour, light and line").
 */
import { dim, lit, mix } from './colour.ts'
import { blot, within } from './light.ts'
import { type Random, rng } from './random.ts'
import { at, ellipse, g, line, n, path, rect, repeat } from './shapes.ts'

const area = (w: number, h: number) => `M0 0H${n(w)}V${n(h)}H0Z`

interface Grain {
  upright?: boolean
  /** Between two lines. */
  gap?: number
  knots?: number
}
/** The lines of wood: dark ones, and a few that catch the light. */
export function grain(w: number, h: number, colour: string, seed: string, { upright, gap = 9, knots = 0 }: Grain = {}) {
  const random = rng(seed)
  const [length, breadth] = upright ? [h, w] : [w, h]
  const tones = { dark: '', light: '' }
  for (let side = random.range(2, gap); side < breadth - 1.5; side += random.range(gap * 0.6, gap * 1.5)) {
    const from = random.f() < 0.45 ? 0 : random.range(0, length * 0.5)
    const run = Math.min(length - from, random.range(length * 0.35, length))
    tones[random.f() < 0.3 ? 'light' : 'dark'] += fibre(from, side, run, upright, random)
  }
  return (
    line(tones.dark, dim(colour, 0.45), 1.5, { opacity: 0.4 }) +
    line(tones.light, lit(colour, 0.6), 1.4, { opacity: 0.45 }) +
    repeat(knots, () => knot(random.range(w * 0.15, w * 0.85), random.range(h * 0.25, h * 0.75), colour, upright))
  )
}
function fibre(from: number, side: number, run: number, upright: boolean | undefined, random: Random) {
  const [bend, end] = [random.range(-1.6, 1.6), random.range(-1.4, 1.4)]
  const points = [
    [from, side],
    [run * 0.3, bend],
    [run * 0.6, -bend],
    [run, end],
  ].map(([along, across]) => (upright ? `${n(across)} ${n(along)}` : `${n(along)} ${n(across)}`))
  return `M${points[0]}c${points.slice(1).join(' ')}`
}
function knot(x: number, y: number, colour: string, upright?: boolean) {
  const [rx, ry] = upright ? [2.6, 5] : [5.5, 2.8]
  return (
    ellipse(x, y, rx * 1.9, ry * 1.9, 'none', { stroke: dim(colour, 0.4), strokeWidth: 1.2, opacity: 0.5 }) +
    ellipse(x, y, rx, ry, dim(colour, 0.5), { opacity: 0.6 })
  )
}

/** Boards side by side, with dark joints. */
export function boards(w: number, h: number, count: number, colour: string, seed: string, upright = true) {
  const random = rng(seed)
  const [width, height] = upright ? [w / count, h] : [w, h / count]
  const joint = line(upright ? `M0 0V${n(h)}` : `M0 0H${n(w)}`, dim(colour, 0.55), 2, { opacity: 0.7 })
  return repeat(count, i => {
    const tone = random.f() < 0.5 ? lit(colour, random.range(0, 0.14)) : dim(colour, random.range(0, 0.1))
    const board = rect(0, 0, width, height, tone) + grain(width, height, colour, `${seed}${i}`, { upright, gap: 8 })
    return at(upright ? i * width : 0, upright ? 0 : i * height, board + (i ? joint : ''))
  })
}

interface Bricks {
  /** Of one brick with its joint. */
  size?: [width: number, height: number]
  joint?: number
  mortar?: string
}
/** Courses of bricks or cut stones in four tones. */
export function bricks(w: number, h: number, colour: string, seed: string, own: Bricks = {}) {
  const { size: [width, height] = [40, 16], joint = 3, mortar = mix(colour, '#f2dcc0', 0.55) } = own
  const random = rng(seed)
  const tones = [lit(colour, 0.16), colour, dim(colour, 0.1), dim(colour, 0.2)]
  const shapes = tones.map(() => '')
  for (let course = 0; course * height < h - 1; course++) {
    const [top, foot] = [course * height + joint / 2, Math.min(h, (course + 1) * height - joint / 2)]
    for (let x = course % 2 ? -width / 2 : 0; x < w; x += width) {
      const [left, right] = [Math.max(0, x + joint / 2), Math.min(w, x + width - joint / 2)]
      if (right - left < 3) continue
      const upperEdge = `M${n(left)} ${n(top + 1.5)}q0 -1.5 1.5 -1.5H${n(right - 1.5)}q1.5 0 1.5 1.5`
      shapes[random.int(0, 3)] += `${upperEdge}V${n(foot)}H${n(left)}Z`
    }
  }
  return rect(0, 0, w, h, mortar) + shapes.map((d, i) => (d ? path(d, tones[i]) : '')).join('')
}

/** Clay or old plaster: paler and darker places, with bits of straw in it. */
export function clay(w: number, h: number, colour: string, seed: string) {
  const random = rng(seed)
  const size = (w * h) / 10000
  const places = repeat(Math.ceil(size), () => {
    const tone = random.f() < 0.5 ? lit(colour, 0.4) : dim(colour, 0.28)
    return blot(random.range(0, w), random.range(0, h), random.range(40, 100), random.range(18, 44), tone, 0.5)
  })
  const straws = (count: number) =>
    repeat(count, () => {
      const [length, rise] = [random.range(7, 17), random.range(-0.9, 0.9)]
      const start = `M${n(random.range(6, w - 16))} ${n(random.range(6, h - 8))}`
      return `${start}q${n(length / 2)} ${n((rise * length) / 2 - 1.5)} ${n(length)} ${n(rise * length)}`
    })
  return (
    within(area(w, h), places) +
    line(straws(size * 3), dim(colour, 0.4), 1.7, { opacity: 0.45 }) +
    line(straws(size * 6), lit(colour, 0.8), 1.7, { opacity: 0.6 })
  )
}

/** A crack along a path, with a lit lower lip. */
export const crack = (d: string, colour: string, width = 2.2) =>
  line(d, lit(colour, 0.5), width, { opacity: 0.5, transform: 'translate(1.2 1.8)' }) +
  line(d, dim(colour, 0.55), width, { opacity: 0.75 })

/** Reed, bamboo or willow: strands over and under each other, each field `strand` wide. */
export function mat(w: number, h: number, colour: string, strand = 12) {
  const fields = { across: '', upright: '' }
  for (let row = 0; (row + 1) * strand <= h + 0.5; row++) {
    for (let column = 0; (column + 1) * strand <= w + 0.5; column++) {
      const [x, y, length] = [column * strand, row * strand, strand - 2]
      const [near, far] = [strand * 0.3, strand * 0.72]
      if ((row + column) % 2) {
        fields.across += `M${n(x + 1)} ${n(y + near)}h${n(length)}M${n(x + 1)} ${n(y + far)}h${n(length)}`
      } else fields.upright += `M${n(x + near)} ${n(y + 1)}v${n(length)}M${n(x + far)} ${n(y + 1)}v${n(length)}`
    }
  }
  const width = strand * 0.28
  return (
    line(fields.across, dim(colour, 0.34), width, { opacity: 0.55 }) +
    line(fields.upright, lit(colour, 0.6), width, { opacity: 0.75 })
  )
}

/** The uneven threads of homespun cloth. */
export function threads(w: number, h: number, colour: string, seed: string) {
  const random = rng(seed)
  const some = (direction: 'h' | 'v') =>
    repeat((w * h) / 26, () => `M${n(random.f() * w)} ${n(random.f() * h)}${direction}${n(random.range(0.8, 2.4))}`)
  return (
    line(some('v'), dim(colour, 0.4), 0.55, { opacity: 0.26 }) +
    line(some('h'), lit(colour, 0.7), 0.6, { opacity: 0.22 })
  )
}

/** A seam in cloth or leather. */
export const stitches = (d: string, colour: string, width = 1.1) =>
  line(d, colour, width, { strokeDasharray: `${n(width * 2.4)} ${n(width * 2)}`, opacity: 0.8 })

/** Rows of round roof tiles that run down an area, with their shine and joints. `column` is the width of one row. */
export function tiles(w: number, h: number, colour: string, column = 15) {
  const count = Math.max(1, Math.round(w / column))
  const rows = (shift: number) => repeat(count, i => `M${n(((i + shift) * w) / count)} 0V${n(h)}`)
  const laps = repeat(h / (column * 1.4), i => `M0 ${n((i + 1) * column * 1.4)}H${n(w)}`)
  return g([
    rect(0, 0, w, h, colour),
    within(area(w, h), [
      line(rows(0), dim(colour, 0.4), column * 0.24, { opacity: 0.6 }),
      line(rows(0.42), lit(colour, 0.5), column * 0.2, { opacity: 0.6 }),
      line(laps, dim(colour, 0.4), 1.6, { opacity: 0.35 }),
    ]),
  ])
}

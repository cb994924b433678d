/** Hair that is seen from near: strands that follow the head, and a band of light across them. */
import { curve, dim, line, lit, n, type Pt, path, rng, within } from '../../kit/index.ts'

// ---- on the head -------------------------------------------------------------------------------

/** The round of the head under the hair. */
const HEAD = { x: 1, y: -48, rx: 52, ry: 44 }
const onHead = (angle: number, share: number): Pt => [
  HEAD.x + Math.cos(angle) * HEAD.rx * share,
  HEAD.y + Math.sin(angle) * HEAD.ry * share,
]

/** Strands from one point (a parting, a knot) to all sides, bent around the head. */
function fan([x, y]: Pt, count: number) {
  const random = rng(7)
  return Array.from({ length: count }, (_, i) => {
    const [endX, endY] = onHead((i / count) * Math.PI * 2 + random.range(-0.06, 0.06), 1.05)
    const begin = random.range(0.14, 0.4)
    const [bendX, bendY] = [(x + endX) / 2 + (endX - HEAD.x) * 0.22, (y + endY) / 2 - 7]
    return `M${n(x + (endX - x) * begin)} ${n(y + (endY - y) * begin)}Q${n(bendX)} ${n(bendY)} ${n(endX)} ${n(endY)}`
  })
}

/** A crescent of light between two angles; "share" is its way from the middle of the head to the edge. */
function bandOfLight(from: number, to: number, share: number, width: number) {
  const steps = Array.from({ length: 9 }, (_, i) => i / 8)
  const edge = (side: number) =>
    steps.map(step => onHead(from + (to - from) * step, share + side * width * Math.sin(step * Math.PI) ** 0.7))
  return curve([...edge(1), ...edge(-1).slice(1, -1).reverse()])
}

/** Two strands in three lie in the shade of the third, which shines. */
const inTwoTones = (strands: string[], dark: string, light: string) =>
  line(strands.filter((_, i) => i % 3).join(''), dark, 1, { opacity: 0.48 }) +
  line(strands.filter((_, i) => i % 3 === 0).join(''), light, 1.2, { opacity: 0.45 })

/** Combs the hair inside an outline, away from (or to) the point "root". */
export const combed = (outline: string, colour: string, root: Pt) =>
  within(outline, [
    path(bandOfLight(-2.8, -1.3, 0.78, 0.06), lit(colour, 0.6), { opacity: 0.5 }),
    path(bandOfLight(-1.16, -0.75, 0.8, 0.035), lit(colour, 0.6), { opacity: 0.4 }),
    inTwoTones(fan(root, 46), dim(colour, 0.42), lit(colour, 0.35)),
  ])

// ---- loose -------------------------------------------------------------------------------------

/** A line across loose hair: its left and right end, and its height. */
export type Row = [left: number, right: number, y: number]

/** Strands of uneven length from one line to another: a tail, a beard. */
export function flowing(outline: string, colour: string, from: Row, to: Row) {
  const random = rng(11)
  const strands = Array.from({ length: 15 }, (_, i) => {
    const share = i / 14 + random.range(-0.025, 0.025)
    const [[topX, topY], [lowX, lowY]] = [from, to].map(([left, right, y]): Pt => [left + (right - left) * share, y])
    const along = (way: number): Pt => [topX + (lowX - topX) * way, topY + (lowY - topY) * way]
    const [start, end] = [along(random.range(0.02, 0.3)), along(random.range(0.72, 1))]
    const bendX = (start[0] + end[0]) / 2 + (share - 0.5) * 9 + random.range(-2, 2)
    return `M${start.map(n).join(' ')}Q${n(bendX)} ${n((start[1] + end[1]) / 2)} ${end.map(n).join(' ')}`
  })
  return within(outline, inTwoTones(strands, dim(colour, 0.36), lit(colour, 0.6)))
}

// ---- knots, plaits, curls ----------------------------------------------------------------------

/** Hair wound into a knot. */
export function coil(x: number, y: number, r: number, colour: string) {
  const turn = (share: number) => {
    const s = r * share
    const left = `M${n(x - s)} ${n(y + s * 0.3)}Q${n(x - s * 0.8)} ${n(y - s)} ${n(x + s * 0.2)} ${n(y - s)}`
    return `${left}Q${n(x + s * 1.1)} ${n(y - s * 0.7)} ${n(x + s)} ${n(y + s * 0.4)}`
  }
  return (
    line(turn(0.86) + turn(0.44), dim(colour, 0.42), 1.1, { opacity: 0.55 }) +
    line(turn(0.65) + turn(0.24), lit(colour, 0.4), 1.1, { opacity: 0.45 })
  )
}

/** One bead of a plait: strands that cross from side to side. */
export const twist = (x: number, y: number, colour: string) =>
  line(`M${n(x - 6)} ${n(y + 1)}q5 5 12 -1`, dim(colour, 0.42), 1, { opacity: 0.5 }) +
  line(`M${n(x - 5)} ${n(y - 4)}q4 3.6 8 1`, lit(colour, 0.5), 1.3, { opacity: 0.5 })

/** Small rings all over a curly head, those towards the sun light. */
export function ringlets(colour: string) {
  const random = rng(4)
  const rings = [-84, -75, -66].flatMap((top, row) =>
    Array.from({ length: 6 }, (_, i) => {
      const [x, y] = [-34 + i * 12 + (row % 2) * 6, top + random.range(-2, 2) + Math.abs(i - 2.5) * 2]
      return `M${n(x)} ${n(y)}q${n(random.range(1, 4))} -7 7 -4q3 4 -2 6`
    }),
  )
  return (
    line(rings.join(''), dim(colour, 0.4), 1.5, { opacity: 0.6 }) +
    line(rings.slice(0, 11).join(''), lit(colour, 0.45), 1.3, { opacity: 0.5, transform: 'translate(-1.6 -1.4)' })
  )
}

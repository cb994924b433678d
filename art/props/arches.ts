/** Stone arches that carry a road or a railway. */
import { dim, fade, g, line, lit, n, type Pt, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'

/** The side of a stone bridge that looks at us, from its left end to its right one, with arches over the water. */
export function arches([x, y]: Pt, [endX, endY]: Pt, { aside = 28, drop = 34, count = 2 } = {}) {
  const [dx, dy] = [endX - x, endY - y]
  const length = Math.hypot(dx, dy)
  const span = dx / count
  const openings = repeat(count, i => {
    const [left, right, top] = [(i + 0.14) * span, (i + 0.86) * span, drop * 0.62]
    return `M${n(left)} ${drop + 2}V${n(top)}A${n(span * 0.36)} ${n(drop * 0.46)} 0 0 1 ${n(right)} ${n(top)}V${drop + 2}`
  })
  const joints = repeat(dx / 11, i => `M${n(i * 11 + 4)} ${i % 2 ? 2 : 8}v6`)
  const wall = [
    path(`M4 ${drop + 4}H${n(dx)}l14 8H14Z`, C.shadow, { opacity: 0.2 }),
    rect(0, -2, dx, drop + 2, fade(lit(C.stone, 0.25), dim(C.stone, 0.18)), 0, {
      stroke: C.ink,
      strokeWidth: 2,
      strokeOpacity: 0.75,
    }),
    line(joints, dim(C.stone, 0.35), 1.6, { opacity: 0.6 }),
    path(openings, '#3f8fa3') + line(openings, lit(C.stone, 0.6), 2.4),
  ]
  const corner = `${n(x - (dy / length) * aside)} ${n(y + (dx / length) * aside)}`
  return g(wall, { transform: `matrix(1 ${n(dy / dx)} 0 1 ${corner})` })
}

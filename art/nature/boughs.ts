/** Trunks and boughs: round wood that tapers and bends, lit from the left. */
import { dim, fade, line, lit, n, type Pt, path } from '../kit/index.ts'
import { C } from '../palette.ts'

/** From x y, bending towards x y, to x y; and how thick it begins. */
export type Bough = [x: number, y: number, overX: number, overY: number, toX: number, toY: number, width: number]

/** The direction at right angles to a way, one unit long. */
function aside([fromX, fromY]: Pt, [toX, toY]: Pt): Pt {
  const length = Math.hypot(toX - fromX, toY - fromY) || 1
  return [(fromY - toY) / length, (toX - fromX) / length]
}

/** `foot`: how thick it begins, as a share of its width to each side. */
export function bough([x, y, overX, overY, toX, toY, width]: Bough, foot = 0.5) {
  const low = aside([x, y], [overX, overY])
  const high = aside([overX, overY], [toX, toY])
  const place = (from: Pt, direction: Pt, far: number) =>
    `${n(from[0] + direction[0] * far)} ${n(from[1] + direction[1] * far)}`
  /** Start, bend and end of a line along the wood; 0 is its middle, -1 and 1 are its edges. */
  const along = (side: number) => [
    place([x, y], low, width * foot * side),
    place([overX, overY], low, width * 0.36 * side),
    place([toX, toY], high, width * 0.3 * side),
  ]
  function band(from: number, to: number) {
    const [start, bend, end] = along(from)
    const [backStart, backBend, backEnd] = along(to)
    return `M${start}Q${bend} ${end}L${backEnd}Q${backBend} ${backStart}Z`
  }
  // A bough that grows upwards has its right edge at 1, one that hangs down at -1.
  const sunny = toY < y ? -1 : 1
  const [start, bend, end] = along(sunny * 0.6)
  return (
    path(band(-1, 1), C.wood) +
    path(band(sunny * -0.2, -sunny), dim(C.wood, 0.3)) +
    line(`M${start}Q${bend} ${end}`, lit(C.wood, 0.35), Math.max(1.4, width * 0.16), { opacity: 0.8 })
  )
}

/** The lowest piece: it stands on its roots, and grass grows between them. */
export function stem(trunk: Bough) {
  const [x, y, , , , , width] = trunk
  const place = (aside: number, up: number, lower = 0) => `${n(x + width * aside)} ${n(y - width * up + lower)}`
  const roots = [
    `M${place(-0.5, 0.7)}Q${place(-0.7, 0, -1)} ${place(-1.25, 0, 1)}Q${place(-0.5, 0, 4)} ${place(-0.1, 0, 1)}`,
    `Q${place(0.4, 0, 6)} ${place(1.2, 0, 1)}Q${place(0.75, 0, -1)} ${place(0.5, 0.7)}Z`,
  ].join('')
  const grass = `M${place(0.5, 0, 3)}q-1 -5 -4 -7q4 0 5.4 3q.6 -5 3.6 -8q.6 5 -.6 8q2 -3 5.4 -3q-3.4 3 -4.4 7Z`
  return path(roots, fade(C.wood, dim(C.wood, 0.34), 0, 0, 1, 0.2)) + bough(trunk, 0.6) + path(grass, C.tuft)
}

/** A trunk with its boughs, which begin behind it. */
export const wood = ([trunk, ...boughs]: Bough[]) => boughs.map(each => bough(each)).join('') + stem(trunk)

/** Shapes of ground that follow from the neighbours. */
import { n, points, poly } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'

/** One tile; its front corner is the origin. */
export const tile = frame(1, 1)
/** The whole tile, with a little overlap against seams. */
export const DIAMOND = poly(points('0 0.6, 75.8 -37.5, 0 -75.6, -75.8 -37.5'))

/**
 * Neighbours that continue the same terrain.
 * Sides: nx = towards -x (upper left), ny = upper right, px = lower right, py = lower left.
 * Corners: nn, pn, pp, np (x sign, y sign).
 */
export interface Near {
  nx?: boolean
  ny?: boolean
  px?: boolean
  py?: boolean
  nn?: boolean
  pn?: boolean
  pp?: boolean
  np?: boolean
}

/** A place near a corner: a = distance from the side walked along, b = distance from the next side. */
type Corner = (a: number, b: number) => string

/**
 * The region that a terrain covers in its tile: rounded where it ends, open where it continues.
 * "inset" is the distance kept from a side that ends, "overlap" reaches into a neighbour that continues.
 */
export function blob(near: Near, inset: number, z = 0, overlap = -0.012): string {
  const place = (x: number, y: number) => tile(x, y, z).map(n).join(' ')
  const bend = inset + 0.24
  const corner = (side: boolean | undefined, next: boolean | undefined, diagonal: boolean | undefined, at: Corner) => {
    if (!side && !next) return `${at(inset, bend)}Q${at(inset, inset)} ${at(bend, inset)}`
    if (!side) return `${at(inset, overlap)}L${at(inset, overlap)}`
    if (!next) return `${at(overlap, inset)}L${at(overlap, inset)}`
    if (diagonal) return at(overlap, overlap)
    return `${at(overlap, inset)}Q${at(inset, inset)} ${at(inset, overlap)}`
  }
  const corners = [
    corner(near.nx, near.ny, near.nn, (a, b) => place(a, b)),
    corner(near.ny, near.px, near.pn, (a, b) => place(1 - b, a)),
    corner(near.px, near.py, near.pp, (a, b) => place(1 - a, 1 - b)),
    corner(near.py, near.nx, near.np, (a, b) => place(b, 1 - a)),
  ]
  return `M${corners.join('L')}Z`
}

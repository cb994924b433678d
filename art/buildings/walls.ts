/** Low walls with a cap of tiles round a yard, and the gate in them. */
import { at, dim, line, lit, n, onWall, open, type Pt, path, poly, rect } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'

/** Level, place, drawing: as a growing building wants it. */
type Thing = [since: number, x: number, y: number, svg: string]
const HEIGHT = 30
const STEP = 0.5

/** One piece of wall; (0, 0) is its end towards the viewer. */
function piece(length: number, alongX: boolean, colour: string, cap: string) {
  const f = alongX ? frame(length, 0) : frame(0, length)
  const far: Pt = alongX ? [0, 0] : [0, 0]
  const near: Pt = alongX ? [length, 0] : [0, length]
  const face = [f(...far, 0), f(...near, 0), f(...near, HEIGHT), f(...far, HEIGHT)]
  const tone = alongX ? colour : dim(colour, 0.2)
  const top = open([f(...far, HEIGHT + 2), f(...near, HEIGHT + 2)])
  const foot = open([f(...far, 3), f(...near, 3)])
  return (
    path(poly(face), tone) +
    line(foot, dim(C.stone, alongX ? 0.1 : 0.3), 7) +
    line(top, dim(cap, 0.35), 12) +
    line(top, cap, 8) +
    at(0, -2, line(top, lit(cap, 0.45), 2.4))
  )
}

/** Wall from one place to another, along x or y, in pieces that sort well with what stands near them. */
export function yardWall(
  from: Pt,
  to: Pt,
  since: number,
  colour: string = C.plaster,
  cap: string = '#8a94a8',
): Thing[] {
  const alongX = from[1] === to[1]
  const [start, end] = alongX ? [from[0], to[0]] : [from[1], to[1]]
  const [low, high] = [Math.min(start, end), Math.max(start, end)]
  const count = Math.max(1, Math.round((high - low) / STEP))
  const length = (high - low) / count
  return Array.from({ length: count }, (_, i): Thing => {
    const near = low + (i + 1) * length
    const [x, y] = alongX ? [near, from[1]] : [from[0], near]
    return [since, x, y, piece(length + 0.01, alongX, colour, cap)]
  })
}

/** A gate of 0.7 tiles in a wall along x; "start" is its left end. */
export function gateway([x, y]: Pt, since: number, roofColour: string): Thing[] {
  const width = 52.5
  const pillar = (left: number) => rect(left, -52, 7, 52, C.red) + rect(left, -52, 2, 52, lit(C.red, 0.35))
  const art =
    pillar(0) +
    pillar(width - 7) +
    rect(0, -54, width, 8, C.door) +
    path(`M-12 -52Q${width / 2} -62 ${n(width + 12)} -52L${n(width + 2)} -70H-2Z`, roofColour) +
    line(`M-13 -53Q${width / 2} -62 ${n(width + 13)} -53`, dim(roofColour, 0.35), 4) +
    line(`M-3 -70H${n(width + 3)}`, dim(roofColour, 0.3), 7) +
    line(`M-3 -71.5H${n(width + 3)}`, lit(roofColour, 0.4), 2)
  const flat = onWall(-width, -width / 2, art)
  return [[since, x + 0.7, y + 0.01, flat]]
}

/** The ground of a field: soil in ridges, and what frames it. */
import { at, fade, line, type Pt, path, poly, segment } from '../kit/index.ts'
import type { Frame } from '../kit/iso.ts'
import { C } from '../palette.ts'

const MARGIN = 0.09
const FRAME = 0.06

const corners = (f: Frame, z: number): Pt[] => {
  const [right, front] = [f.w - MARGIN, f.l - MARGIN]
  return [f(MARGIN, MARGIN, z), f(right, MARGIN, z), f(right, front, z), f(MARGIN, front, z)]
}
export const groundShade = (f: Frame) => path(poly(corners(f, -4)), C.shadow, { opacity: 0.2 })

/** The bed of soil, a little above the ground. */
export function soil(f: Frame, tilled: boolean) {
  const [top, low] = [corners(f, 4), corners(f, -3)]
  const side = [low[3], low[2], low[1], top[1], top[0], top[3]]
  return path(poly(side), C.soilDim) + path(poly(top), tilled ? C.soil : '#a87753')
}

/** Where the rows of a field run, from back to front. */
export function rowsOf(f: Frame) {
  const count = Math.round(f.l * 2.6)
  return Array.from({ length: count }, (_, i) => MARGIN + 0.1 + ((i + 0.5) * (f.l - 2 * MARGIN - 0.2)) / count)
}
/** The places in a row. */
export function placesOf(f: Frame) {
  const count = Math.round(f.w * 2.7)
  return Array.from({ length: count }, (_, i) => MARGIN + 0.12 + ((i + 0.5) * (f.w - 2 * MARGIN - 0.24)) / count)
}

export function ridge(f: Frame, y: number) {
  const [ax, ay] = f(MARGIN + 0.06, y, 5)
  const [bx, by] = f(f.w - MARGIN - 0.06, y, 5)
  return (
    line(segment([ax, ay + 4], [bx, by + 4]), C.soilDim, 7, { opacity: 0.75 }) +
    line(segment([ax, ay], [bx, by]), '#b8835c', 8) +
    line(segment([ax + 2, ay - 2.4], [bx - 2, by - 2.4]), '#d2a074', 2.4, { opacity: 0.9 })
  )
}

export interface Edging {
  light: string
  dark: string
  /** Height of the posts and of the beam. */
  post: number
  beam: number
}
export const WOODEN: Edging = { light: C.woodLit, dark: C.woodDim, post: 14, beam: 6 }
/** The frame: its two far sides are drawn before the plants, its near ones after them. */
export function border(f: Frame, { light, dark, post, beam: width }: Edging = WOODEN) {
  const [right, front] = [f.w - FRAME, f.l - FRAME]
  const beam = (a: Pt, b: Pt) =>
    width === 0
      ? ''
      : line(segment(f(...a, 5), f(...b, 5)), dark, width) +
        line(segment(f(...a, 6.6), f(...b, 6.6)), light, width * 0.43)
  const stake = (x: number, y: number) =>
    post === 0 ? '' : at(...f(x, y), path(`M-4 2V${-post}L0 ${-post - 3}L4 ${-post}V2Z`, fade(light, dark, 0, 0, 1, 0)))
  return {
    far: beam([FRAME, FRAME], [right, FRAME]) + beam([FRAME, FRAME], [FRAME, front]) + stake(FRAME, FRAME),
    near:
      beam([FRAME, front], [right, front]) +
      beam([right, front], [right, FRAME]) +
      stake(right, FRAME) +
      stake(FRAME, front) +
      stake(right, front),
  }
}

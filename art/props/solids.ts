/** Simple bodies that most things are built from. They stand on (0, 0); boxes have their front corner there. */
import { at, dim, ellipse, line, lit, n, open, type Pt, path } from '../kit/index.ts'
import { box, frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { round } from './shade.ts'

/** A circle on the ground is this much flatter than wide. */
const FLAT = 0.45

/** Upright round body; "top" is its radius above. */
export function drum(r: number, height: number, colour: string, top = r, lid = lit(colour, 0.3)) {
  const foot = `A${r} ${n(r * FLAT)} 0 0 1 ${-r} 0Z`
  return (
    path(`M${-r} 0L${-top} ${-height}H${top}L${r} 0${foot}`, round(colour)) + ellipse(0, -height, top, top * FLAT, lid)
  )
}

/** Hoops around a drum at these heights. */
export const hoops = (r: number, heights: number[], colour: string, width = 2) =>
  heights.map(z => line(`M${-r} ${-z}A${r} ${n(r * FLAT)} 0 0 0 ${r} ${-z}`, colour, width)).join('')

/** Box of w x l tiles and a height in pixels; z lifts it. */
export const slab = (w: number, l: number, height: number, colour: string, z = 0) =>
  box(frame(w, l), 0, 0, w, l, z, z + height, colour)

/** Upright pole with light on its left. */
export const pole = (x: number, y: number, height: number, width = 4.6, colour: string = C.wood) =>
  line(`M${x} ${y}v${-height}`, dim(colour, 0.35), width) +
  line(`M${x - width * 0.18} ${y}v${-height}`, lit(colour, 0.35), width * 0.4)

/** Beam between two points. */
export const beam = (a: Pt, b: Pt, width = 4.6, colour: string = C.wood) =>
  line(open([a, b]), dim(colour, 0.35), width) +
  at(-0.3, -width * 0.18, line(open([a, b]), lit(colour, 0.35), width * 0.4))

/** Table of w x l tiles with its front corner at (0, 0). */
export function table(w: number, l: number, height: number, colour: string = C.woodLit) {
  const f = frame(w, l)
  const leg = (x: number, y: number) => pole(...f(x, y, 0), height, 3.6, C.wood)
  const legs = leg(0.05, l - 0.05) + leg(w - 0.05, 0.05) + leg(w - 0.05, l - 0.05)
  const shade = ellipse(...f(w / 2 + 0.06, l / 2), (w + l) * 34, (w + l) * 15, C.shadow, { opacity: 0.22 })
  return shade + legs + slab(w, l, 4, colour, height)
}

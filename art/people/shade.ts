/** The three tones that every rounded form of a person is painted with, and the soft line around each part. */
import { clip, contour, dim, g, grad, line, lit, type Pt } from '../kit/index.ts'

/** Light from the upper left, the colour itself, coloured shade at the lower right. */
export const shaded = (c: string) =>
  grad(
    [
      [0, lit(c, 0.22)],
      [0.45, c],
      [1, dim(c, 0.26)],
    ],
    0,
    0,
    1,
    0.15,
  )

/** A fold, seam or strand of hair: a darker tone of the same colour. */
export const seam = (d: string, c: string, width = 2, opacity = 0.55) => line(d, dim(c, 0.38), width, { opacity })

const LINE = '#5b3540'

/**
 * A part with its contour. Where it hangs on another part of the same body (a forearm on an upper arm, a neck
 * on a trunk), the contour is left out above "from" or below "to", so that no line crosses the body.
 */
export function outlined(shape: string, width: number, { from = -300, to = 300, pad = 40 } = {}) {
  if (!shape) return ''
  const drawn = g(shape, { filter: contour(width, LINE, 0.95, pad) })
  const whole = from === -300 && to === 300
  return whole ? drawn : g(drawn, { clipPath: clip(`M-300 ${from}H300V${to}H-300Z`) }) + shape
}

/** Places for a printed pattern: rows, every other one shifted by half a step. */
export const places = (from: Pt, step: Pt, columns: number, rows: number): Pt[] =>
  Array.from({ length: columns * rows }, (_, i) => {
    const column = i % columns
    const row = Math.floor(i / columns)
    return [from[0] + column * step[0] + (row % 2) * step[0] * 0.5, from[1] + row * step[1]]
  })

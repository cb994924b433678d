/** Brings every drawing to the same optical size, in the middle of its frame. */
import { Resvg } from '@resvg/resvg-js'
import { at, doc, g, n } from '../kit/index.ts'

/** The measured field: so wide that no drawing crosses its border, not even the hidden feet of a portrait. */
const REACH = 190
/** Paler than this does not count (of 255); ground shadows do, lest the frame cuts them. */
const FAINT = 40
const LONGEST = 116
/** Long thin things may be longer than round ones: this holds for the root of the area. */
const EVEN = 103

interface Bounds {
  left: number
  top: number
  width: number
  height: number
}

/** What is visible of a drawing, measured on its pixels, since clipped parts must not count. */
function bounds(drawing: string): Bounds {
  const svg = doc(-REACH, -REACH, 2 * REACH, 2 * REACH, drawing)
  const { pixels, width, height } = new Resvg(svg, { font: { loadSystemFonts: false } }).render()
  let [left, right, top, bottom] = [width, 0, height, 0]
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3] < FAINT) continue
      left = Math.min(left, x)
      right = Math.max(right, x + 1)
      top = Math.min(top, y)
      bottom = Math.max(bottom, y + 1)
    }
  }
  return { left: left - REACH, top: top - REACH, width: right - left, height: bottom - top }
}

/** The drawing, centred and scaled to its frame of 128 x 128. */
export function fitToFrame(drawing: string) {
  const { left, top, width, height } = bounds(drawing)
  const scale = Math.min(LONGEST / Math.max(width, height), EVEN / Math.sqrt(width * height))
  const shift = at(-left - width / 2, -top - height / 2, drawing)
  return g(shift, { transform: `scale(${n(scale)})` })
}

/** From drawing to pixels. The work runs beside the main thread: start several at a time. */
import { renderAsync } from '@resvg/resvg-js'
import { doc } from '../kit/index.ts'
import type { Picture } from './Picture.ts'

/** RGBA, with the colours multiplied by alpha. */
export interface Pixels {
  data: Buffer
  width: number
  height: number
}

export interface Raster extends Pixels {
  /** The drawn field in pixels. Its edge may lie within the last one. */
  size: [width: number, height: number]
  /** Where the drawing's (0, 0) lies: 0 to 1, from the upper left. */
  anchor: [number, number]
}

/** The renderer fails on filters that reach far over the border of its field, as those of cropped people do. */
const MARGIN = 130
/** Pixels fainter than this do not count when the borders are cut off. */
const FAINT = 2

export async function rasterize({ svg, field: [x, y, width, height], scale, trim }: Picture): Promise<Raster> {
  const edge = trim ? 0 : Math.round(MARGIN * scale)
  const margin = edge / scale
  const around = doc(x - margin, y - margin, width + 2 * margin, height + 2 * margin, svg)
  const image = await renderAsync(around, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } })
  const whole = { data: image.pixels, width: image.width, height: image.height }
  const area = trim
    ? visibleArea(whole)
    : { left: edge, top: edge, width: pixelsFor(width * scale), height: pixelsFor(height * scale) }
  const size: Raster['size'] = trim ? [area.width, area.height] : [width * scale, height * scale]
  const anchor: Raster['anchor'] = [(edge - x * scale - area.left) / size[0], (edge - y * scale - area.top) / size[1]]
  return { ...cutOut(whole, area), size, anchor }
}

/** Products such as 1.5 × 98.0000001 are whole. */
const pixelsFor = (length: number) => Math.ceil(length - 1e-3)

type Area = Record<'left' | 'top' | 'width' | 'height', number>

function cutOut(whole: Pixels, { left, top, width, height }: Area): Pixels {
  const data = Buffer.alloc(width * height * 4)
  for (let row = 0; row < height; row++) {
    const start = ((top + row) * whole.width + left) * 4
    whole.data.copy(data, row * width * 4, start, start + width * 4)
  }
  return { data, width, height }
}

function visibleArea({ data, width, height }: Pixels): Area {
  let [left, top, right, bottom] = [width, height, 0, 0]
  for (let y = 0, i = 3; y < height; y++) {
    for (let x = 0; x < width; x++, i += 4) {
      if (data[i] <= FAINT) continue
      if (x < left) left = x
      if (x > right) right = x
      if (y < top) top = y
      bottom = y
    }
  }
  if (right < left) return { left: 0, top: 0, width: 1, height: 1 }
  return { left, top, width: right - left + 1, height: bottom - top + 1 }
}

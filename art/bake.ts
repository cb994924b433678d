/** From drawing to game file: one sprite as a trimmed picture that knows its anchor. */
import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import sharp from 'sharp'
import { doc } from './kit/index.ts'

export interface Trimmed {
  w: number
  h: number
  /** Where the sprite's (0, 0) lies in the picture, 0..1. */
  ax: number
  ay: number
}
export interface Baked extends Trimmed {
  file: string
  bytes: number
}
/** The area to draw: x, y, width, height. */
export type Field = readonly [number, number, number, number] | number[]

const FIELD: Field = [-420, -520, 840, 600]
/** Pixels fainter than this do not count when the borders are cut off. */
const FAINT = 2
export const QUALITY = { quality: 88, alphaQuality: 95 }

/** The smallest rectangle that holds all visible pixels. */
function visible(pixels: Buffer, width: number, height: number) {
  let [left, top, right, bottom] = [width, height, 0, 0]
  for (let y = 0, i = 3; y < height; y++) {
    for (let x = 0; x < width; x++, i += 4) {
      if (pixels[i] <= FAINT) continue
      if (x < left) left = x
      if (x > right) right = x
      if (y < top) top = y
      if (y > bottom) bottom = y
    }
  }
  const isEmpty = right < left
  return isEmpty
    ? { left: 0, top: 0, width: 1, height: 1 }
    : { left, top, width: right - left + 1, height: bottom - top + 1 }
}

/** Draws a sprite and cuts off its empty border. */
export async function trim(svg: string, scale: number, [x, y, w, h]: Field = FIELD) {
  const options = { fitTo: { mode: 'zoom' as const, value: scale }, font: { loadSystemFonts: false } }
  const { width, height, pixels } = await renderAsync(doc(x, y, w, h, svg), options)
  const area = visible(pixels, width, height)
  const raw = { width, height, channels: 4 as const, premultiplied: true }
  const size: Trimmed = {
    w: area.width,
    h: area.height,
    ax: (-x * scale - area.left) / area.width,
    ay: (-y * scale - area.top) / area.height,
  }
  return { ...size, image: sharp(pixels, { raw }).extract(area) }
}

/** Runs beside others: start several at a time. */
export async function bake(file: string, svg: string, scale: number, field?: Field): Promise<Baked> {
  const { image, ...size } = await trim(svg, scale, field)
  return { file, ...size, bytes: (await image.webp(QUALITY).toFile(file)).size }
}

const AT_ONCE = 8
/** Does the same with every entry of a list, a few at a time, and keeps the order. */
export async function inTurn<T, R>(list: T[], work: (entry: T) => Promise<R>): Promise<R[]> {
  const done: R[] = []
  for (let i = 0; i < list.length; i += AT_ONCE) done.push(...(await Promise.all(list.slice(i, i + AT_ONCE).map(work))))
  return done
}

/** The renderer fails on filters that cross the border of its field, as those of people do. */
const MARGIN = 130

/** Draws exactly one frame: x, y, width, height. What reaches out of it is cut off. */
export async function bakeFrame(file: string, svg: string, scale: number, [x, y, w, h]: Field) {
  const options = { fitTo: { mode: 'zoom' as const, value: scale }, font: { loadSystemFonts: false } }
  const around = doc(x - MARGIN, y - MARGIN, w + 2 * MARGIN, h + 2 * MARGIN, svg)
  const { width, height, pixels } = await renderAsync(around, options)
  const [edge, inWidth, inHeight] = [MARGIN, w, h].map(value => Math.round(value * scale))
  const inner = sharp(pixels, { raw: { width, height, channels: 4, premultiplied: true } })
    .extract({ left: edge, top: edge, width: inWidth, height: inHeight })
    .webp(QUALITY)
  mkdirSync(dirname(file), { recursive: true })
  return (await inner.toFile(file)).size
}

/**
 * Bakes all ground tiles into one picture, in two sizes with the same layout: a sharp one, and a small one for the
 * view from afar, which would shimmer otherwise. Tiles are diamonds and stand like bricks, so little room is lost.
 */
import sharp, { type OverlayOptions } from 'sharp'
import { TILE_H, TILE_W } from '../../map/geometry.ts'
import { clip, doc, g, png } from '../kit/index.ts'

/** Each tile is drawn this many map pixels past its edge: filtering never meets an empty pixel. */
const BLEED = 2
const GAP = 5
const STEP_X = TILE_W + GAP * 2
const STEP_Y = (TILE_H + GAP + 1) / 2
const PER_ROW = 8
/** Both sizes need whole pixels, so every measure is even. */
const even = (v: number) => Math.ceil(v / 2) * 2

export interface Atlas {
  /** Sharpest first. `scale` = picture pixels per map pixel. */
  images: { file: string; scale: number }[]
  /** Size and the middle of each tile, in map pixels: divide by the size to get texture coordinates. */
  width: number
  height: number
  centres: Record<number, [number, number]>
}

const centreOf = (i: number): [number, number] => {
  const row = Math.floor(i / PER_ROW)
  const column = i % PER_ROW
  return [even((column + 0.5 + (row % 2) / 2) * STEP_X), even((row + 1) * STEP_Y + GAP / 2)]
}

const HALF_W = TILE_W / 2 + BLEED * 2
const HALF_H = TILE_H / 2 + BLEED
const outline = clip(`M0 ${-HALF_H}L${HALF_W} 0L0 ${HALF_H}L${-HALF_W} 0Z`)

function drawAt([x, y]: [number, number], svg: string, scale: number): OverlayOptions {
  const w = even(HALF_W)
  const h = even(HALF_H)
  const picture = png(doc(-w, -h, w * 2, h * 2, g(svg, { clipPath: outline })), scale)
  return { input: picture, left: (x - w) * scale, top: (y - h) * scale }
}

export async function bakeAtlas(folder: string, drawings: Map<number, string>): Promise<Atlas> {
  const images = [
    { file: 'tiles.webp', scale: 1.5 },
    { file: 'tiles-far.webp', scale: 0.5 },
  ]
  const rows = Math.ceil(drawings.size / PER_ROW)
  const width = even((PER_ROW + 0.5) * STEP_X)
  const height = even((rows + 1) * STEP_Y + GAP)
  const centres = Object.fromEntries([...drawings.keys()].map((id, i) => [id, centreOf(i)]))
  for (const { file, scale } of images) {
    const canvas = sharp({
      create: { width: width * scale, height: height * scale, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } },
    })
    const parts = [...drawings].map(([id, svg]) => drawAt(centres[id], svg, scale))
    await canvas
      .composite(parts)
      .webp({ quality: 90, alphaQuality: 95, smartSubsample: true })
      .toFile(folder + file)
  }
  return { images, width, height, centres }
}

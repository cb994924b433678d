/** Draws the ground of a view from the baked tiles, pixel by pixel, as a graphics card does. */
import sharp from 'sharp'
import type { Atlas } from '../../art/map/atlas.ts'
import { indexOf, SIZE, toGround } from '../geometry.ts'

export interface View {
  /** Map pixel in the middle. */ x: number
  y: number
  scale: number
  width: number
  height: number
}
export interface Picture {
  data: Uint8ClampedArray
  width: number
  height: number
}

async function load(file: string): Promise<Picture> {
  const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true })
  return {
    data: new Uint8ClampedArray(data.buffer, data.byteOffset, data.length),
    width: info.width,
    height: info.height,
  }
}

/** Adds one filtered pixel of the tile picture over `out` (red, green, blue; 0 to 255). */
function blend(image: Picture, x: number, y: number, out: Float32Array) {
  const x0 = Math.floor(x - 0.5)
  const y0 = Math.floor(y - 0.5)
  const fx = x - 0.5 - x0
  const fy = y - 0.5 - y0
  let r = 0
  let g = 0
  let b = 0
  let a = 0
  for (let j = 0; j < 2; j++) {
    for (let i = 0; i < 2; i++) {
      const k = ((y0 + j) * image.width + x0 + i) * 4
      const share = ((i ? fx : 1 - fx) * (j ? fy : 1 - fy) * image.data[k + 3]) / 255
      r += image.data[k] * share
      g += image.data[k + 1] * share
      b += image.data[k + 2] * share
      a += share
    }
  }
  out[0] = out[0] * (1 - a) + r
  out[1] = out[1] * (1 - a) + g
  out[2] = out[2] * (1 - a) + b
}

/** Where a pixel of the view lies on the ground, in drawn tiles: these are half a tile lower than the game's. */
function drawnTileAt(view: View, px: number, py: number) {
  const x = view.x + (px + 0.5 - view.width / 2) / view.scale
  const y = view.y - (py + 0.5 - view.height / 2) / view.scale
  const at = toGround(x, y)
  return { x: at.x - 0.5, y: at.y - 0.5 }
}

export async function drawGround(view: View, layers: Uint16Array[], tiles: Atlas, folder: string): Promise<Picture> {
  // The smallest picture that is still sharp at this scale.
  const { file, scale } = tiles.images.findLast(i => i.scale >= view.scale * 0.9) ?? tiles.images[0]
  const image = await load(folder + file)
  const out = new Uint8ClampedArray(view.width * view.height * 4)
  const pixel = new Float32Array(3)

  /** Lays the tiles of all layers over each other. */
  function drawPixel(x: number, y: number) {
    const tx = Math.floor(x)
    const ty = Math.floor(y)
    pixel.fill(0)
    if (tx < 0 || ty < 0 || tx >= SIZE || ty >= SIZE) return
    for (const layer of layers) {
      const centre = tiles.centres[layer[indexOf(tx, ty)]]
      if (!centre) continue
      const u = centre[0] + (x - tx - y + ty) * 75
      const v = centre[1] + (x - tx + y - ty - 1) * 37.5
      blend(image, u * scale, v * scale, pixel)
    }
  }

  for (let py = 0; py < view.height; py++) {
    for (let px = 0; px < view.width; px++) {
      const { x, y } = drawnTileAt(view, px, py)
      drawPixel(x, y)
      out.set([pixel[0], pixel[1], pixel[2], 255], (py * view.width + px) * 4)
    }
  }
  return { data: out, width: view.width, height: view.height }
}

/** A PNG file of these pixels, top row first. */
import { canvasFromPixels } from './canvasFromPixels.ts'
import type { Pixels } from './Pixels.ts'

export const pngFromPixels = (pixels: Pixels) =>
  new Promise<Blob>((resolve, reject) => {
    canvasFromPixels(pixels).toBlob(png => (png ? resolve(png) : reject(new Error('The picture cannot be encoded'))))
  })

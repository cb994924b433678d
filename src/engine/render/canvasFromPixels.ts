/** A canvas that holds these pixels, top row first. */
import type { Pixels } from './Pixels.ts'

export function canvasFromPixels({ data, width, height }: Pixels) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')!.putImageData(new ImageData(data, width, height), 0, 0)
  return canvas
}

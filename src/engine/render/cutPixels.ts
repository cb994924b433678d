/** From what the graphics card holds (top row first, colours multiplied by alpha) to the plain pixels of a rectangle. */
import type { Rect } from '../geometry.ts'
import type { Pixels } from './Pixels.ts'

type Source = Omit<Pixels, 'data'> & { data: ArrayLike<number> }

/** `rect` counts from the lower left corner. What lies outside the source is transparent. */
export function cutPixels(source: Source, rect: Rect, firstRow: 'top' | 'bottom'): Pixels {
  const [left, bottom, width, height] = [rect.x, rect.y, rect.width, rect.height].map(Math.floor)
  const data = new Uint8ClampedArray(width * height * 4)
  const endColumn = Math.min(width, source.width - left)
  for (let row = 0; row < height; row++) {
    const sourceRow = source.height - 1 - bottom - (firstRow === 'top' ? height - 1 - row : row)
    for (let column = Math.max(0, -left); column < endColumn; column++) {
      const from = (sourceRow * source.width + left + column) * 4
      const to = (row * width + column) * 4
      const alpha = source.data[from + 3]
      if (!alpha) continue
      for (let channel = 0; channel < 3; channel++) data[to + channel] = (source.data[from + channel] * 255) / alpha
      data[to + 3] = alpha
    }
  }
  return { data, width, height }
}

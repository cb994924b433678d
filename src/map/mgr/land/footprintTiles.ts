/** The tiles under a building: its front tile and those behind it, row by row. */
import type { Point } from '../../../engine/index.ts'
import type { Size } from '../../mapDefine.ts'

export function footprintTiles(frontX: number, frontY: number, { width, height }: Size) {
  const tiles: Point[] = []
  for (let y = frontY - height + 1; y <= frontY; y++) {
    for (let x = frontX - width + 1; x <= frontX; x++) tiles.push({ x, y })
  }
  return tiles
}

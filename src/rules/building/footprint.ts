/** The tiles that a building covers: they lie behind its front tile, and a flipped one swaps width and length. */
import type { BuildingDescRow } from '../../../tables/generated/Tables.ts'

export interface Place {
  posX: number
  posY: number
  /** 0 normal, 1 flipped. */
  direction: number
}

/** Both ends included. */
export interface Footprint {
  minX: number
  minY: number
  maxX: number
  maxY: number
}

export function footprint({ width, length }: Pick<BuildingDescRow, 'width' | 'length'>, place: Place): Footprint {
  const [alongX, alongY] = place.direction === 0 ? [width, length] : [length, width]
  return { minX: place.posX - alongX + 1, minY: place.posY - alongY + 1, maxX: place.posX, maxY: place.posY }
}

export const overlap = (a: Footprint, b: Footprint) =>
  a.minX <= b.maxX && b.minX <= a.maxX && a.minY <= b.maxY && b.minY <= a.maxY

export function tilesOf({ minX, minY, maxX, maxY }: Footprint): [x: number, y: number][] {
  const tiles: [number, number][] = []
  for (let y = minY; y <= maxY; y++) for (let x = minX; x <= maxX; x++) tiles.push([x, y])
  return tiles
}

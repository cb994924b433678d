/**
 * Turns a square of tiles into triangles. Each tile is a diamond, not a rectangle: neighbours have their corners at
 * the very same places, so no seam can open at any scale.
 */
import type { TileMapData } from '../formats/TileMapData.ts'

export interface TileSquare {
  /** Its first tile. */
  x: number
  y: number
  /** Tiles along a side. */
  side: number
}

export interface Tiles {
  /** Of the whole layer, row after row. */
  ids: Uint16Array
  shifted: boolean
}

/** Counted from the middle of a diamond in half tiles, to the right and down: back, right, front, left. */
const CORNERS = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
] as const

/** Positions are map pixels as Pixi counts them: from the map's lower left corner, y downwards. */
export function buildMesh(map: TileMapData, { ids, shifted }: Tiles, square: TileSquare) {
  const { size, tileset } = map
  const halfWidth = map.tileWidth / 2
  const halfHeight = map.tileHeight / 2
  const positions: number[] = []
  const uvs: number[] = []
  const indices: number[] = []

  function addTile(x: number, y: number, [u, v]: [number, number]) {
    const first = positions.length / 2
    const across = size + x - y
    const down = x + y + (shifted ? 2 : 1) - 2 * size
    for (const [right, lower] of CORNERS) {
      positions.push((across + right) * halfWidth, (down + lower) * halfHeight)
      uvs.push((u + right * halfWidth) / tileset.width, (v + lower * halfHeight) / tileset.height)
    }
    indices.push(first, first + 1, first + 2, first, first + 2, first + 3)
  }

  for (let y = square.y; y < Math.min(square.y + square.side, size); y++) {
    for (let x = square.x; x < Math.min(square.x + square.side, size); x++) {
      const id = ids[y * size + x]
      if (id && tileset.centres[id]) addTile(x, y, tileset.centres[id])
    }
  }
  return { positions: new Float32Array(positions), uvs: new Float32Array(uvs), indices: new Uint32Array(indices) }
}

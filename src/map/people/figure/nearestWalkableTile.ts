/** The first walkable tile on the smallest square ring around a tile, clockwise; nothing if the map has none. */
import type { Point } from '../../../engine/index.ts'
import { mapMgr } from '../../mapMgr.ts'

const SIDES = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
]

export function nearestWalkableTile(tileX: number, tileY: number): Point | undefined {
  const { width, height } = mapMgr.grids.MapTileSize
  const lastRing = Math.max(tileX, tileY, width - 1 - tileX, height - 1 - tileY)
  for (let ring = 1; ring <= lastRing; ring++) {
    let x = tileX - ring
    let y = tileY - ring
    for (const [stepX, stepY] of SIDES) {
      for (let steps = 0; steps < 2 * ring; steps++) {
        x += stepX
        y += stepY
        if (mapMgr.grids.isTileWalkable({ x, y })) return { x, y }
      }
    }
  }
}

/** What a slide brings into view: a point of the map, and the scale at which its subject is seen best. */
import { TILE_H, TILE_W, toPixel } from '../../../../map/geometry.ts'
import type { Point } from '../../../engine/index.ts'
import { areaData } from '../../area/areaData.ts'

/** A building object (it has a `tileSize`), a person object, or the id of an area. */
export type SlideTarget = { tileX: number; tileY: number; tileSize?: { width: number; height: number } } | number

const CLOSE_UP = 2

const bottomCorner = (x: number, y: number) => toPixel(x + 1, y + 1)

export function slideGoal(target: SlideTarget): { point: Point; scale: number } | undefined {
  if (typeof target === 'number') {
    const tile = areaData.getInitAreaConf(target)?.ui_tile_pos
    return tile && { point: bottomCorner(tile[0], tile[1]), scale: CLOSE_UP }
  }
  const corner = bottomCorner(target.tileX, target.tileY)
  if (!target.tileSize) return { point: corner, scale: CLOSE_UP }
  const { width, height } = target.tileSize
  const middle = { x: corner.x + ((height - width) * TILE_W) / 4, y: corner.y + ((width + height) * TILE_H) / 4 }
  return { point: middle, scale: 2.15 - 0.15 * Math.min(width, height) }
}

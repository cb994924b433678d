/** How far the camera may go, so that the screen never shows more than the scenery rectangle. */
import { MAP_H, MAP_W, SCENERY } from '../../../map/geometry.ts'
import type { Point } from '../../engine/index.ts'

interface Size {
  width: number
  height: number
}

const SCALES = { least: 0.35, most: 3 }
/** The share of an overshoot by which the view springs back inside. */
const SPRING = 0.1
const MIDDLE = { x: MAP_W / 2, y: MAP_H / 2 }
/** The largest view around the map's middle, towards which the view springs back. */
const WIDEST = 2 * Math.min(MIDDLE.x - SCENERY.left, SCENERY.right - MIDDLE.x)
const HIGHEST = 2 * Math.min(MIDDLE.y - SCENERY.bottom, SCENERY.top - MIDDLE.y)
/** Rounding must not make a centre that lies on an edge spring back. */
const TOLERANCE = 1e-6

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most))

export const viewLimits = {
  /** A very wide or very tall screen cannot zoom out as far as a phone. */
  scale(wanted: number, screen: Size) {
    return clamp(wanted, Math.max(SCALES.least, screen.width / WIDEST, screen.height / HIGHEST), SCALES.most)
  },

  /** The corners of the region for the centre of a view of this size in map pixels, clockwise from the upper left. */
  polygon({ width, height }: Size): Point[] {
    const [left, right] = [SCENERY.left + width / 2, SCENERY.right - width / 2]
    const [bottom, top] = [SCENERY.bottom + height / 2, SCENERY.top - height / 2]
    return [
      { x: left, y: top },
      { x: right, y: top },
      { x: right, y: bottom },
      { x: left, y: bottom },
    ]
  },

  /** The point of the screen nearest to `wanted` at which this map pixel can stand without the view springing back. */
  reach(onMap: Point, wanted: Point, view: Size & { scale: number }): Point {
    const { width, height, scale } = view
    return {
      x: clamp(wanted.x, width - (SCENERY.right - onMap.x) * scale, (onMap.x - SCENERY.left) * scale),
      y: clamp(wanted.y, height - (SCENERY.top - onMap.y) * scale, (onMap.y - SCENERY.bottom) * scale),
    }
  },

  /** Where a centre outside the polygon springs to, on its line to the map's middle. Nothing for one inside. */
  springBack(centre: Point, [upperLeft, , lowerRight]: Point[]): Point | undefined {
    const inside = ({ x, y }: Point) => ({
      x: clamp(x, upperLeft.x, lowerRight.x),
      y: clamp(y, lowerRight.y, upperLeft.y),
    })
    const nearest = inside(centre)
    const shareToEdge = (axis: 'x' | 'y') => {
      const overshoot = nearest[axis] - centre[axis]
      return Math.abs(overshoot) > TOLERANCE ? overshoot / (MIDDLE[axis] - centre[axis]) : 0
    }
    const share = Math.max(shareToEdge('x'), shareToEdge('y')) * (1 + SPRING)
    if (share === 0) return undefined
    return inside({ x: centre.x + (MIDDLE.x - centre.x) * share, y: centre.y + (MIDDLE.y - centre.y) * share })
  },
}

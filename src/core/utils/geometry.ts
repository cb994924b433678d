/** Where segments cross, and the way between the views' space (y down) and the scene's (y up). */
import { type Point, type Rect, Screen, segmentCrossing } from '../../engine/index.ts'

export const lineLine = (a1: Point, a2: Point, b1: Point, b2: Point) => segmentCrossing([a1, a2], [b1, b2])

/** On the first edge of the closed polygon that the segment crosses, which need not be the nearest. */
export function linePolygon(a: Point, b: Point, points: readonly Point[]) {
  for (const [index, corner] of points.entries()) {
    const crossing = lineLine(a, b, corner, points[(index + 1) % points.length])
    if (crossing) return crossing
  }
  return undefined
}

/** It works both ways. */
export const convertVec2 = ({ x, y }: Point): Point => ({ x, y: Screen.height - y })

export const convertRect = ({ x, y, width, height }: Rect): Rect => ({
  x,
  y: Screen.height - y - height,
  width,
  height,
})

/** In place. */
export function floorRect(rect: Rect) {
  for (const part of ['x', 'y', 'width', 'height'] as const) rect[part] = Math.floor(rect[part])
  return rect
}

/** Where an arrow stands that points at something outside the middle of the screen, and how it is turned. */
import { linePolygon } from '../../../core/utils/geometry.ts'
import type { Point } from '../../../engine/index.ts'

/** Of the screen's width and height, to each side of its centre. */
const REACH = 0.3

/** Points have y upwards; the angle counts degrees clockwise from straight up. Nothing for a target in the middle. */
export function pointerPlace(target: Point, { width, height }: { width: number; height: number }) {
  const centre = { x: width / 2, y: height / 2 }
  const corner = (x: number, y: number) => ({ x: centre.x + x * REACH * width, y: centre.y + y * REACH * height })
  const point = linePolygon(centre, target, [corner(-1, 1), corner(-1, -1), corner(1, -1), corner(1, 1)])
  if (!point) return undefined
  // Along the whole way, so that a target just beyond the edge has a direction too.
  const angle = (Math.atan2(target.x - centre.x, target.y - centre.y) * 180) / Math.PI
  return { point, angle: point.x === target.x && point.y === target.y ? -90 : angle }
}

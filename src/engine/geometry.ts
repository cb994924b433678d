/** Points, upright rectangles and segments of straight lines. */

/** A place or a vector. */
export interface Point {
  x: number
  y: number
}

/** An upright rectangle; x and y are its corner with the smallest coordinates. */
export interface Rect {
  x: number
  y: number
  width: number
  height: number
}

/** How far two points are apart. */
export const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y)

/** The turn from one vector to another in degrees, -180 to 180: clockwise with y up, like a node's rotation. */
export const angleBetween = (from: Point, to: Point) =>
  (Math.atan2(from.y * to.x - from.x * to.y, from.x * to.x + from.y * to.y) * 180) / Math.PI

/** The smallest rectangle around two others. */
export function enclose(a: Rect, b: Rect): Rect {
  const x = Math.min(a.x, b.x)
  const y = Math.min(a.y, b.y)
  return {
    x,
    y,
    width: Math.max(a.x + a.width, b.x + b.width) - x,
    height: Math.max(a.y + a.height, b.y + b.height) - y,
  }
}

/** Whether a point lies in a rectangle or on its edge. */
export const rectContains = ({ x, y, width, height }: Rect, point: Point) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height

/** Whether two rectangles overlap or touch. */
export const rectsIntersect = (a: Rect, b: Rect) =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height

export type Segment = readonly [from: Point, to: Point]

/** Where two segments cross, their ends included. Parallel ones never do. */
export function segmentCrossing([a, b]: Segment, [c, d]: Segment): Point | undefined {
  const cross = (b.x - a.x) * (d.y - c.y) - (b.y - a.y) * (d.x - c.x)
  const alongFirst = ((c.x - a.x) * (d.y - c.y) - (c.y - a.y) * (d.x - c.x)) / cross
  const alongSecond = ((c.x - a.x) * (b.y - a.y) - (c.y - a.y) * (b.x - a.x)) / cross
  if (!(alongFirst >= 0 && alongFirst <= 1 && alongSecond >= 0 && alongSecond <= 1)) return undefined
  return { x: a.x + (b.x - a.x) * alongFirst, y: a.y + (b.y - a.y) * alongFirst }
}

/** Whether a segment crosses an edge of a rectangle: a quick finger passes a cell without ever being in it. */
export function segmentCrossesRect(segment: Segment, { x, y, width, height }: Rect) {
  const corners = [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ]
  return corners.some((corner, index) => segmentCrossing(segment, [corner, corners[(index + 1) % 4]]))
}

/** The tiles around one, in square rings from the inside out. */
import type { Point } from '../../engine/index.ts'

export function* tilesAround({ x, y }: Point, rings: number): Generator<Point> {
  for (let far = 0; far < rings; far++) {
    const near = -far - 1
    for (let step = far - 1; step >= near; step--) yield { x: x + far, y: y + step }
    for (let step = far - 1; step >= near; step--) yield { x: x + step, y: y + near }
    for (let step = -far; step <= far; step++) yield { x: x + near, y: y + step }
    for (let step = -far; step <= far; step++) yield { x: x + step, y: y + far }
  }
}

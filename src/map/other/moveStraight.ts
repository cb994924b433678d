/** Adds a straight move to a node's tween. Both axes change at once, so that the map hears of each step only once. */
import type { Easing, Node, Point, Tween } from '../../engine/index.ts'

export interface Leg {
  from: Point
  to: Point
  seconds: number
  easing?: Easing
}

export function moveStraight<Moved extends Node>(moves: Tween<Moved>, { from, to, seconds, easing }: Leg) {
  const step = (share: number) =>
    moves.target.setPosition(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
  return moves.during(seconds, step, easing)
}

/** One finger (or the pressed mouse) from its start to its end. Points are in the world, y up. */
import type { Point } from '../geometry.ts'
import { Emitter } from '../scene/Emitter.ts'
import type { Node } from '../scene/Node.ts'

export class Touch {
  point: Point
  /** Its way in the current event: zero while another finger's event is being told. */
  delta: Point = { x: 0, y: 0 }
  /** The node that was hit; a listener on one of its parents hears the touch too. */
  target!: Node
  /** Begins as the target's `swallowsTouches`. The target's start listener sets it to decide for this one touch. */
  swallow = true
  /** A listener sets it to false to keep the current event from the parents. */
  bubbles = true
  /** The fingers that are down on the target, oldest first, this one included: two make a pinch. */
  all: Touch[] = []
  /** For a gesture that goes on when its node is gone. `end` tells whether it was lifted, and not taken away. */
  readonly events = new Emitter<{ move: []; end: [wasLifted: boolean] }>()

  constructor(
    readonly id: number,
    readonly startPoint: Point,
    readonly isMouse = false,
  ) {
    this.point = startPoint
  }
}

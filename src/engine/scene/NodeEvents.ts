/** What a node tells its listeners. */
import type { Touch } from '../input/Touch.ts'
import type { Wheel } from '../input/Wheel.ts'

export interface NodeEvents {
  position: []
  scale: []
  /** Its size or its anchor has changed. */
  size: []
  touchStart: [touch: Touch]
  touchMove: [touch: Touch]
  /** The finger was lifted inside the node. */
  touchEnd: [touch: Touch]
  /** The finger was lifted outside the node, or the system took the touch away. */
  touchCancel: [touch: Touch]
  /** After the `touchEnd` of a touch that has hardly moved. */
  click: [touch: Touch]
  wheel: [wheel: Wheel]
}

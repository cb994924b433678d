/** An element as the checks see it: with its sample content, and with the place that the game would give it. */
import type { ElementData } from '../../../src/gui/shared/data.ts'
import type { Axis, Item, Pair, Rules } from '../../../src/gui/shared/layout.ts'
import type { Built } from '../build/Built.ts'

export interface Facts {
  data: ElementData
  /** The component in whose file the element stands. */
  owner: Built
  /** Its properties on the pages that are being looked at. */
  settings: Record<string, unknown>
  rules: Rules
  absent: boolean
  items: Measured[]
  text: string
  /** The size of its text or picture; the height of a text that breaks freely at this width. */
  measure(axis: Axis, width: number): number
  /** The height of a text with a fixed number of lines. */
  fixedHeight?: number
}

export class Measured implements Item {
  readonly need: Pair = [0, 0]
  readonly start: Pair = [0, 0]
  readonly size: Pair = [0, 0]
  readonly rules: Rules
  readonly items: Measured[]
  readonly absent: boolean
  readonly yields: boolean

  constructor(readonly facts: Facts) {
    this.rules = facts.rules
    this.items = facts.items
    this.absent = facts.absent
    this.yields = facts.data.is === 'text'
  }

  naturalSize(axis: Axis) {
    return (axis === 1 && this.facts.fixedHeight) || this.facts.measure(axis, this.size[0])
  }

  moveTo(axis: Axis, start: number) {
    this.start[axis] = start
  }

  resize(axis: Axis, size: number) {
    this.size[axis] = size
  }
}

/** An asset on a node, ready to be looked at. */
import type { Node } from '../../../src/engine/index.ts'

export interface Exhibit {
  node: Node
  animations?: Playable[]
}

export interface Playable {
  name: string
  seconds: number
  play(loop: boolean): void
}

/** Shows how far something has come, by the width of another node. */
import { Component } from '../scene/Component.ts'
import type { Node } from '../scene/Node.ts'

export class ProgressBar extends Component {
  #bar?: Node
  #progress = 0
  private fullWidth = 0

  /** The node that grows. The width that it has when it is given is that of a full bar. */
  get bar() {
    return this.#bar
  }
  set bar(bar) {
    this.#bar = bar
    this.fullWidth = bar?.width ?? 0
    this.fill()
  }

  /** 0 to 1. Anything beyond counts as the nearer end, and the 0 ÷ 0 of a job without a length as 0. */
  get progress() {
    return this.#progress
  }
  set progress(progress) {
    this.#progress = Math.min(Math.max(progress || 0, 0), 1)
    this.fill()
  }

  private fill() {
    if (!this.#bar) return
    // Never narrower than high, or its round ends would be squeezed. Whole units spare most frames a new layout.
    this.#bar.width = Math.max(this.#bar.height, Math.round(this.fullWidth * this.#progress))
    this.#bar.active = this.#progress > 0
  }
}

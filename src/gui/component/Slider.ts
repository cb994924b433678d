/** A progress bar that follows the finger, in whole numbers. */
import type { FederatedPointerEvent } from 'pixi.js'
import { Press } from '../view/Press.ts'
import { ProgressBar } from './ProgressBar.ts'

export class Slider extends ProgressBar {
  override opaque = true
  /** While the finger changes the value. */
  onChange?: () => void

  constructor() {
    super()
    new Press(this, { down: event => this.#follow(event), move: event => this.#follow(event) })
  }

  #follow(event: FederatedPointerEvent) {
    const { left, length } = this.track
    const share = Math.min(1, Math.max(0, (this.toLocal(event.global).x - left) / length))
    const value = Math.round(this.min + (this.max - this.min) * share)
    if (value === this.value) return
    this.value = value
    this.onChange?.()
  }
}

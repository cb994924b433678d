/** Its element `bar` is as long as the value; an element `grip` sits at the bar's end. */
import { ValueTween } from '../motion/ValueTween.ts'
import { Component } from './Component.ts'

export class ProgressBar extends Component {
  #value = 0
  #min = 0
  #max = 100

  get value() {
    return this.#value
  }
  set value(value) {
    ValueTween.stop(this)
    this.#show(value)
  }

  get min() {
    return this.#min
  }
  set min(min) {
    this.#min = min
    this.#show()
  }

  get max() {
    return this.#max
  }
  set max(max) {
    this.#max = max
    this.#show()
  }

  /** Moves evenly from where it is now. */
  moveTowards(to: number, seconds: number) {
    ValueTween.stop(this)
    ValueTween.start(this, { from: this.#value, to, seconds, onStep: value => this.#show(value) })
  }

  /** Where the bar begins, and its length when it is full. */
  protected get track() {
    const [left, , right] = this.child('bar')?.rules.inset ?? [0, 0, 0]
    return { left, length: this.width - left - right }
  }

  override build(plan: Parameters<Component['build']>[0]) {
    super.build(plan)
    for (const part of [this, this.child('bar'), this.child('grip')]) part?.on('resized', () => this.#show())
  }

  #show(value = this.#value) {
    this.#value = value
    const bar = this.child('bar')
    if (!bar) return

    const { left, length } = this.track
    const share = this.#max > this.#min ? Math.min(1, Math.max(0, (value - this.#min) / (this.#max - this.#min))) : 0
    bar.visible = share > 0
    // Shorter than it is high, its round ends would fold into each other.
    bar.width = Math.max(length * share, bar.height)

    const grip = this.child('grip')
    if (grip) grip.shift = [left + length * share - grip.width / 2, 0]
  }
}

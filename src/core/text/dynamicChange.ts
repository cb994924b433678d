/** Lets the amount in a label count up or down. */
import { type Tween, tween } from '../../engine/index.ts'
import { formatNumber } from './formatNumber.ts'

interface Counter {
  text: string
}

/** Kept apart from the label's other tweens, which a new count must not end. */
const counts = new WeakMap<Counter, Tween<Counter>>()

/** A count that still runs on the label jumps to its end first. A destroyed label is left alone. */
export function dynamicChange(label: Counter, from: number, to: number, seconds = 0.3) {
  endDynamicChange(label)
  const count = tween(label).during(seconds, share => {
    label.text = formatNumber(share < 1 ? Math.floor(from + (to - from) * share) : to, true)
  })
  counts.set(label, count.start())
}

/** Before the label is written by hand: a count that still runs would write over it. */
export function endDynamicChange(label: Counter) {
  counts.get(label)?.finish()
  counts.delete(label)
}

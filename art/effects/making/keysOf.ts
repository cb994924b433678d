/** Turns a motion into as few straight keys as follow it within a tolerance. */
import type { Keys } from '../../../src/engine/formats/Keys.ts'
import type { Motion } from './Effect.ts'

const SAMPLES_A_SECOND = 60

const rounded = (value: number, digits: number) => Number(value.toFixed(digits))

export function keysOf(motion: Motion, seconds: number, tolerance: number): Keys {
  const steps = Math.round(seconds * SAMPLES_A_SECOND)
  const digits = tolerance < 0.1 ? 3 : 1
  const values = Array.from({ length: steps + 1 }, (_, step) => rounded(motion((step * seconds) / steps), digits))
  if (values.every(value => value === values[0])) return [[0, values[0]]]

  /** The steps between two kept ones that must be kept as well. */
  function bends(first: number, last: number): number[] {
    let [worst, worstError] = [0, tolerance]
    for (let step = first + 1; step < last; step++) {
      const straight = values[first] + ((values[last] - values[first]) * (step - first)) / (last - first)
      // What is hidden must be wholly hidden, not nearly.
      const error =
        values[step] === 0 && straight !== 0 ? tolerance * 1.01 + Math.abs(straight) : Math.abs(values[step] - straight)
      if (error > worstError) [worst, worstError] = [step, error]
    }
    return worst ? [...bends(first, worst), worst, ...bends(worst, last)] : []
  }

  return [0, ...bends(0, steps), steps].map(step => [rounded((step * seconds) / steps, 3), values[step]])
}

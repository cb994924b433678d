/** The value of a row of keys at a time. */
import type { Ease, Keys } from '../formats/Keys.ts'

/** How far `back` swings past its goal: about a tenth of the way. */
const OVERSHOOT = 1.70158

export function valueAt(keys: Keys, seconds: number): number {
  let low = 0
  let high = keys.length - 1
  if (seconds >= keys[high][0]) return keys[high][1]
  if (seconds < keys[0][0]) return keys[0][1]
  while (high - low > 1) {
    const middle = (low + high) >> 1
    if (keys[middle][0] <= seconds) low = middle
    else high = middle
  }
  const from = keys[low]
  const to = keys[high]
  const part = (seconds - from[0]) / (to[0] - from[0])
  return from[1] + (to[1] - from[1]) * (from.length > 2 ? eased(part, from[2]) : part)
}

function eased(part: number, ease?: Ease) {
  switch (ease) {
    case 'smooth':
      return part * part * (3 - 2 * part)
    case 'in':
      return part * part
    case 'out':
      return part * (2 - part)
    case 'back':
      return 1 + (part - 1) ** 2 * ((OVERSHOOT + 1) * (part - 1) + OVERSHOOT)
    case 'step':
      return 0
    default:
      return part
  }
}

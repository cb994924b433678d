/** Leaves out the keys that a straight line between their neighbours comes close to anyway. */
import type { Keys } from '../../src/engine/formats/Keys.ts'

export function thinOut(keys: Keys, tolerance: number): Keys {
  if (keys.every(([, value]) => value === keys[0][1])) return [[0, keys[0][1]]]
  const kept = [keys[0]]
  let from = 0
  for (let to = 2; to < keys.length; to++) {
    if (isStraight(keys.slice(from, to + 1), tolerance)) continue
    from = to - 1
    kept.push(keys[from])
  }
  return [...kept, keys.at(-1)!]
}

function isStraight(keys: Keys, tolerance: number) {
  const [[start, first], [end, last]] = [keys[0], keys.at(-1)!]
  const onLine = (seconds: number) => first + ((last - first) * (seconds - start)) / (end - start)
  return keys.every(([seconds, value, ease]) => !ease && Math.abs(value - onLine(seconds)) <= tolerance)
}

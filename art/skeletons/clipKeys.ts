/** From the keys of a figure's clip, which close their round by themselves, to keys in seconds. */
import type { Keys } from '../../src/engine/formats/Keys.ts'
import type { Clip, Keys as RoundKeys } from '../people/motion.ts'
import { rounded } from './Rigged.ts'
import { thinOut } from './thinOut.ts'

export function clipKeys(keys: RoundKeys, { seconds, ease }: Clip, tolerance: number): Keys {
  const [first, last] = [keys[0], keys.at(-1)!]
  const before: RoundKeys = first[0] > 0 ? [[last[0] - 1, last[1]]] : []
  const closed: RoundKeys = [...before, ...keys, [first[0] + 1, first[1]]]
  const places = tolerance < 0.1 ? 3 : 1
  const timed = closed.map(([moment, value]): Keys[number] => {
    const key: [number, number] = [rounded(moment * seconds, 3), rounded(value, places)]
    return ease === 'smooth' ? [...key, ease] : key
  })
  return thinOut(timed, tolerance)
}

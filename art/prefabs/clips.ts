/** Motions that several prefabs share. */
import type { Keys } from '../../src/engine/formats/Keys.ts'
import type { ClipData } from '../../src/engine/formats/PrefabData.ts'

/** There and back, softly. */
export const swing = (from: number, to: number, seconds: number): Keys => [
  [0, from, 'smooth'],
  [seconds / 2, to, 'smooth'],
  [seconds, from],
]

/** What waits for a tap floats up and down. */
export const FLOATING: ClipData = { seconds: 1.6, loop: true, tracks: { '': { y: swing(0, 7, 1.6) } } }

/** Moves a node to the left without end: what it holds must repeat after `period`. */
export function drifting(period: number, speed: number): ClipData {
  const seconds = period / speed
  const x: Keys = [
    [0, 0],
    [seconds, -period],
  ]
  return { seconds, loop: true, tracks: { '': { x } } }
}

/** A ring and a few stars that spread from under the finger. */
import type { Keys } from '../../../src/engine/formats/Keys.ts'
import { node, picture } from '../nodes.ts'

const SECONDS = 0.4
const SPARKS = ['spark0', 'spark1', 'spark2', 'spark3', 'spark4']

const spreading = (from: number, to: number): Keys => [
  [0, from, 'out'],
  [SECONDS, to],
]

function flight(index: number) {
  const angle = (2 * Math.PI * index) / SPARKS.length
  const along = (share: number) => spreading(Math.round(14 * share), Math.round(62 * share))
  return {
    x: along(Math.sin(angle)),
    y: along(Math.cos(angle)),
    scale: spreading(0.9, 0.5),
    rotation: spreading(0, 90),
  }
}

export function touch() {
  const opacity: Keys = [
    [0, 255],
    [0.18, 255],
    [SECONDS, 0],
  ]
  const tracks = {
    '': { opacity },
    ring: { scale: spreading(0.3, 1.1) },
    ...Object.fromEntries(SPARKS.map((name, index) => [name, flight(index)])),
  }
  const sparks = SPARKS.map(name => picture(name, 'spark'))
  return node('ui', { animation: { seconds: SECONDS, tracks } }, picture('ring', 'ring'), ...sparks)
}

/** The wooden frame through which the unlock window shows the map. It stretches, and its middle is clear. */
import { rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'

const SIZE = 100

/** A band from `from` to `to`, counted inwards from the edge. */
function band(from: number, to: number, stroke: string, opacity = 1) {
  const inset = (from + to) / 2
  const side = SIZE - 2 * inset
  return rect(inset, inset, side, side, 'none', 34 - inset, { stroke, strokeWidth: to - from, opacity })
}

export const landFrame: Drawing = {
  svg: band(14, 23, C.shadow, 0.18) + band(0, 17, C.ink) + band(3, 14, '#cf945d') + band(3, 6, '#f6cd92', 0.7),
  size: [SIZE, SIZE],
  cuts: [40, 40, 40, 40],
}

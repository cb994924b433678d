/** What all pieces of the interface share. Sizes are design pixels at 750 x 1334. */
import { fade } from '../kit/index.ts'
import { C } from '../palette.ts'

export const INK = C.ink
/** Letter sizes; nothing is smaller than 20. */
export const SIZE = { title: 40, button: 32, label: 26, body: 24, small: 20 }
export const paperLight = (colour: string) => fade('#fffaf0', colour)
/** White letters on colour, with a dark edge. */
export const bright = (edge: string = INK, sw = 5) => ({
  face: 'heavy' as const,
  anchor: 'middle' as const,
  stroke: edge,
  sw,
})

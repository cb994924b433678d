/** Scenery that stands in the village from the start. */
import type { PlacedPart } from '../house/motion.ts'
import { ellipse } from '../kit/index.ts'
import { fence as fenceAlong, yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { rowingBoat, stone, tuft } from '../props/index.ts'
import { type Art, art } from './art.ts'

export const fence = (): Art => ({ w: 1, l: 1, still: fenceAlong('x'), parts: [] })

/** A corner of wood that nobody has cleared yet. */
export const forest = (): Art =>
  art({
    w: 2,
    l: 2,
    yard: 'none',
    volumes: [],
    props: [
      [0.5, 0.5, yardTree('pine', 2, 1.05)],
      [1.4, 0.45, yardTree('round', 4, 0.95)],
      [0.5, 1.35, yardTree('tall', 5, 0.95)],
      [1.35, 1.3, yardTree('pine', 3, 0.9)],
      [0.95, 1.85, yardTree('round', 7, 0.72)],
      [1.8, 1.75, stone(0.8)],
      [1.75, 1.0, tuft(1.1)],
    ],
  })

/** A boat that rides on the river; (0, 0) is its middle. */
export const boat = (): PlacedPart[] => [
  {
    name: 'shade',
    x: 0,
    y: 0,
    svg: ellipse(4, 14, 46, 15, C.waterDim, { opacity: 0.45 }),
    motion: { kind: 'still' },
    contour: false,
  },
  { name: 'boat', x: 0, y: 0, svg: rowingBoat(1), motion: { kind: 'bob', seconds: 3, pixels: 1.5 } },
]

/** Rings on the water. */
export const ripples = (): PlacedPart[] => [
  {
    name: 'ring',
    x: 0,
    y: 0,
    svg: ellipse(0, 0, 34, 13, 'none', { stroke: C.waterLit, strokeWidth: 3 }),
    motion: { kind: 'rise', seconds: 4, pixels: 0, copies: 3 },
    contour: false,
  },
]

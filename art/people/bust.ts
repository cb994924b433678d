/** Head and shoulders, by themselves and on a disc. */

import { polished } from '../icons/bodies/shade.ts'
import { at, circle, g, lit, within } from '../kit/index.ts'
import { measure } from '../sprites/measure.ts'
import { bodyOf } from './body.ts'
import { type Detail, person } from './figure.ts'
import type { Look } from './look.ts'

/** Middle of the face above the feet, for somebody of full size. */
const FACE = 136

/** The contour lies around the shapes. */
const CONTOUR = 3
/** Below the middle of the face there is always room for chin and collar. */
const CHIN = 44
/** Who wears much on the head is drawn smaller, but never smaller than this; very long tails may leave the frame. */
const SMALLEST = 0.78

/** Small pictures need stronger lines. */
const EMPTY_HANDED: Detail = { tool: 'none', line: 2 }

/**
 * Head and shoulders around (0, 0), for a frame of that size: the face in its middle, or lower under a bun or a hat, so that
 * all of it shows.
 */
export function bust(somebody: Look, size: number, scale: number) {
  const look = { ...somebody, back: undefined, fine: true }
  const body = bodyOf(look)
  const middle = FACE * body.size
  const [left, top, breadth] = measure(person({ ...look, fine: false }, 'front', undefined, EMPTY_HANDED), CONTOUR)
  const above = -top - middle

  const usual = (scale * size) / (100 * body.size * body.head)
  const fitting = Math.min(size / (above + CHIN * body.size), size / breadth)
  const grown = Math.min(usual, Math.max(fitting, usual * SMALLEST))
  const y = Math.max(0, above * grown - size / 2) + middle * grown
  // With a tail at one side the face moves a little to the other.
  const centred = -(left + breadth / 2) * grown
  const spare = Math.max(0, (size - breadth * grown) / 2)
  const x = Math.min(centred + spare, Math.max(centred - spare, -2 * grown))
  return at(x, y, person(look, 'front', undefined, EMPTY_HANDED), grown)
}

/** What is worn on the head may rise over the ring. */
const OPEN_DISC = 'M-56 0A56 56 0 0 0 56 0V-64H-56Z'

/** Somebody's face on a coloured disc. */
export const medallion = (look: Look, colour: string) =>
  g([
    circle(0, 0, 60, polished(colour)),
    circle(0, 0, 55, lit(colour, 0.5)),
    within(OPEN_DISC, at(0, -4, bust(look, 112, 0.8))),
  ])

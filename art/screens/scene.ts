/** A piece of the village's land with round corners, for the head of a window or a card. */
import { ellipse, lit, path, rounded, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'
import { type Land, land } from './land.ts'

/** As wide as the big windows. */
export const BANNER: [number, number] = [634, 236]

/** Cuts a picture off at round corners, with a wooden line around it. The line needs a bleed of 3. */
export function framed([width, height]: Drawing['size'], picture: string | string[], frame: string = C.woodDim) {
  const outline = rounded(width, height, 22)
  return (
    within(outline, picture) +
    path(outline, 'none', { stroke: frame, strokeWidth: 4 }) +
    path(outline, 'none', { stroke: lit(frame, 0.5), strokeWidth: 1.4 })
  )
}

interface Scene extends Omit<Land, 'far'> {
  far?: () => string
  /** On the meadow; where the window writes, it stays calm. */
  things: () => string
  frame?: string
}

export const scene = ({ far, things, frame, ...place }: Scene) =>
  ({
    svg: () => framed(place.size, [land({ ...place, far: far?.() }), things()], frame),
    size: place.size,
    bleed: [3, 3, 3, 3],
  }) satisfies Drawing

export const groundShadow = (x: number, y: number, reach: number) => ellipse(x, y, reach, 9, C.shadow, { opacity: 0.2 })

/** A piece of the village's land with round corners, for the head of a window or a card. */
import { ellipse, lit, path, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'
import { type Land, land } from './land.ts'

/** As wide as the big windows. */
export const BANNER: [number, number] = [634, 236]

interface Scene extends Omit<Land, 'far'> {
  far?: () => string
  /** On the meadow; where the window writes, it stays calm. */
  things: () => string
  frame?: string
}

export function scene({ far, things, frame = C.woodDim, ...place }: Scene) {
  const [width, height] = place.size
  const outline = `M22 0H${width - 22}q22 0 22 22V${height - 22}q0 22 -22 22H22q-22 0 -22 -22V22q0 -22 22 -22Z`
  return {
    svg: () =>
      within(outline, [land({ ...place, far: far?.() }), things()]) +
      path(outline, 'none', { stroke: frame, strokeWidth: 4 }) +
      path(outline, 'none', { stroke: lit(frame, 0.5), strokeWidth: 1.4 }),
    size: place.size,
    bleed: [3, 3, 3, 3],
  } satisfies Drawing
}

export const ground = (x: number, y: number, reach: number) => ellipse(x, y, reach, 9, C.shadow, { opacity: 0.2 })

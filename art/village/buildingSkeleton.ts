/** A building as the map shows it: its still picture, and wheels, flags and smoke that move on it. */
import type { Art } from '../buildings/art.ts'
import { partsSkeleton, stillPart } from '../skeletons/partsSkeleton.ts'
import type { Rigged } from '../skeletons/Rigged.ts'

/** The map shows the skeletons of buildings at 2/9. */
export const BUILDING_ENLARGE = 4.5

/** Measuring takes time, and a workshop's skeletons at rest, at work and when done all begin with this one. */
const made = new WeakMap<Art, Rigged>()

export function buildingSkeleton(art: Art): Rigged {
  const normal = [stillPart('still', art.still), ...art.parts]
  if (!made.has(art)) made.set(art, partsSkeleton({ normal }, { enlarge: BUILDING_ENLARGE }))
  return made.get(art)!
}

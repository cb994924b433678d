/** A person or an animal on the map, with the animations that the village plays. */
import type { Figure } from '../people/motion.ts'
import { type FigurePlan, figureSkeleton } from './figureSkeleton.ts'

/** Figures are drawn for a scale of 0.38; the village shows them at 0.4. */
const ENLARGE = 0.38 / 0.4
const SCALE = 0.6
/** Work is seen from the front only: that halves what there is to load. */
const ALSO_FROM_BEHIND = ['talk', 'carry']

/** `detail` is how much larger than a person's its parts are shown. */
export const walkerSkeleton = (figure: Figure, detail = 1) =>
  figureSkeleton(figure, { animations: animationsOf(figure), enlarge: ENLARGE, scale: SCALE * detail })

const USUAL = ['idle_t', 'idle_d', 'walk_rt', 'walk_ld', 'run']

function animationsOf({ clips, settled = 'front' }: Figure): FigurePlan['animations'] {
  // Who never gets up shows one side only, and stays seated whatever is played.
  if (!('walk' in clips.front)) return Object.fromEntries(USUAL.map(name => [name, ['idle', settled]]))
  const others = Object.keys(clips.front).filter(name => name !== 'idle' && name !== 'walk')
  return {
    idle_t: ['idle', 'front'],
    idle_d: ['idle', 'back'],
    walk_rt: ['walk', 'front'],
    walk_ld: ['walk', 'back'],
    run: ['idle', 'front'],
    ...Object.fromEntries(others.map(name => [name, [name, 'front']])),
    ...Object.fromEntries(
      others.filter(name => ALSO_FROM_BEHIND.includes(name)).map(name => [`${name}_back`, [name, 'back']]),
    ),
  }
}

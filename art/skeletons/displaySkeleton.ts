/** A person who breathes and blinks in a window: as large as the still picture of the whole figure, feet on (0, 0). */
import { personFigure } from '../people/personFigure.ts'
import { fullLength } from '../people/pictures.ts'
import { lookOf } from '../people/portraits.ts'
import { figureSkeleton } from './figureSkeleton.ts'

const SHARPNESS = 1.5
/** Wider than within a still portrait: no other line goes around parts that move. */
const LINE = 1.9

export function displaySkeleton(slug: string) {
  const figure = personFigure(lookOf(slug), LINE)
  const enlarge = fullLength(figure.size)
  return figureSkeleton(figure, {
    animations: { animation: ['idle', 'front'] },
    enlarge,
    scale: Math.ceil(enlarge * SHARPNESS * 10) / 10,
  })
}

/** A person who breathes and blinks in a window: as large as the still picture of the whole figure, feet on (0, 0). */
import { personFigure } from '../people/personFigure.ts'
import { fullLength } from '../people/pictures.ts'
import { PORTRAIT_LINE, personBySlug } from '../people/portraits.ts'
import { figureSkeleton } from './figureSkeleton.ts'

const SHARPNESS = 1.5

export function displaySkeleton(slug: string) {
  const figure = personFigure(personBySlug(slug).look, PORTRAIT_LINE)
  const enlarge = fullLength(figure.size)
  return figureSkeleton(figure, {
    animations: { animation: ['idle', 'front'] },
    enlarge,
    scale: Math.ceil(enlarge * SHARPNESS * 10) / 10,
  })
}

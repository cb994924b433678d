/** An animal as a figure: parts with their drawings, and the clips that move them. */
import type { Figure, FigurePart } from '../people/motion.ts'
import { measure } from '../sprites/measure.ts'
import { type Animal, animal, type BodyPart, jointsOf, picture } from './animal.ts'

export function animalFigure(which: Animal): Figure {
  const { size, shadow, parts, clips } = which
  return {
    size,
    shadow,
    field: measure(animal(which)),
    parts: { front: partsOf(parts.front), back: partsOf(parts.back) },
    clips,
  }
}

function partsOf(parts: BodyPart[]): FigurePart[] {
  const joints = jointsOf(parts)
  return parts.map(part => ({
    name: part.name,
    ...joints[part.name],
    usual: part.name,
    pictures: part.drawing ? { [part.name]: picture(part) } : {},
  }))
}

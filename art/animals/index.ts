/** The animals that walk in the village. */
import { g } from '../kit/index.ts'
import { type Animal, animal } from './animal.ts'
import { chick, ducklingOf, goose, hen, henOf, rooster } from './birds.ts'
import { cat } from './cat.ts'
import { dogOf, dog as yellowDog } from './dog.ts'
import { ox } from './ox.ts'

export { type Animal, animal } from './animal.ts'
export const ANIMALS: Animal[] = [yellowDog, cat, ox, hen, rooster, chick, goose]

/** On the map, everything that lives is drawn at this scale. */
const ON_MAP = 0.38
const onMap = (which: Animal, step: number) =>
  g(animal(which, 'front', 'walk', step / 4), { transform: `scale(${ON_MAP})` })

/** Pictures for still scenes: step 0..3 of a walk, at map scale. */
export const dog = (step = 1, color?: string) => onMap(color ? dogOf(color) : yellowDog, step)
export const chicken = (step = 1, color = '#fff7ea', tail = '#f0c48a') => onMap(henOf(color, tail), step)
export const duckling = (color = '#ffd94f') => onMap(ducklingOf(color), 1)

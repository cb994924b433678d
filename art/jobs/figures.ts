/** People and animals on the map. A few share each atlas, so that a young village loads and bakes only some. */
import { animalFigure } from '../animals/animalFigure.ts'
import { ANIMALS } from '../animals/index.ts'
import type { Job } from '../baking/Job.ts'
import { CHARACTERS, NEIGHBOURS, PEDLARS, type Person, SITTING } from '../people/everybody.ts'
import { personFigure } from '../people/personFigure.ts'
import { walkerSkeleton } from '../skeletons/walkerSkeleton.ts'
import { type OnSheet, sheetJobs } from '../sprites/sheetJobs.ts'

const TOGETHER = 7

const person = ({ slug, look }: Person, group: string): OnSheet => ({
  atlas: `atlas/figures/${group}`,
  path: `spine/people/${slug}/spine`,
  skeleton: () => walkerSkeleton(personFigure(look)),
})
/** Pedlars come in the order of the characters whose clothes they wear, and so share their pictures. */
const character = (one: Person, i: number) => person(one, `characters-${Math.floor(i / TOGETHER) + 1}`)

const animals = ANIMALS.map(
  (animal): OnSheet => ({
    atlas: 'atlas/figures/animals',
    path: `spine/animal/${animal.slug}/spine`,
    skeleton: () => walkerSkeleton(animalFigure(animal), animal.size),
  }),
)

export const jobs: Job[] = sheetJobs([
  ...NEIGHBOURS.map(one => person(one, 'neighbours')),
  ...SITTING.map(one => person(one, 'sitting')),
  ...animals,
  ...CHARACTERS.map(character),
  ...PEDLARS.map(character),
])

/** Strips of frames, to judge how animals move: `npx tsx src/animals/film.ts`. */
import { at, doc, slim } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { ANIMALS, type Animal, animal } from './index.ts'

const only = process.argv[2]
/** So that six frames of the largest fit beside each other. */
const scaleOf = ({ slug, shadow }: Animal) => (slug === 'dayan' ? 0.3 : Math.min(0.8, 25 / (shadow + 1)))

const STRIPS = ANIMALS.filter(one => !only || one.slug === only).flatMap(one =>
  Object.keys(one.clips.front)
    .filter(clip => clip !== 'idle' || one.shadow > 0)
    .map(clip => ({ one, clip })),
)
const rows = STRIPS.map(({ one, clip }, row) => {
  const y = 130 + row * 130
  const frames = (view: 'front' | 'back', x: number) =>
    [0, 1, 2, 3, 4, 5].map(i => at(x + i * 135, y, animal(one, view, clip, i / 6), scaleOf(one))).join('')
  return text(`${one.name} ${clip}`, 20, y - 92, 20, '#3f5a2c') + frames('front', 90) + frames('back', 930)
})
await slim('film-animals.png', doc(0, 0, 1760, 30 + STRIPS.length * 130, rows.join(''), '#a6d05f'))

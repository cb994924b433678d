/** Strips of frames, to judge how people move: `npx tsx src/people/film.ts`. */
import { at, doc, line, slim } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { acting } from './figure.ts'
import { type ClipName, clipsOf } from './motions/index.ts'
import type { View } from './parts.ts'
import { personBySlug } from './portraits.ts'

const STRIPS: [who: string, clip: ClipName, view: View][] = [
  ['miao', 'walk', 'front'],
  ['miao', 'walk', 'back'],
  ['tian', 'walk', 'front'],
  ['tian', 'hoe', 'front'],
  ['tian', 'hoe', 'back'],
  ['shi', 'hammer', 'front'],
  ['mi', 'stir', 'front'],
  ['du', 'knead', 'front'],
  ['xiaoman', 'water', 'front'],
  ['meng', 'pick', 'front'],
  ['laoli', 'sweep', 'front'],
  ['hu', 'carry', 'front'],
  ['fang', 'talk', 'front'],
  ['niu', 'cheer', 'front'],
]
const FRAMES = 10

const strip = ([who, name, view]: (typeof STRIPS)[number], row: number) => {
  const { look } = personBySlug(who)
  const clip = clipsOf(look, view)[name]!
  const y = 235 + row * 245
  const frames = Array.from({ length: FRAMES }, (_, i) => at(95 + i * 150, y, acting(look, view, clip, i / FRAMES)))
  return line(`M20 ${y}H1540`, '#8fbf50', 1.5) + frames.join('') + text(`${name} ${view}`, 20, y - 212, 20, '#3f5a2c')
}
await slim('film-people.png', doc(0, 0, 1560, 30 + STRIPS.length * 245, STRIPS.map(strip).join(''), '#a6d05f'), 0.75)

/** Faces that players choose for themselves, each on a colour of its own. */
import { C } from '../palette.ts'
import { medallion } from '../people/bust.ts'
import { HAIR, type Look, SKIN } from '../people/look.ts'
import type { Icon, Icons } from './icon.ts'

// biome-ignore format: face, hair and clothes, a line each
const LOOKS: [name: string, colour: string, look: Look][] = [
  ['返乡青年', C.sky, {
    age: 'young', expression: 'smile',
    hair: 'swept', hairColor: HAIR.brown,
    top: 'shirt', topColor: '#fff2da',
  }],
  ['返乡姑娘', C.pink, {
    age: 'young', face: 'oval', expression: 'smile',
    hair: 'pony', hairColor: HAIR.black, ribbon: C.red,
    top: 'floral', topColor: '#ffb84f',
  }],
  ['果园小伙', C.leaf, {
    skin: SKIN[2], expression: 'laugh',
    hair: 'crew', hairColor: HAIR.black, hat: 'straw', ribbon: C.red,
    top: 'vest', topColor: '#4fa3c9',
  }],
  ['花布姑娘', C.gold, {
    age: 'young', marks: ['freckles'], expression: 'laugh',
    hair: 'braids', hairColor: HAIR.chestnut, ribbon: C.leaf, hat: 'kerchief', hatColor: C.red,
    top: 'floral', topColor: C.red,
  }],
]

const heads = LOOKS.map(([name, colour, look], i): [string, Icon] => [
  `head-${i + 1}`,
  [name, () => medallion(look, colour)],
])

/** She lives next door to everybody. */
const NEIGHBOUR: Look = {
  age: 'young',
  hair: 'pony',
  hairColor: HAIR.black,
  ribbon: C.red,
  hat: 'flower',
  top: 'floral',
  topColor: C.pink,
  expression: 'laugh',
}

export const HEADS: Icons = {
  ...Object.fromEntries(heads),
  'head-robot': ['隔壁小芳', () => medallion(NEIGHBOUR, C.leaf)],
}

/** Faces that players choose for themselves: everyday people of all ages, each on a colour of its own. */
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
  ['卷发厨子', C.terra, {
    build: 'stout', face: 'chubby', beard: 'handlebar', expression: 'proud',
    hair: 'curly', hairColor: HAIR.chestnut, hat: 'chef',
    top: 'jacket', topColor: '#fffaf0',
  }],
  ['书店姐姐', C.plum, {
    face: 'heart', eyes: 'almond', glasses: 'round', expression: 'calm',
    hair: 'bob', hairColor: HAIR.black,
    top: 'sweater', topColor: '#7cc0a4',
  }],
  ['渔家大叔', C.water, {
    age: 'adult', face: 'square', skin: SKIN[2], beard: 'stubble', expression: 'smile',
    hair: 'short', hairColor: HAIR.grey, hat: 'conical',
    top: 'crossed', topColor: '#5f86b0',
  }],
  ['小虎牙', C.straw, {
    age: 'child', face: 'chubby', marks: ['gap'], expression: 'laugh',
    hair: 'tuft', hairColor: HAIR.black,
    top: 'singlet', topColor: C.red,
  }],
  ['丸子头', C.leafLit, {
    age: 'child', expression: 'surprised',
    hair: 'buns', hairColor: HAIR.brown, ribbon: C.pink,
    top: 'floral', topColor: '#ff9fb4',
  }],
  ['老船长', C.slate, {
    age: 'old', face: 'square', skin: SKIN[1], beard: 'short', brows: 'bushy', expression: 'proud',
    hair: 'crew', hairColor: HAIR.white, hat: 'sailor',
    top: 'striped', topColor: '#5f86b0',
  }],
  ['巧手奶奶', C.jade, {
    age: 'old', glasses: 'round', expression: 'smile',
    hair: 'bun', hairColor: HAIR.white, ribbon: C.red,
    top: 'jacket', topColor: C.plum,
  }],
  ['棋王爷爷', C.woodLit, {
    age: 'old', face: 'long', beard: 'long', brows: 'bushy', expression: 'laugh',
    hair: 'bald', hairColor: HAIR.white,
    top: 'crossed', topColor: '#8a9fb0',
  }],
  ['画画的', C.red, {
    build: 'slim', face: 'long', expression: 'calm',
    hair: 'wave', hairColor: HAIR.red, hat: 'beret', hatColor: C.slate,
    top: 'sweater', topColor: '#f7c860',
  }],
  ['长发老师', C.sky, {
    face: 'oval', eyes: 'almond', expression: 'smile',
    hair: 'long', hairColor: HAIR.black, hat: 'flower',
    top: 'shirt', topColor: '#fffaf0',
  }],
  ['大嗓门', C.gold, {
    build: 'strong', face: 'square', brows: 'thick', skin: SKIN[3], expression: 'laugh',
    hair: 'crew', hairColor: HAIR.black, hat: 'headband', hatColor: C.red,
    top: 'singlet', topColor: '#fffaf0',
  }],
  ['小账房', C.rust, {
    build: 'slim', face: 'heart', glasses: 'round', expression: 'proud',
    hair: 'parted', hairColor: HAIR.black, hat: 'skullcap', hatColor: C.ink,
    top: 'gown', topColor: '#6f8fb0',
  }],
  ['冬天的孩子', C.waterLit, {
    age: 'child', face: 'round', expression: 'smile',
    hair: 'short', hairColor: HAIR.brown, hat: 'beanie', hatColor: C.red,
    top: 'sweater', topColor: '#6fb4ea',
  }],
  ['裁缝姐姐', C.pink, {
    face: 'heart', eyes: 'keen', expression: 'proud',
    hair: 'lowBun', hairColor: HAIR.black, ribbon: C.gold,
    top: 'crossed', topColor: '#c9587a',
  }],
  ['木匠师傅', C.straw, {
    face: 'square', beard: 'moustache', skin: SKIN[1], expression: 'calm',
    hair: 'short', hairColor: HAIR.chestnut, hat: 'pencil',
    top: 'striped', topColor: '#7cae6a',
  }],
  ['双马尾', C.plum, {
    age: 'young', face: 'round', expression: 'surprised',
    hair: 'pigtails', hairColor: HAIR.chestnut, ribbon: C.sky,
    top: 'shirt', topColor: '#ffd84f',
  }],
  ['站长', C.jade, {
    face: 'square', eyes: 'keen', beard: 'moustache', expression: 'smile',
    hair: 'crew', hairColor: HAIR.grey, hat: 'peaked', hatColor: C.slate,
    top: 'uniform', topColor: '#4f78b8',
  }],
  ['太阳帽', C.leaf, {
    face: 'oval', eyes: 'almond', expression: 'smile',
    hair: 'sideBraid', hairColor: HAIR.brown, hat: 'sunhat', ribbon: C.pink,
    top: 'floral', topColor: '#9fd0e8',
  }],
  ['夜猫子', C.slate, {
    age: 'young', build: 'slim', face: 'long', glasses: 'square', expression: 'cross',
    hair: 'tuft', hairColor: HAIR.black,
    top: 'jacket', topColor: '#8f79b8',
  }],
  ['热心大婶', C.terra, {
    build: 'stout', face: 'chubby', expression: 'laugh',
    hair: 'wave', hairColor: HAIR.chestnut, hat: 'kerchief', hatColor: C.leafDim,
    top: 'floral', topColor: '#ffcf7a',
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

/** Faces that players choose for themselves: everyday people of all ages, each on a colour of its own. */
import { at, circle, clip, g, lit } from '../kit/index.ts'
import { C } from '../palette.ts'
import { bodyOf } from '../people/body.ts'
import { person } from '../people/index.ts'
import { HAIR, type Look, SKIN } from '../people/look.ts'
import { polished } from './bodies/shade.ts'
import type { Icon, Icons } from './icon.ts'

const DISC = 'M-56 0A56 56 0 1 1 56 0A56 56 0 1 1 -56 0Z'
const disc = (colour: string, content: string) =>
  g([circle(0, 0, 60, polished(colour)), circle(0, 0, 55, lit(colour, 0.5)), g(content, { clipPath: clip(DISC) })])

const SCALE = 0.88
/**
 * Head and shoulders. Children's faces are drawn as large as the others; a figure's face has its middle at (2, -132).
 */
function bust(look: Look) {
  const { size, head } = bodyOf(look)
  return at(-2, 4 + 132 * SCALE, person(look, 'front', undefined, { line: 3.4 }), SCALE / (size * Math.sqrt(head)))
}
/** Somebody's face on a coloured disc. */
export const medallion = (look: Look, colour: string) => disc(colour, bust(look))

const LOOKS: [name: string, colour: string, look: Look][] = [
  [
    '返乡青年',
    C.sky,
    { age: 'young', hair: 'swept', hairColor: HAIR.brown, top: 'shirt', topColor: '#fff2da', expression: 'smile' },
  ],
  [
    '返乡姑娘',
    C.pink,
    {
      age: 'young',
      hair: 'pony',
      hairColor: HAIR.black,
      ribbon: C.red,
      top: 'floral',
      topColor: '#ffb84f',
      face: 'oval',
      expression: 'smile',
    },
  ],
  [
    '果园小伙',
    C.leaf,
    {
      hair: 'crew',
      hairColor: HAIR.black,
      hat: 'straw',
      ribbon: C.red,
      skin: SKIN[2],
      top: 'vest',
      topColor: '#4fa3c9',
      expression: 'laugh',
    },
  ],
  [
    '花布姑娘',
    C.gold,
    {
      age: 'young',
      hair: 'braids',
      hairColor: HAIR.chestnut,
      ribbon: C.leaf,
      hat: 'kerchief',
      hatColor: C.red,
      top: 'floral',
      topColor: C.red,
      marks: ['freckles'],
      expression: 'laugh',
    },
  ],
  [
    '卷发厨子',
    C.terra,
    {
      build: 'stout',
      face: 'chubby',
      hair: 'curly',
      hairColor: HAIR.chestnut,
      hat: 'chef',
      beard: 'handlebar',
      top: 'jacket',
      topColor: '#fffaf0',
      expression: 'proud',
    },
  ],
  [
    '书店姐姐',
    C.plum,
    {
      face: 'heart',
      eyes: 'almond',
      hair: 'bob',
      hairColor: HAIR.black,
      glasses: 'round',
      top: 'sweater',
      topColor: '#7cc0a4',
      expression: 'calm',
    },
  ],
  [
    '渔家大叔',
    C.water,
    {
      age: 'adult',
      face: 'square',
      skin: SKIN[2],
      hair: 'short',
      hairColor: HAIR.grey,
      hat: 'conical',
      beard: 'stubble',
      top: 'crossed',
      topColor: '#5f86b0',
      expression: 'smile',
    },
  ],
  [
    '小虎牙',
    C.straw,
    {
      age: 'child',
      face: 'chubby',
      hair: 'tuft',
      hairColor: HAIR.black,
      marks: ['gap'],
      top: 'singlet',
      topColor: C.red,
      expression: 'laugh',
    },
  ],
  [
    '丸子头',
    C.leafLit,
    {
      age: 'child',
      hair: 'buns',
      hairColor: HAIR.brown,
      ribbon: C.pink,
      top: 'floral',
      topColor: '#ff9fb4',
      expression: 'surprised',
    },
  ],
  [
    '老船长',
    C.slate,
    {
      age: 'old',
      face: 'square',
      skin: SKIN[1],
      hair: 'crew',
      hairColor: HAIR.white,
      beard: 'short',
      brows: 'bushy',
      hat: 'sailor',
      top: 'striped',
      topColor: '#5f86b0',
      expression: 'proud',
    },
  ],
  [
    '巧手奶奶',
    C.jade,
    {
      age: 'old',
      hair: 'bun',
      hairColor: HAIR.white,
      glasses: 'round',
      ribbon: C.red,
      top: 'jacket',
      topColor: C.plum,
      expression: 'smile',
    },
  ],
  [
    '棋王爷爷',
    C.woodLit,
    {
      age: 'old',
      face: 'long',
      hair: 'bald',
      hairColor: HAIR.white,
      beard: 'long',
      brows: 'bushy',
      top: 'crossed',
      topColor: '#8a9fb0',
      expression: 'laugh',
    },
  ],
  [
    '画画的',
    C.red,
    {
      build: 'slim',
      face: 'long',
      hair: 'wave',
      hairColor: HAIR.red,
      hat: 'beret',
      hatColor: C.slate,
      top: 'sweater',
      topColor: '#f7c860',
      expression: 'calm',
    },
  ],
  [
    '长发老师',
    C.sky,
    {
      face: 'oval',
      eyes: 'almond',
      hair: 'long',
      hairColor: HAIR.black,
      top: 'shirt',
      topColor: '#fffaf0',
      hat: 'flower',
      expression: 'smile',
    },
  ],
  [
    '大嗓门',
    C.gold,
    {
      build: 'strong',
      face: 'square',
      hair: 'crew',
      hairColor: HAIR.black,
      brows: 'thick',
      hat: 'headband',
      hatColor: C.red,
      top: 'singlet',
      topColor: '#fffaf0',
      skin: SKIN[3],
      expression: 'laugh',
    },
  ],
  [
    '小账房',
    C.rust,
    {
      build: 'slim',
      face: 'heart',
      hair: 'parted',
      hairColor: HAIR.black,
      glasses: 'round',
      hat: 'skullcap',
      hatColor: C.ink,
      top: 'gown',
      topColor: '#6f8fb0',
      expression: 'proud',
    },
  ],
  [
    '冬天的孩子',
    C.waterLit,
    {
      age: 'child',
      face: 'round',
      hair: 'short',
      hairColor: HAIR.brown,
      hat: 'beanie',
      hatColor: C.red,
      top: 'sweater',
      topColor: '#6fb4ea',
      expression: 'smile',
    },
  ],
  [
    '裁缝姐姐',
    C.pink,
    {
      face: 'heart',
      eyes: 'keen',
      hair: 'lowBun',
      hairColor: HAIR.black,
      ribbon: C.gold,
      top: 'crossed',
      topColor: '#c9587a',
      expression: 'proud',
    },
  ],
  [
    '木匠师傅',
    C.straw,
    {
      face: 'square',
      hair: 'short',
      hairColor: HAIR.chestnut,
      hat: 'pencil',
      beard: 'moustache',
      top: 'striped',
      topColor: '#7cae6a',
      skin: SKIN[1],
      expression: 'calm',
    },
  ],
  [
    '双马尾',
    C.plum,
    {
      age: 'young',
      face: 'round',
      hair: 'pigtails',
      hairColor: HAIR.chestnut,
      ribbon: C.sky,
      top: 'shirt',
      topColor: '#ffd84f',
      expression: 'surprised',
    },
  ],
  [
    '站长',
    C.jade,
    {
      face: 'square',
      eyes: 'keen',
      hair: 'crew',
      hairColor: HAIR.grey,
      hat: 'peaked',
      hatColor: C.slate,
      beard: 'moustache',
      top: 'uniform',
      topColor: '#4f78b8',
      expression: 'smile',
    },
  ],
  [
    '太阳帽',
    C.leaf,
    {
      face: 'oval',
      eyes: 'almond',
      hair: 'sideBraid',
      hairColor: HAIR.brown,
      hat: 'sunhat',
      ribbon: C.pink,
      top: 'floral',
      topColor: '#9fd0e8',
      expression: 'smile',
    },
  ],
  [
    '夜猫子',
    C.slate,
    {
      age: 'young',
      build: 'slim',
      face: 'long',
      hair: 'tuft',
      hairColor: HAIR.black,
      glasses: 'square',
      top: 'jacket',
      topColor: '#8f79b8',
      expression: 'cross',
    },
  ],
  [
    '热心大婶',
    C.terra,
    {
      build: 'stout',
      face: 'chubby',
      hair: 'wave',
      hairColor: HAIR.chestnut,
      hat: 'kerchief',
      hatColor: C.leafDim,
      top: 'floral',
      topColor: '#ffcf7a',
      expression: 'laugh',
    },
  ],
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

/** Contact sheet of the ground, of what grows on it, and of the small things in yards. */

import { earth, grass, rail, road, stone, water } from '../ground/index.ts'
import { at, contour, g, line, repeat } from '../kit/index.ts'
import { ground, type Terrain } from '../mock/map.ts'
import { bush, type Crop, fence, field, type Stage, type Tree, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import * as props from '../props/index.ts'
import { caption, heading, save } from './layout.ts'

/**
 * The caption's baseline lies 22 below the drawing's anchor, so things in one row share a line of
 * captions.
 */
const shown = (x: number, y: number, name: string, svg: string) => at(x, y, svg) + caption(x, y + 22, name)

/**
 * The edge of one tile, 150 wide and 75 high, with its front corner on (0, 0). The grass tiles get
 * it because the sheet itself has the colour of grass by default, and their edges would be hard to
 * see.
 */
const outline = line('M0 0L75 -37.5L0 -75L-75 -37.5Z', '#7fa848', 1.4, { opacity: 0.6 })
const TILES: [name: string, svg: string][] = [
  ...[0, 1, 2, 3].map((kind): [string, string] => [`grass(${kind}, ${kind})`, grass(kind + 4, kind) + outline]),
  ['earth()', earth(2)],
  ["rail('x')", rail('x')],
  ["rail('y')", rail('y')],
  ['road({px, nx})', road({ px: true, nx: true })],
  ['water({})', water({}, 2, 1)],
]

/** A patch where the neighbours decide the shapes. */
const inside = (x: number, y: number) => x >= 0 && x < 8 && y >= 0 && y < 5
/**
 * These answer for any x and y, also beyond `inside`: the road in row 3 and the rail in row 4 have
 * neighbours past the edge of the patch, while the water ends within it. The pond is a block of 3
 * x 3 without its tile (4, 2), which gives the shore an inward corner beside the outer ones. The
 * road in column 2 runs into the one in row 3.
 */
const PATCH: Terrain = {
  water: (x, y) => x >= 4 && x <= 6 && y >= 0 && y <= 2 && !(x === 4 && y === 2),
  road: (x, y) => y === 3 || (x === 2 && y < 4),
  rail: (_, y) => y === 4,
}

const STAGES: Stage[] = [0, 1, 2, 3]
const CROPS: Crop[] = ['cabbage', 'carrot', 'corn', 'tomato', 'pumpkin']
/**
 * Eight trees, 118 apart from x = 80, end at 906. A ninth would stand at 1024, on top of the bush
 * at 1030, so a new kind needs the row laid out anew.
 */
const TREES: Tree[] = ['round', 'tall', 'pine', 'blossom', 'fruit', 'willow', 'bamboo', 'autumn']

/** Things for yards; they have no contour of their own. */
const PROPS: [name: string, svg: string][] = [
  ['jar', props.jar()],
  ['barrel', props.barrel()],
  ['sack', props.sack()],
  ['crate', props.crate()],
  ['pot', props.pot()],
  ['logs', props.logs()],
  ['mill', props.mill()],
  ['haystack', props.haystack()],
  ['well', props.well()],
  ['laundry', props.laundry()],
  ['signpost', props.signpost('bread')],
  ['banner', props.banner('茶')],
  ['lantern', at(0, -24, props.lantern())],
  ['chili', at(0, -28, props.chili())],
  ['stone', stone()],
  ['stool', props.stool()],
  ['rubble', props.rubble()],
  ['silo', props.silo(0.8)],
]

/**
 * Places are fixed by hand for a sheet of 1600 x 1270, and nothing wraps. The 18 props end at 56 +
 * 17 * 87 = 1535; one more would stand at 1622, beyond the edge. The four stages of rice fill two
 * columns and two rows, so stage 3 lies at (1340, 630). Props get their contour here, one by one,
 * so that the line goes around each of them.
 */
export const groundSheet = () =>
  save(
    'sheet-ground-plants',
    1600,
    1270,
    [
      heading(24, 40, '地面 Ground, fields, plants'),
      ...TILES.map(([name, svg], i) => shown(110 + i * 170, 150, name, svg)),
      at(410, 210, ground(PATCH, [0, 12], [0, 8], inside)),
      caption(250, 700, 'shapes follow from the neighbours'),
      ...STAGES.map(i =>
        shown(1010 + (i % 2) * 330, 400 + Math.floor(i / 2) * 230, `field(2, 2, 'rice', ${i})`, field(2, 2, 'rice', i)),
      ),
      ...CROPS.map((crop, i) => shown(170 + i * 310, 900, `'${crop}', 3`, field(2, 2, crop, 3))),
      ...TREES.map((kind, i) => shown(80 + i * 118, 1090, kind, tree(kind, i + 3))),
      shown(1030, 1090, 'bush()', bush(1)),
      shown(1120, 1090, 'bush(pink)', bush(2, C.leaf, C.pink)),
      shown(1270, 1086, "fence('x')", fence('x')),
      shown(1360, 1086, "fence('y')", fence('y')),
      shown(1530, 1086, "'bamboo'", fence('x', 'bamboo')),
      repeat(PROPS.length, i => shown(56 + i * 87, 1230, PROPS[i][0], g(PROPS[i][1], { filter: contour(2) }))),
    ].join(''),
  )

/** The village of the mocks: a summer afternoon, some weeks into the game. */
import { chicken, dog, duckling } from '../animals/index.ts'
import { whole } from '../buildings/art.ts'
import { BUILDINGS, drawBuilding } from '../buildings/index.ts'
import { type CROPS, crop } from '../farm/farmland.ts'
import type { Standing } from '../house/order.ts'
import { icon, raw } from '../icons/emoji.ts'
import { GOODS } from '../icons/index.ts'
import { at, circle, fade, flip, g, grad, n, path, points, rect } from '../kit/index.ts'
import { bush, fence, type Tree, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { CAST, type Look, person, WALK, WAVE } from '../people/index.ts'
import { loco, truck, wagon } from '../vehicles/index.ts'
import { drawn, ground, onScreen, point, standing, type Terrain } from './map.ts'

export const SCREEN = { w: 750, h: 1334 }
const ZOOM = 0.74
/** The tile in the middle of the screen. */
const CENTRE: [number, number] = [15.72, 16.28]
const PEOPLE = 0.38

const TERRAIN: Terrain = {
  rail: (_, y) => y === 22,
  road: (x, y) => y === 16 || (x === 12 && y < 22) || (x === 19 && y >= 12 && y < 22),
  water: (x, y) => x >= 13 && x <= 18 && y >= 8 && y <= 11 && !(x === 13 && (y === 8 || y === 11)),
}

const HOUSES: [slug: string, level: number, x: number, y: number][] = [
  ['五谷塔', 1, 7.6, 9.6],
  ['yarnshop', 3, 9, 6.4],
  ['ruin_2_2', 1, 9.6, 14],
  ['mainhouse', 5, 13, 12.9],
  ['teabooth', 1, 17, 14],
  ['brickhouse', 3, 20.2, 12.9],
  ['tofushop', 3, 17, 17],
  ['sugarshop', 3, 20.2, 17],
  ['storehouse', 2, 20.1, 19.5],
  ['bakery', 3, 23.4, 17.2],
  ['tilehouse', 3, 25, 24],
  ['hut', 3, 17, 24],
]
const FIELDS: [crop: keyof typeof CROPS, stage: 1 | 2 | 3, level: number, x: number, y: number][] = [
  ['rice', 3, 2, 13, 17],
  ['peanuts', 2, 2, 15, 17],
  ['soybean', 1, 1, 13, 19],
  ['cotton', 3, 3, 15, 19],
  ['wheat', 3, 2, 17, 19.3],
  ['rice', 2, 1, 21, 23.4],
]
const TREES: [x: number, y: number, kind: Tree][] = [
  [7.2, 14.2, 'pine'],
  [8.4, 14.8, 'round'],
  [6.9, 9.4, 'blossom'],
  [11.5, 9.2, 'fruit'],
  [8.3, 8.6, 'round'],
  [6.5, 11.4, 'pine'],
  [5.6, 9.9, 'tall'],
  [11.5, 6.5, 'round'],
  [8.3, 6.2, 'pine'],
  [7.2, 6.9, 'round'],
  [7.2, 5.4, 'tall'],
  [8.6, 5, 'round'],
  [10, 4.6, 'pine'],
  [11.5, 4.8, 'blossom'],
  [13.4, 7.5, 'round'],
  [13.3, 5.2, 'pine'],
  [12.9, 12.2, 'bamboo'],
  [17.5, 12.4, 'willow'],
  [18.6, 12.9, 'fruit'],
  [18.8, 12.0, 'round'],
  [22.6, 13.4, 'blossom'],
  [11.4, 17.6, 'fruit'],
  [11.3, 18.8, 'round'],
  [22.8, 15.7, 'willow'],
  [23, 18.8, 'blossom'],
  [22.9, 16.9, 'round'],
  [23.7, 20.9, 'autumn'],
  [24.9, 20.8, 'fruit'],
  [25.9, 20.4, 'round'],
  [14.8, 21.9, 'bamboo'],
  [17.2, 21.8, 'autumn'],
  [19.4, 23.9, 'round'],
  [20.4, 24.3, 'blossom'],
  [20, 25.6, 'pine'],
  [23.7, 24.2, 'fruit'],
  [24.4, 25.5, 'round'],
  [16.4, 23.6, 'round'],
  [27.4, 24, 'willow'],
  [23.4, 26.6, 'round'],
  [22, 26.4, 'tall'],
]
const BUSHES = points('16.8 15.85, 11.7 15.6, 19.8 15.8, 11.6 11.2, 12.8 12.3, 19.7 18.7, 23.2 23.6, 22.4 15.9')

const building = ([slug, level, x, y]: (typeof HOUSES)[0]) =>
  standing(x, y, ...BUILDINGS[slug].size, whole(drawBuilding(slug, level), 0.1))
const farm = ([name, stage, level, x, y]: (typeof FIELDS)[0]) =>
  standing(x, y, 2, 2, whole(drawBuilding('farmland', level), 0.1) + whole(crop(name, stage)))

/** "step" 0 to 3 of a walk; without it, the person waves. */
function villager(x: number, y: number, look: Look, view: 'front' | 'back', step?: number, mirrored = false) {
  const figure = person(look, view, step === undefined ? WAVE : WALK[step])
  return point(x, y, g(mirrored ? flip(figure) : figure, { transform: `scale(${PEOPLE})` }), 0.2)
}

const TRAIN = { x: 21.2, y: 22.9, behind: 1.88, ahead: 2.62 }
const train = (): Standing[] => [
  point(TRAIN.x + TRAIN.ahead, TRAIN.y, loco('px'), -1),
  point(TRAIN.x, TRAIN.y, wagon('px'), -1),
  point(TRAIN.x - TRAIN.behind, TRAIN.y, wagon('px', '#5f9fb8', ['#ffd15c', '#f5a13b']), -1),
]

const life = (): Standing[] => [
  point(15.6, 16.9, truck('px'), -0.3),
  villager(12.7, 16.5, CAST.girl, 'front', 0),
  villager(12.6, 14.6, CAST.grandpa, 'back', 2),
  villager(17.3, 16.5, CAST.aunt, 'front', 2),
  villager(19.6, 17.6, CAST.runner, 'front', 0, true),
  villager(12.5, 18.4, CAST.tailor, 'back', 0),
  villager(19.5, 20.6, CAST.miller, 'back', 2),
  villager(12.4, 11.2, CAST.boy, 'front', 2, true),
  villager(18.5, 16.4, CAST.driver, 'front'),
  point(13.3, 16.42, dog(0)),
  point(16.9, 16.2, chicken(1)),
  point(14.7, 16.25, chicken(0, '#d98a52', '#7b4c3a')),
  point(15.05, 16.2, duckling()),
  point(14.6, 10.2, duckling('#fff3dc')),
  point(15.3, 10.3, duckling('#fff3dc')),
  point(15, 10.9, duckling()),
]

/** Floating sign over a building: ready goods, or something to do. */
function sign(x: number, y: number, height: number, picture: string) {
  const [left, top] = onScreen(x, y)
  const drawing = picture in GOODS ? GOODS[picture][1]() : raw(picture, 0, 0, 118)
  const bubble =
    path('M0 34L-9 22H9Z', C.ink) +
    circle(0, 0, 31, C.ink) +
    circle(0, 0, 27.6, fade('#fffdf4', '#ffe6b0')) +
    path('M0 29L-6 22H6Z', '#ffe6b0')
  return at(left, top - height, g(bubble + icon(0, 0, 44, drawing), { transform: 'scale(1.12)' }))
}

export function village() {
  const things = [
    ...HOUSES.map(building),
    ...FIELDS.map(farm),
    ...TREES.map(([x, y, kind], i) => point(x, y, tree(kind, i + 3, i % 2 ? C.red : '#ffab3d'))),
    ...BUSHES.map(([x, y], i) => point(x, y, bush(i + 1, C.leaf, i % 2 ? C.pink : undefined))),
    ...[13, 14, 15, 16, 17].map(x => standing(x, 21.1, 1, 0.4, fence('x'))),
    ...train(),
    ...life(),
  ]
  const signs =
    sign(18, 18.4, 150, 'tofu') +
    sign(10.4, 15, 120, 'hammer') +
    sign(18, 15.2, 130, 'coin') +
    sign(14, 18, 56, 'rice') +
    sign(16, 20, 50, 'cotton')
  const [x, y] = onScreen(...CENTRE)
  const middle = `translate(${SCREEN.w / 2} ${SCREEN.h / 2 - 20}) scale(${ZOOM}) translate(${n(-x)} ${n(-y)})`
  return g(ground(TERRAIN, [-6, 70], [-10, 45], (x, y) => Math.abs(x - y) <= 10) + drawn(things) + signs, {
    transform: middle,
  })
}

/**
 * Afternoon light over the whole map: warm from the upper left, a little cool in the lower right.
 * One stretched picture in the game.
 */
export const sunlight = () =>
  rect(
    0,
    0,
    SCREEN.w,
    SCREEN.h,
    grad(
      [
        [0, '#fff3a6', 0.24],
        [0.4, '#fff3a6', 0],
        [0.7, '#5a4aa0', 0],
        [1, '#5a4aa0', 0.18],
      ],
      0,
      0,
      1,
      1,
    ),
  )

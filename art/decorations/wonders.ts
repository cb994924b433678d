/** Great buildings that help the whole village. Each covers 4 x 4 tiles. */

import { art } from '../buildings/art.ts'
import { onL, onR, upstairs } from '../buildings/growth.ts'
import type { Part, Prop, Volume } from '../house/index.ts'
import { at, circle, dim, ellipse, fade, foot, line, lit, path, points, repeat, sized, turned } from '../kit/index.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { drum, flag, hoops, lantern, pole, pot } from '../props/index.ts'
import { bellTower } from './bellTower.ts'
import type { Decorations } from './piece.ts'
import { cornerLanterns, square, tower } from './tower.ts'

/**
 * Spread into each plan below. Without the "as const" the yard would be typed as any string and
 * not as this one word.
 */
const SIZE = { w: 4, l: 4, yard: 'stone' as const }
/**
 * Half of the 4 tiles. It has to follow if the size changes.
 */
const MIDDLE = 2
/** Basket heaped with one kind of grain. */
const grainBasket = (colour: string) =>
  foot(24, 10) +
  drum(18, 20, '#d9a860', 24, dim(colour, 0.15)) +
  hoops(21, [6, 13], dim('#d9a860', 0.35)) +
  path('M-22 -21C-12 -40 12 -40 22 -21C12 -13 -12 -13 -22 -21Z', fade(lit(colour, 0.4), colour))

/**
 * The tiers are kept in a variable because the lanterns are placed from their boxes. Only the
 * lowest two get them, three corners each, so six lanterns in all.
 */
function grainTower() {
  const tiers = tower({
    middle: MIDDLE,
    half: 1.05,
    shrink: 0.15,
    storey: 46,
    colours: ['#e0a33a', '#e8ae42', '#efb94a', '#f5c452', '#fbd05c'],
    tint: '#fff3d0',
  })
  // Matched by index with the places below. Both lists have five entries, and a sixth place
  // without a sixth colour would hand the basket undefined.
  const grains = ['#f6d25a', '#fff3dc', '#e0794a', '#c98450', '#9fca58']
  const places = points('0.45 3.6, 1.05 3.75, 3.0 3.75, 3.6 3.5, 3.75 2.9')
  return art({
    ...SIZE,
    seed: 101,
    volumes: tiers,
    props: [
      ...places.map(([x, y], i): Prop => [x, y, grainBasket(grains[i])]),
      ...cornerLanterns(tiers.slice(0, 2), 0.8),
      [0.35, 2.5, yardTree('autumn', 4, 0.8)],
      [2.7, 0.3, pot(1.3)],
    ],
  })
}

function lanternTower() {
  const tiers = tower({
    middle: MIDDLE,
    half: 1.0,
    shrink: 0.12,
    storey: 56,
    colours: ['#d9483c', '#e25540', '#ea6344', '#f27148'],
    tint: '#ffe0a0',
  })
  // Even places get the larger lantern, so the sizes run 1.5, 1.2, 1.5, 1.2. The wide step from
  // 1.3 to 2.7 leaves the middle of the row open.
  const row = (y: number): Prop[] =>
    [0.7, 1.3, 2.7, 3.3].map((x, i) => [
      x,
      y,
      foot(8) + pole(0, 0, 62, 5, C.red) + at(0, -58, lantern(i % 2 ? 1.2 : 1.5)),
    ])
  // The joint of the great lantern is worked out by hand: a base of 20, four tiers of 56 + 14 =
  // 70, and 38 more make 338. The top roof ends at 20 + 3 * 70 + 56 + 50 = 336, just below. The
  // sum does not follow the tower, so a new storey height or another colour means doing it again.
  return art(
    {
      ...SIZE,
      seed: 103,
      volumes: tiers,
      props: [
        ...cornerLanterns(tiers, 1.15),
        ...row(3.7),
        [3.75, 2.9, pole(0, 0, 62, 5, C.red) + at(0, -58, lantern(1.4))],
        [3.75, 2.1, pole(0, 0, 62, 5, C.red) + at(0, -58, lantern(1.2))],
      ],
    },
    [[MIDDLE, MIDDLE, 20 + 4 * 70 + 38, greatLantern]],
  )
}
/** The light on top, seen from four villages. */
const greatLantern: Part = {
  name: 'great-lantern',
  svg: at(0, -34, lantern(2.4)) + line('M0 6V-48', C.goldDim, 4),
  motion: { kind: 'sway', seconds: 3, degrees: 3 },
}

/** A gear as tall as a man. */
const gear: Part = {
  name: 'gear',
  svg:
    repeat(10, i => turned(i * 36, path('M-7 -46H7L5 -34H-5Z', C.goldDim))) +
    circle(0, 0, 37, C.goldDim) +
    circle(0, 0, 33, C.gold) +
    circle(0, 0, 20, C.goldDim) +
    circle(0, 0, 17, '#fff0c8') +
    repeat(5, i => turned(i * 72, line('M0 -18V0', C.goldDim, 5))) +
    circle(0, 0, 6, C.red),
  motion: { kind: 'turn', seconds: 14 },
  plane: 'left',
}
/**
 * The wooden block is 18 high and the iron is lifted by the same 18 to rest on it.
 */
const anvil =
  foot(26, 11) +
  drum(17, 18, C.wood) +
  at(
    0,
    -18,
    path('M-30 -18H30C28 -10 16 -8 12 -2L16 8H-16L-12 -2C-18 -6 -28 -8 -30 -18Z', fade('#b9bcc9', '#6a6480')) +
      ellipse(0, -18, 30, 5, '#d5d6df') +
      line('M2 -30L26 -58', C.woodLit, 5) +
      path('M14 -66L34 -50L28 -43L8 -59Z', '#8f8aa0'),
  )

function craftsHall() {
  const colour = '#4f74c0'
  // Spread first in each volume, so that a later field of the same name would win.
  const roofed = { roofColor: colour, trim: C.door, curl: 13 }
  // The hall stands at the back and ends at 1.9. The two side towers reach from 2.5 to 3.3 in
  // depth, which leaves a strip of 0.6 between. Storeys count from 0, so the openings marked 2
  // belong to the top one of the hall's three.
  const volumes: Volume[] = [
    {
      ...roofed,
      box: [0.7, 0.6, 3.3, 1.9],
      z: 20,
      on: 'terrace',
      storeys: 3,
      height: 58,
      crest: true,
      open: [
        onL(0.5, 'door', { w: 38 }),
        onL(0.2, 'glass'),
        onL(0.8, 'glass'),
        onR(0.5, 'window', { w: 40 }),
        ...upstairs(onL(0.12, 'window'), onL(0.88, 'window'), onR(0.5, 'balcony')),
        ...[onL(0.2, 'moon'), onL(0.5, 'board', { sign: '工', color: colour }), onL(0.8, 'moon'), onR(0.5, 'moon')].map(
          o => ({ ...o, storey: 2 }),
        ),
      ],
    },
    ...[
      [0.75, 2.9],
      [3.25, 2.9],
    ].map(
      ([x, y]): Volume => ({
        ...roofed,
        box: square(x, y, 0.4),
        storeys: 2,
        height: 54,
        roof: 'hip',
        peak: true,
        rise: 34,
        open: [
          onL(0.5, 'door', { color: colour }),
          onR(0.5, 'window'),
          ...upstairs(onL(0.5, 'moon'), onR(0.5, 'moon')),
        ],
      }),
    ),
  ]
  // The flags stand on the tips of the side towers: two storeys of 54 and a rise of 34 make 142.
  // The gear is at depth 2.0, only 0.1 in front of the hall's wall. The anvil has its place
  // between the towers.
  return art(
    {
      ...SIZE,
      seed: 105,
      volumes,
      props: [
        [2.0, 3.3, anvil],
        [1.4, 3.75, pot(1.3)],
        [2.7, 3.75, pot(1.3, C.gold, 8)],
      ],
    },
    [
      [MIDDLE, 2.0, 128, gear],
      [0.75, 2.9, 142, flag(C.gold)],
      [3.25, 2.9, 142, flag(C.red)],
    ],
  )
}

const STAR = 'M0 -11L3 -3.4L11 -3L4.6 2L7 10L0 5.4L-7 10L-4.6 2L-11 -3L-3 -3.4Z'
/**
 * The string is painted first and ends at -10, under the star's upper point at -11, so no gap
 * shows at any scale.
 */
const star = (scale: number) => sized(scale, line('M0 -20V-10', C.goldDim, 1.6) + path(STAR, C.gold))

/** Rings round a golden ball: the sky in small. */
const armillary: Part = {
  name: 'armillary',
  svg:
    ellipse(0, 0, 38, 38, 'none', { stroke: C.goldDim, strokeWidth: 6 }) +
    ellipse(0, 0, 38, 38, 'none', { stroke: C.gold, strokeWidth: 2.6 }) +
    ellipse(0, 0, 38, 13, 'none', { stroke: C.goldDim, strokeWidth: 5 }) +
    ellipse(0, 0, 13, 38, 'none', { stroke: '#ffe08a', strokeWidth: 4 }) +
    circle(0, 0, 9, C.red) +
    circle(-2, -3, 3, '#ffd9c0'),
  motion: { kind: 'turn', seconds: 18 },
}

/** The roof that is nearest to the stars. */
function starTower() {
  const tiers = tower({
    middle: MIDDLE,
    half: 0.98,
    shrink: 0.17,
    storey: 64,
    colours: ['#4a5aa8', '#5568ba', '#6177cc'],
    tint: '#eef0fb',
  })
  // Hangs a star at the left and right corners of each tier but leaves the near corner free, so
  // three tiers carry six.
  const hung = tiers.flatMap(({ box: [x0, y0, x1, y1], z = 0, height = 0 }): Prop[] => {
    // At scale 1.25 the string is 25 long above the star's centre, so a drop of 26 starts it 1
    // below the top of the wall.
    const one = at(0, 26 - z - height, star(1.25))
    return [
      [x0 - 0.1, y1 + 0.12, one],
      [x1 + 0.12, y0 - 0.1, one],
    ]
  })
  // Three tiers of 64 + 14 = 78 on a base of 20, and 34 for the roof, come to 288. The rings are
  // hung 46 higher, at 334; they reach 41 down with their stroke and so clear the roof's tip at
  // 290. Change the tower and this sum must change with it.
  const top = 20 + 3 * 78 + 34
  return art(
    {
      ...SIZE,
      seed: 115,
      volumes: tiers,
      props: [
        ...hung,
        [0.55, 3.3, yardTree('willow', 4, 0.85)],
        [3.4, 3.6, pot(1.4, '#c9a4ea', 4)],
        [1.4, 3.75, pot(1.3, C.gold, 8)],
      ],
    },
    [[MIDDLE, MIDDLE, top + 46, armillary]],
  )
}

/**
 * The functions themselves are listed, not their results, so no tower is put together until its
 * entry is called.
 */
export const WONDERS: Decorations = {
  五谷塔: grainTower,
  万家灯楼: lanternTower,
  百工阁: craftsHall,
  钟楼: bellTower,
  观星台: starTower,
}

/** Stamps of people who meet under the open sky. */
import { animal } from '../../animals/animal.ts'
import { dog } from '../../animals/dog.ts'
import { at, circle, ellipse, fade, line, lit, mat, path, rect, stitches, within } from '../../kit/index.ts'
import { BLOSSOMS, type Clump, foliage, GREENS, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { haystack } from '../../props/index.ts'
import { oldTree } from '../../stage/oldTree.ts'
import { kite, sun } from '../cards/backdrop.ts'
import { country, drawn, grainRows, road, wanderer } from '../cards/scenery.ts'
import { cottage, waterMill } from '../cards/smallBuildings.ts'
import { light, wide } from './ground.ts'
import { actor, together } from './meeting.ts'

// ---- things ------------------------------------------------------------------------------------

/** With a cushion that somebody has sewn for it. */
const chair = () =>
  drawn([
    line('M-27 -2V-44M27 -2V-44M-22 -14H22', C.woodDim, 7),
    line('M-27 -44V-104M27 -44V-104', C.wood, 7.5),
    line('M-14 -58V-94M0 -58V-96M14 -58V-94', lit(C.wood, 0.2), 4.6),
    path('M-33 -100Q0 -116 33 -100V-90Q0 -104 -33 -90Z', lit(C.wood, 0.35)),
    path('M-34 -46L-28 -58H28L34 -46V-39H-34Z', lit(C.wood, 0.3)),
    path('M-31 -48Q-28 -64 0 -64Q28 -64 31 -48Q0 -41 -31 -48Z', fade('#f2705a', C.red)),
    stitches('M-22 -52Q0 -47 22 -52', lit(C.red, 0.6), 1.6),
  ])

const HERBS: Clump[] = [
  [-16, -46, 15, 11],
  [14, -48, 17, 12],
]
const BASKET = 'M-40 -40Q0 -30 40 -40L31 36Q0 46 -31 36Z'
/** For the back; the first herbs are in it already. */
const backBasket = () =>
  drawn([
    foliage(HERBS, GREENS, 'herbs', 7),
    circle(-8, -56, 4, C.red) + circle(2, -53, 4, C.red) + circle(22, -56, 3.6, '#b58cf0'),
    path(BASKET, fade('#f0c47c', '#c98d4a')),
    within(BASKET, at(-42, -42, mat(84, 88, '#d99f58', 10))),
    path('M-43 -44Q0 -33 43 -44V-36Q0 -25 -43 -36Z', '#8fae5a'),
    path('M-35 6Q0 15 35 6L34 16Q0 25 -34 16Z', '#d9794f', { opacity: 0.9 }),
  ])

/** A sheet with a bridge that does not stand yet. */
const plan = () =>
  drawn([
    path('M-66 -44Q-30 -38 0 -43T66 -45Q62 0 67 42Q30 48 0 43T-65 45Q-61 0 -66 -44Z', fade('#fffdf0', '#f0e2c0')),
    line('M-52 22Q0 -44 52 22', '#4f7fb0', 3.4),
    line('M-52 30Q0 -34 52 30M-40 10V30M-27 -3V30M-13 -10V30M0 -12V30M13 -10V30M27 -3V30M40 10V30', '#4f7fb0', 1.8),
    line('M-56 32q8 -5 16 0t16 0t16 0t16 0t16 0t16 0t16 0', '#7fb8d8', 2),
    line('M-52 -30H-22M-52 -24H-30', '#c98a6a', 1.8),
    path('M36 -34l8 8l-8 9l-8 -9Z', 'none', { stroke: C.red, strokeWidth: 2 }),
  ])

/** Grain goes in above, flour comes out below. */
const millstone = () =>
  drawn([
    path('M-88 -30V-6Q0 22 88 -6V-30Z', fade('#cdbfb4', '#9a8c92')),
    ellipse(0, -30, 88, 20, '#fffaf0'),
    path('M-60 -60V-34Q0 -12 60 -34V-60Z', fade('#d6cabc', '#a2949a')),
    line('M-44 -50V-28M-22 -46V-23M0 -44V-21M22 -46V-23M44 -50V-28', '#8a7c88', 2, { opacity: 0.5 }),
    ellipse(0, -60, 60, 15, '#e9dfd2'),
    path('M-30 -61Q-16 -80 2 -82Q20 -80 32 -61Q0 -52 -30 -61Z', fade('#ffe08a', '#e0a23c')),
    line('M-16 -66l5 -3M-4 -72l5 2M10 -68l6 -2M0 -62l5 2M18 -62l4 2', '#b9792c', 1.8),
  ])
const barForTwo = () =>
  drawn([rect(-100, -6, 200, 12, fade(lit(C.wood, 0.4), C.woodDim), 6), rect(-8, 0, 16, 22, C.woodDim, 3)])

const BOUGH_OF_BLOSSOMS: Clump[] = [
  [2, 40, 52, 40],
  [54, 12, 46, 22],
]
const blossomsAbove = () => drawn(foliage(BOUGH_OF_BLOSSOMS, BLOSSOMS, 'above', 9, 0.8))

// ---- scenes ------------------------------------------------------------------------------------

/** They have bet on the day when you come back. The chair is yours, and somebody is on the road. */
export const keptChair = () =>
  wide(
    country('evening', ['#dcdc80', '#c9d670', '#b6d068', '#a4c85e'], 'chair', 180) +
      sun(186, 116, 18, '#fffbe0') +
      at(-140, 0, road()) +
      wanderer(131, 198, 0.8, '#4f9fb8') +
      at(238, 212, drawn(cottage(false)), 0.46),
  ) +
  at(26, -24, oldTree('day'), 0.36) +
  together(
    [
      actor('grandpa', {
        spot: [112, 288],
        scale: 1.14,
        far: [177, 190],
        nod: 2,
        look: { seat: 'stool', expression: 'laugh' },
      }),
      actor('qian', {
        spot: [294, 300],
        mirrored: true,
        far: [231, 190],
        near: [342, 200],
        tool: 'rattle',
        tilt: -10,
        lean: 5,
        nod: 4,
        look: { expression: 'laugh' },
      }),
    ],
    at(204, 292, chair()),
  ) +
  at(38, 298, animal(dog, 'front', 'idle'), 0.52) +
  light('#ffe0a0')

/** The carpenter has made it; the herbalist has no word for that. */
export const newBasket = () =>
  wide(country('rain', ['#a8cf94', '#93c486', '#82b878'], 'basket', 192)) +
  at(42, 200, drawn(cottage(false, C.jade)), 0.32) +
  at(356, 270, tree('pine', 4, C.red, 2), 2) +
  together(
    [
      actor('zhang', { spot: [122, 320], far: [166, 230], lean: 5, nod: 4, look: { expression: 'smile' } }),
      actor('lu2', {
        spot: [284, 322],
        mirrored: true,
        far: [238, 230],
        lean: 4,
        look: { back: undefined, expression: 'smile' },
      }),
    ],
    at(201, 250, backBasket()),
  ) +
  light()

const RIVER =
  'M120 186Q170 194 150 204Q90 214 110 228Q150 246 30 308H250Q260 250 196 234Q150 220 186 208Q206 194 150 186Z'
/** They drew all night; now it is morning, and the river still has no bridge. */
export const drawnBridge = () =>
  wide(
    country('day', ['#cbe28a', '#b4d878', '#a2cf6a'], 'bridge', 186) +
      path(RIVER, fade('#f4f8e4', '#7fcbd8')) +
      line('M140 200h22M120 218h30M130 238h50M96 260h40M170 256h44', '#ffffff', 2.4, { opacity: 0.8 }),
  ) +
  at(372, 214, drawn(cottage(false, C.slate)), 0.46) +
  kite(206, 44, 1.3, C.red) +
  kite(334, 40, 0.7, C.gold) +
  blossomsAbove() +
  together(
    [
      actor('song', {
        spot: [102, 320],
        far: [144, 214],
        lean: 3,
        nod: 5,
        look: { back: undefined, expression: 'smile' },
      }),
      actor('lu', {
        spot: [304, 320],
        mirrored: true,
        far: [262, 214],
        lean: 3,
        nod: 5,
        look: { expression: 'laugh' },
      }),
    ],
    at(202, 234, plan()),
  ) +
  light('#ffe6b0')

/** One grows it, the other grinds it. Today they have said two sentences. */
export const grainAndFlour = () =>
  wide(
    country('morning', ['#d9d873', '#e6cf62', '#efc552'], 'grain', 180) +
      sun(60, 112, 16, '#fffbe0') +
      grainRows(206, 'grain'),
  ) +
  at(332, 176, drawn(waterMill()), 0.5) +
  at(30, 206, haystack(1.3)) +
  path('M-10 262Q200 226 410 262V310H-10Z', fade('#ecd3a2', '#d0a872')) +
  together(
    [
      actor('tian', {
        spot: [98, 310],
        far: [152, 212],
        near: [66, 236],
        tool: 'wheat',
        tilt: -10,
        lean: 5,
        nod: 2,
        look: { expression: 'smile' },
      }),
      actor('hu', {
        spot: [306, 312],
        mirrored: true,
        far: [252, 212],
        near: [340, 250],
        tool: 'sack',
        lean: 5,
        nod: 2,
        look: { expression: 'smile' },
      }),
    ],
    at(202, 288, millstone()) + at(202, 210, barForTwo()),
  ) +
  light('#ffe6a8')

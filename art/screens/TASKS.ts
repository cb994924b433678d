/** The pictures of the task windows: the chest of rewards, and the land behind a villager who asks for help. */
import { animal } from '../animals/animal.ts'
import { chick, hen } from '../animals/birds.ts'
import { at, circle, contour, fade, g, line, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { nearTree, SEASONS, way } from './land.ts'
import { scene } from './scene.ts'

const BRASS = fade('#ffe08a', C.goldDim)
const LACQUER = fade('#f0684c', C.redDim)

const bands = (y: number, height: number) => rect(24, y, 13, height, BRASS, 3) + rect(83, y, 13, height, BRASS, 3)
const box = rect(10, 56, 100, 48, LACQUER, 9) + bands(56, 48)
const clasp = rect(49, 48, 22, 27, BRASS, 7) + circle(60, 59, 4, C.woodDim) + rect(58, 60, 4, 9, C.woodDim, 2)

const closedLid =
  path('M7 58V42Q7 18 33 18H87Q113 18 113 42V58Z', fade('#ff8a66', C.red)) +
  line('M44 27H76', C.white, 4, { opacity: 0.45 }) +
  bands(18, 40) +
  rect(6, 52, 108, 9, BRASS, 4)

const openLid =
  path('M14 52L9 20Q8 6 24 6H96Q112 6 111 20L106 52Z', BRASS) +
  path('M22 50L18 22Q17 14 27 14H93Q103 14 102 22L98 50Z', C.redDim) +
  rect(12, 44, 96, 18, C.soilDim, 6)

const chest = (svg: string): Drawing => ({
  svg: g(svg, { filter: contour(3, C.ink, 1) }),
  size: [120, 110],
  bleed: [3, 3, 3, 3],
})

/** The villager who asks stands on the left and speaks above the road, over which a hen leads her chicks. */
const helpScene = scene({
  size: [634, 250],
  season: SEASONS.summer,
  hill: 0.72,
  things: () =>
    way([268, 172], [300, 268], 110, 34, C.road) +
    nearTree(SEASONS.summer, 600, 214, 0.5, 2) +
    at(352, 236, animal(hen, 'front', 'walk', 0.2), 0.42) +
    repeat(3, i => at(314 - i * 24, 236 + (i % 2) * 4, animal(chick, 'front', 'walk', i / 3), 0.42)),
})

const notches = (parts: number): Drawing => ({
  svg: repeat(parts - 1, i => rect(((i + 1) * 410) / parts - 1, 0, 2, 24, C.ink, 0, { opacity: 0.3 })),
  size: [410, 24],
})

export const TASKS: Drawings = {
  'chest-closed': chest(box + closedLid + clasp),
  'chest-open': chest(openLid + box + rect(6, 55, 108, 9, BRASS, 4)),
  'help-scene': helpScene,
  'notches-7': notches(7),
}

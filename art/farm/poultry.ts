/** Hens of several colours that peck, look round and brood; they are the hens of the village. */

import { chick, hen, henOf, rooster } from '../animals/birds.ts'
import { type Animal, animal } from '../animals/index.ts'
import { at, dim, ellipse, fade, foot, line, mirrored, path, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Living } from './living.ts'

/** Everything that lives stands on the map at this scale. */
const MAP_SCALE = 0.38

const BIRDS = {
  barred: hen,
  cream: henOf('#fff3dc', '#f0c48a'),
  red: henOf('#d98a52', '#96543f'),
  rooster,
  chick,
}
type Bird = keyof typeof BIRDS

interface Manner {
  pecks?: boolean
  /** Of its clip, 0 to 1: birds that stand together do not move together. */
  moment?: number
  /** -1 looks to the lower left. */
  side?: number
  scale?: number
}
/** It dips as a whole, over a shadow that stays. */
export function bird(kind: Bird, { pecks, moment = 0, side = 1, scale = 1 }: Manner = {}): Living {
  const size = MAP_SCALE * scale
  const drawn = animal({ ...BIRDS[kind], shadow: 0 }, 'front', pecks ? 'peck' : 'idle', moment)
  return {
    rests: foot(13 * BIRDS[kind].size * size),
    moves: mirrored(side, sized(size, drawn)),
    joint: [0, 0],
    degrees: pecks ? 8 : 3,
    seconds: pecks ? 1 : 2,
  }
}

/** Without legs: she sits. */
function sitting(kind: Bird): Animal {
  const { parts, ...rest } = BIRDS[kind]
  const front = parts.front.filter(({ name }) => !name.startsWith('leg'))
  return { ...rest, shadow: 0, parts: { ...parts, front } }
}

const hollow = foot(15, 6) + ellipse(0, -4, 17, 7, dim(C.straw, 0.2)) + ellipse(0, -5, 13, 5, dim(C.straw, 0.45))
const rim =
  path('M-17 -4C-15 8 15 8 17 -4C9 2 -9 2 -17 -4Z', fade(C.straw, dim(C.straw, 0.25))) +
  line('M-15 -1l-5 -3M-10 2l-6 3M12 2l7 2M15 -2l5 -4M-3 4l-5 2M4 4l6 1', dim(C.straw, 0.15), 2)

/** A nest of straw with some eggs, a brown one among them. */
export function nest(eggs: number) {
  const [white, brown] = [fade('#fffaf0', '#f3cfa0'), fade('#f7d3ae', '#d99a70')]
  const egg = (i: number) => ellipse(-7 + i * 7, -7 - (i % 2) * 2, 4.6, 6, i === 1 ? brown : white)
  return hollow + repeat(eggs, egg) + rim
}
export const brooding = (kind: Bird) => hollow + at(0, 3, animal(sitting(kind), 'front', 'idle', 0.5), MAP_SCALE) + rim

/** Speed-ups: one clock for each kind of work, a board above it says how much time it saves. */
import { at, circle, dim, g, line, path, rect, turned } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { flat, polished, solid } from '../bodies/shade.ts'
import { PLACES } from '../functions/places.ts'
import { TOOLS } from '../functions/tools.ts'
import type { Icons } from '../icon.ts'

/**
 * Takes no arguments, which lets it stand in the table below beside the drawing functions borrowed
 * from other lists.
 */
const bolt = () => solid(path('M14 -62L-38 8H-6L-18 62L40 -14H6Z', flat(C.gold)))
/**
 * The slug becomes part of the icon's key, while the name is shared by all times of a kind. The
 * emblems are stored as functions and called only when a clock is drawn.
 */
const KINDS: [slug: string, name: string, colour: string, emblem: () => string][] = [
  ['any', '通用加速', C.gold, bolt],
  ['build', '建筑加速', C.terra, TOOLS.build[1]],
  ['make', '生产加速', C.leaf, TOOLS.settings[1]],
  ['truck', '货车加速', C.slate, PLACES.truck[1]],
  ['train', '火车加速', C.plum, PLACES.train[1]],
]
/**
 * The position counts: index + 1 ends the key, so '1小时' at index 3 gives hurry-build-4. Inserting
 * a time in the middle renumbers the ones after it.
 */
const TIMES = ['5分', '15分', '30分', '1小时', '4小时']

function clock(colour: string, emblem: () => string, time: string) {
  const ticks = [0, 90, 180, 270].map(turn => turned(turn, line('M0 -37V-32', dim(colour, 0.3), 5))).join('')
  const face = g([
    circle(0, 4, 49, dim(colour, 0.45)),
    circle(0, 0, 49, polished(colour)),
    circle(0, 0, 40, C.paper),
    ticks,
    at(0, 7, emblem(), 0.42),
  ])
  const board = g([
    rect(-52, -60, 104, 37, dim(C.wood, 0.45), 11),
    rect(-52, -63, 104, 36, flat(C.woodDim), 11),
    text(time, 0, -34, 30, '#fff6dc', { face: 'heavy', anchor: 'middle' }),
  ])
  // The board is added after the face and covers its top: moved down by 11, the dial of radius 49
  // starts at -38, while the board reaches below that.
  return at(0, 11, face) + board
}

export const SPEED_UPS: Icons = Object.fromEntries(
  KINDS.flatMap(([slug, name, colour, emblem]) =>
    TIMES.map((time, i) => [`hurry-${slug}-${i + 1}`, [name, () => clock(colour, emblem, time)]]),
  ),
)

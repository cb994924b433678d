/** The bubble over a building whose work is done. */
import type { Keys } from '../../../src/engine/formats/Keys.ts'
import type { BoneTrack, SkeletonData } from '../../../src/engine/formats/SkeletonData.ts'
import { at, circle, dim, fade, lit, path, rect, sized } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { FLOATING } from '../clips.ts'
import { FOOT, node } from '../nodes.ts'
import { drawn, outlined } from '../pictures.ts'
import { star, tick } from '../signs.ts'
import { BALLOON_MIDDLE, balloon } from './balloon.ts'

const SKELETON = 'spine/widget/finished/spine'

export const FINISHED = {
  // A node's clip does the floating: the game takes any animation of the skeleton that completes for the tap's.
  'prefab/buildfinish/buildfinishui': () =>
    node(
      'ui',
      { size: [124, 128], anchor: FOOT },
      node('spine', { skeleton: { path: SKELETON }, animation: FLOATING }),
    ),
}

const SECONDS = 0.5
const STARS = ['star0', 'star1', 'star2', 'star3', 'star4', 'star5', 'star6']

/** It ends as it began: when the server refuses, the bubble stays for another tap. */
const bounce = (pressed: number, sprung: number): Keys => [
  [0, 1, 'out'],
  [0.08, pressed, 'out'],
  [0.22, sprung, 'back'],
  [SECONDS, 1],
]

const outwards = (to: number): Keys => [
  [0.08, 0, 'out'],
  [SECONDS, to],
]

function flight(index: number): BoneTrack {
  const angle = (2 * Math.PI * index) / STARS.length
  return {
    x: outwards(Math.round(Math.sin(angle) * 105)),
    y: outwards(Math.round(Math.cos(angle) * -105)),
    rotation: outwards(140),
  }
}

const TWINKLE: Keys = [
  [0.08, 0],
  [0.12, 1],
  [0.36, 1],
  [SECONDS, 0],
]

export const FINISHED_SKELETON = {
  [SKELETON]: (): Omit<SkeletonData, 'atlases'> => ({
    bounds: [-62, -128, 124, 128],
    bones: [{ name: 'bubble' }, ...STARS.map(name => ({ name, y: -BALLOON_MIDDLE }))],
    slots: [
      ...STARS.map(name => ({ name, bone: name, picture: 'star', alpha: 0 })),
      { name: 'bubble', bone: 'bubble', picture: 'finished' },
    ],
    animations: {
      click: {
        seconds: SECONDS,
        bones: {
          bubble: { scaleX: bounce(1.16, 0.94), scaleY: bounce(0.78, 1.24) },
          ...Object.fromEntries(STARS.map((name, index) => [name, flight(index)])),
        },
        slots: Object.fromEntries(STARS.map(name => [name, { alpha: TWINKLE }])),
      },
    },
  }),
}

function ribbon() {
  const ends = path('M-55 -7H55L48 6L55 19H-55L-48 6Z', C.redDim)
  const band = rect(-39, -15, 78, 30, fade(lit(C.red), C.red), 6)
  return outlined(ends + band, 2) + text('完工', 0, 9, 25, C.white, { face: 'heavy', anchor: 'middle' })
}

export function finishedPictures() {
  const seal = circle(0, 0, 34, fade(lit(C.leaf, 0.3), dim(C.leaf, 0.1))) + at(0, -8, tick(), 2)
  return {
    finished: drawn(sized(1.1, balloon(seal + at(0, 27, ribbon()), C.gold))),
    star: drawn(outlined(star(15), 1.6)),
  }
}

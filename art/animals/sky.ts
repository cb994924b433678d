/**
 * What flies over the village:
 * wild geese in formation, the egret with long beats, the swallow with quick ones, the butterfly with hardly any plan.
 */
import { at, circle, ellipse, line, lit, type Pt, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Keys } from '../people/motion.ts'
import { type Animal, type BodyPart, DARK, fur } from './animal.ts'

const hips: BodyPart = { name: 'hips', joint: [0, 0], drawing: '' }

/** Wings beat by changing their length: up, flat, down (a negative length folds them to the other side). */
const beating = (seconds: number, up: Keys, rise: number) => ({
  fly: {
    seconds,
    ease: 'smooth' as const,
    tracks: {
      wingNear: { stretch: up },
      wingFar: { stretch: up },
      hips: {
        y: [
          [0, rise],
          [0.5, -rise],
        ] as Keys,
      },
    },
  },
})
const BEAT: Keys = [
  [0, 1],
  [0.4, -0.75],
  [0.6, -0.6],
]

interface Feathers {
  slug: string
  name: string
  size: number
  body: string
  wing: string
  tip: string
  trunk: string
  extra: string
  seconds: number
}

function flyer({ slug, name, size, body, wing, tip, trunk, extra, seconds }: Feathers): Animal {
  const feather = 'M-9 0C-12 -12 -20 -26 -34 -34C-20 -36 -4 -26 6 0Z'
  const parts: BodyPart[] = [
    hips,
    { name: 'wingFar', on: 'hips', joint: [2, -2], drawing: path(feather, wing, { transform: 'translate(6 -2)' }) },
    { name: 'body', on: 'hips', joint: [0, 0], drawing: extra + path(trunk, fur(body)) + circle(21, -4.6, 1.5, DARK) },
    {
      name: 'wingNear',
      on: 'hips',
      joint: [-2, -1],
      drawing:
        path(feather, fur(wing), { transform: 'translate(0 -1)' }) +
        path('M-20 -28C-26 -33 -30 -34 -34 -35C-26 -36 -20 -34 -15 -30Z', tip),
    },
  ]
  const clips = { ...beating(seconds, BEAT, 1.6), idle: beating(seconds, BEAT, 1.6).fly }
  return { slug, name, size, shadow: 0, parts: { front: parts, back: parts }, clips: { front: clips, back: clips } }
}

export const egret = flyer({
  slug: 'egret',
  name: '白鹭',
  size: 1.9,
  body: '#fffdf5',
  wing: '#f2f0f2',
  tip: '#dcdce8',
  trunk: 'M-20 2C-10 -6 6 -7 13 -5C16 -10 26 -9 26 -4C26 0 18 1 13 2C4 7 -10 7 -20 2Z',
  extra: line('M-18 3L-38 8', '#6b5a66', 2) + path('M25 -6L40 -3L25 -1Z', C.goldDim),
  seconds: 1.1,
})
export const swallow = flyer({
  slug: 'swallow',
  name: '燕子',
  size: 1.1,
  body: '#4a4f78',
  wing: '#565c8c',
  tip: '#3f4468',
  trunk: 'M-14 1C-6 -7 8 -9 16 -9C25 -9 27 -1 20 2C10 6 -6 6 -14 1Z',
  extra:
    path('M-10 -2L-36 -8L-20 1L-34 8L-10 4Z', '#3f4468') +
    path('M25 -5L31 -3L25 -1Z', C.goldDim) +
    ellipse(14, 2, 7, 4, '#fff1e0'),
  seconds: 0.4,
})

const leafWing = 'M0 0C-4 -14 -20 -20 -24 -10C-27 -2 -16 4 0 0Z'
export const butterfly: Animal = {
  slug: 'butterfly',
  name: '蝴蝶',
  size: 1,
  shadow: 0,
  parts: (() => {
    const parts: BodyPart[] = [
      hips,
      {
        name: 'wingFar',
        on: 'hips',
        joint: [3, 0],
        drawing: path(leafWing, lit('#f7a35c', 0.3), { transform: 'translate(5 -1) rotate(50)' }),
      },
      {
        name: 'body',
        on: 'hips',
        joint: [0, 0],
        drawing: line('M-7 4L7 -5', DARK, 4) + line('M7 -5l5 -6M7 -5l8 -2', DARK, 1.4),
      },
      {
        name: 'wingNear',
        on: 'hips',
        joint: [0, 0],
        drawing: path(leafWing, fur('#f7a35c'), { transform: 'rotate(36)' }) + circle(-12, -15, 3, '#fff1d8'),
      },
    ]
    return { front: parts, back: parts }
  })(),
  clips: (() => {
    const flutter = beating(
      0.28,
      [
        [0, 1],
        [0.5, 0.25],
      ],
      3,
    )
    return { front: { ...flutter, idle: flutter.fly }, back: { ...flutter, idle: flutter.fly } }
  })(),
}

// ---- wild geese --------------------------------------------------------------------------------

const wildGoose = flyer({
  slug: 'dayan',
  name: '大雁',
  size: 1.5,
  body: '#b9a08c',
  wing: '#a58a78',
  tip: '#6f5f66',
  trunk: 'M-20 3C-12 -7 4 -8 14 -5C20 -11 30 -11 31 -5C31 0 22 0 15 3C4 9 -12 9 -20 3Z',
  extra: path('M-16 2L-32 -3L-30 6Z', '#6f5f66') + path('M30 -7L38 -4L30 -2.6Z', C.goldDim),
  seconds: 0.8,
})
const FORMATION: Pt[] = [
  [-130, -62],
  [-66, -31],
  [-130, 66],
  [-66, 33],
  [0, 0],
]
const later = <V>(keys: [number, V][], by: number) =>
  keys
    .map(([moment, value]): [number, V] => [Math.round(((moment + by) % 1) * 100) / 100, value])
    .sort((a, b) => a[0] - b[0])

/** Several birds as one figure, each a little behind the beat of the one before. */
function flock(bird: Animal, places: Pt[]): Animal {
  const parts = places.flatMap(([dx, dy], i) =>
    bird.parts.front.map(part => ({
      ...part,
      name: part.name + i,
      on: part.on && part.on + i,
      joint: [part.joint[0] + dx, part.joint[1] + dy] as Pt,
      drawing: at(dx, dy, part.drawing),
    })),
  )
  const { fly } = bird.clips.front
  const tracks = places.flatMap((_, i) =>
    Object.entries(fly.tracks).map(([name, track]) => {
      const shifted = Object.entries(track!).map(([channel, keys]) => [channel, later(keys as Keys, i * 0.17)])
      return [name + i, Object.fromEntries(shifted)]
    }),
  )
  const clips = {
    fly: { ...fly, tracks: Object.fromEntries(tracks) },
    idle: { ...fly, tracks: Object.fromEntries(tracks) },
  }
  return { ...bird, parts: { front: parts, back: parts }, clips: { front: clips, back: clips } }
}
export const wildGeese = flock(wildGoose, FORMATION)

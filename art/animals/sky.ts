/** What flies over the village: wild geese in formation, and the egret with its long beats. */
import { at, circle, line, type Pt, path, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Clip, Keys } from '../people/motion.ts'
import { sway } from '../people/motions/keys.ts'
import { type Animal, type BodyPart, DARK, fur, HIPS } from './animal.ts'

/** Wings beat by changing their length: up, flat, down (a negative length folds them to the other side). */
const beating = (seconds: number, up: Keys, rise: number): Record<string, Clip> => ({
  fly: {
    seconds,
    ease: 'smooth',
    tracks: {
      wingNear: { stretch: up },
      wingFar: { stretch: up },
      hips: { y: sway(0, -rise) },
    },
  },
})
const BEAT: Keys = points('0 1, 0.4 -0.75, 0.6 -0.6')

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
    HIPS,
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
const FORMATION: Pt[] = points('-130 -62, -66 -31, -130 66, -66 33, 0 0')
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

/** Poultry: hen, duck, goose and chick are one bird with other sizes, necks and colours. */
import { circle, dim, ellipse, line, lit, path, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Clip } from '../people/motion.ts'
import { sway, wave } from '../people/motions/keys.ts'
import type { View } from '../people/parts.ts'
import { type Animal, type BodyPart, DARK, fur, HIPS } from './animal.ts'
import { type Gait, keysOf, walking } from './gait.ts'

interface Plumage {
  body: string
  wing: string
  tail: string
  beak: string
  feet: string
  /** How high the head sits above the trunk. */
  neck: number
  comb?: boolean
  /** Flat bill of ducks and geese. */
  bill?: boolean
  /** Dark bars on the feathers. */
  bars?: string
}

const foot = (name: string, x: number, y: number, color: string, bill?: boolean): BodyPart => ({
  name,
  on: 'hips',
  joint: [x, y - 9],
  drawing:
    line(`M${x} ${y - 11}V${y}`, color, 2.6) +
    (bill
      ? path(`M${x - 3} ${y + 0.6}L${x + 1} ${y - 2.4}L${x + 6.4} ${y + 0.8}Z`, color)
      : line(`M${x - 2.4} ${y}H${x + 5}M${x} ${y - 1}L${x + 4} ${y + 2}`, color, 2.4)),
})

const bars = (color: string | undefined, spots: string) => (color ? line(spots, color, 2, { opacity: 0.55 }) : '')

function headDrawing({ body, beak, neck, comb, bill }: Plumage, back: boolean) {
  const top = -26 - neck
  const crest = comb
    ? path(
        `M6 ${top - 7}C4 ${top - 13} 8 ${top - 15} 9 ${top - 11}C10 ${top - 17} 14 ${top - 16} 14 ${top - 11}C17 ${top - 15} 19 ${top - 11} 16 ${top - 6}Z`,
        C.red,
      )
    : ''
  const throat = path(
    `M3 -18C2 ${top + 8} 3 ${top - 8} 11 ${top - 8}C20 ${top - 8} 20 ${top + 1} 19 ${top + 5}C18 -16 17 -14 14 -12Z`,
    fur(body),
  )
  const point = bill
    ? path(`M17 ${top - 3}Q28 ${top - 2} 28 ${top + 1.6}Q24 ${top + 4} 17 ${top + 2.6}Z`, beak) +
      line(`M19 ${top + 0.4}H26`, dim(beak, 0.3), 1.2)
    : path(`M17 ${top - 2}L25 ${top + 1}L17.6 ${top + 3}Z`, beak)
  if (back) return crest + (bill ? path(`M18 ${top - 3}L24 ${top - 4}L19 ${top}Z`, beak) : '') + throat
  const wattle = comb ? path(`M15.4 ${top + 3}C14 ${top + 9} 19 ${top + 9} 18.8 ${top + 3}Z`, C.red) : ''
  return (
    crest +
    throat +
    point +
    wattle +
    circle(13, top - 2, 2, DARK) +
    circle(12.5, top - 2.7, 0.8, '#fff') +
    ellipse(10.4, top + 2, 2.4, 1.5, '#ff9d8a', { opacity: 0.6 })
  )
}

const wing = (p: Plumage, dy: number) =>
  path(
    `M-12 ${-18 + dy}C-8 ${-24 + dy} 3 ${-23 + dy} 6 ${-18 + dy}C3 ${-10 + dy} -8 ${-9 + dy} -12 ${-18 + dy}Z`,
    fur(p.wing),
  ) + line(`M-7 ${-16 + dy}C-4 ${-14 + dy} 0 ${-14 + dy} 2 ${-16 + dy}`, dim(p.wing, 0.35), 1.4)

const front = (p: Plumage): BodyPart[] => [
  HIPS,
  foot('legFar', 4, -1, dim(p.feet, 0.16), p.bill),
  foot('legNear', -3, 1, p.feet, p.bill),
  {
    name: 'tail',
    on: 'body',
    joint: [-11, -20],
    drawing: path(
      p.bill
        ? 'M-10 -15C-18 -18 -24 -23 -26 -28C-19 -29 -12 -27 -6 -23Z'
        : 'M-11 -15C-24 -18 -26 -31 -20 -35C-17 -32 -16 -34 -13 -35C-11 -30 -8 -27 -4 -24Z',
      fur(p.tail),
    ),
  },
  {
    name: 'body',
    on: 'hips',
    joint: [0, -10],
    drawing:
      path('M-17 -18C-17 -27 -7 -27 2 -27C12 -27 19 -24 18 -17C17 -9 10 -5 1 -5C-9 -5 -17 -10 -17 -18Z', fur(p.body)) +
      bars(p.bars, 'M-12 -24q3 3 6 0M4 -24q3 3 6 0M8 -11q3 3 6 0M-2 -9q3 3 6 0') +
      wing(p, 0),
  },
  { name: 'head', on: 'body', joint: [9, -19], drawing: headDrawing(p, false), to: -20 },
]
const back = (p: Plumage): BodyPart[] => [
  HIPS,
  foot('legFar', -4, -2, dim(p.feet, 0.16), p.bill),
  foot('legNear', 4, 0, p.feet, p.bill),
  { name: 'head', on: 'body', joint: [9, -20], drawing: headDrawing(p, true) },
  {
    name: 'body',
    on: 'hips',
    joint: [0, -10],
    drawing:
      path('M-17 -17C-18 -28 -6 -29 3 -29C13 -29 19 -26 18 -18C17 -9 9 -5 0 -5C-10 -5 -16 -9 -17 -17Z', fur(p.body)) +
      bars(p.bars, 'M-12 -12q3 3 6 0M-2 -26q3 3 6 0M8 -11q3 3 6 0') +
      path('M2 -20C8 -24 16 -22 17 -17C14 -10 6 -10 2 -20Z', fur(p.wing)),
  },
  {
    name: 'tail',
    on: 'body',
    joint: [-10, -17],
    drawing: path(
      p.bill
        ? 'M-5 -12C-14 -12 -22 -16 -25 -21C-18 -25 -10 -25 -3 -21Z'
        : 'M-6 -12C-20 -12 -26 -26 -20 -32C-17 -29 -15 -31 -12 -33C-9 -28 -6 -25 -3 -20Z',
      fur(p.tail),
    ),
  },
]

const GAIT: Gait = { travel: 15, seconds: 0.5, lift: 2.6, leg: 9, legs: { legNear: 0, legFar: 0.5 } }
/** Hens nod at every step, ducks and geese waddle. */
const clips = (view: View, p: Plumage): Record<string, Clip> => ({
  walk: walking(
    view,
    GAIT,
    p.bill
      ? {
          body: { turn: keysOf(moment => 5 * wave(moment)), y: keysOf(moment => 0.5 * wave(moment, 2)) },
          head: { turn: keysOf(moment => -4 * wave(moment)) },
        }
      : {
          head: { x: keysOf(moment => 1.6 * wave(moment, 2)), turn: keysOf(moment => 5 * wave(moment + 0.1, 2)) },
          tail: { turn: keysOf(moment => 3 * wave(moment, 2)) },
        },
  ),
  idle: {
    seconds: 2.6,
    ease: 'smooth',
    tracks: {
      head: {
        turn: points('0 0, 0.3 -5, 0.4 6, 0.7 6, 0.8 0'),
      },
      tail: { turn: sway(0, 4) },
      body: { stretch: sway(1.015, 0.015) },
    },
  },
  peck: {
    seconds: 1.8,
    ease: 'smooth',
    tracks: {
      body: {
        turn: points('0 0, 0.15 20, 0.6 20, 0.75 0'),
      },
      head: {
        turn: points('0 0, 0.15 84, 0.25 66, 0.35 86, 0.45 66, 0.55 84, 0.75 0'),
      },
      tail: {
        turn: points('0 0, 0.2 8, 0.6 8, 0.75 0'),
      },
    },
  },
})

const bird = (slug: string, name: string, size: number, p: Plumage): Animal => ({
  slug,
  gait: GAIT,
  name,
  size,
  shadow: 15,
  parts: { front: front(p), back: back(p) },
  clips: { front: clips('front', p), back: clips('back', p) },
})
export const henOf = (body: string, tail: string) =>
  bird('ji', '母鸡', 2, { body, wing: dim(tail, 0.05), tail, beak: C.goldDim, feet: C.goldDim, neck: 7, comb: true })
export const hen = bird('ji', '芦花鸡', 2, {
  body: '#efe6dc',
  wing: '#cfc4c4',
  tail: '#8f8390',
  beak: C.goldDim,
  feet: C.goldDim,
  neck: 7,
  comb: true,
  bars: '#7d7180',
})
export const rooster = bird('rooster', '大公鸡', 2.2, {
  body: '#d9743c',
  wing: '#b8503a',
  tail: '#3f7f7a',
  beak: C.goldDim,
  feet: C.goldDim,
  neck: 10,
  comb: true,
})
export const goose = bird('goose', '大白鹅', 2.5, {
  body: '#fffaf0',
  wing: '#eee8e6',
  tail: lit('#eee8e6', 0.2),
  beak: '#f59a3c',
  feet: '#f59a3c',
  neck: 17,
  bill: true,
})
export const chick = bird('chick', '小鸡', 1.05, {
  body: '#ffd94f',
  wing: '#f5c03c',
  tail: '#f5c03c',
  beak: '#f08a3c',
  feet: '#f08a3c',
  neck: 5,
})
export const ducklingOf = (body: string) =>
  bird('duckling', '小鸭', 1.2, {
    body,
    wing: dim(body, 0.12),
    tail: dim(body, 0.12),
    beak: '#f08a3c',
    feet: '#f08a3c',
    neck: 5,
    bill: true,
  })

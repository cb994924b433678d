/** Who waits in each pool of recruits: two rows of friends before the place where their best one is at home. */
import type { Picture } from '../../baking/Picture.ts'
import { gatehouse } from '../../effects/cards/gate/gatehouse.ts'
import { doorway } from '../../effects/cards/gate/newcomers.ts'
import { roofs } from '../../effects/cards/gate/roofs.ts'
import { street } from '../../effects/cards/gate/street.ts'
import type { Layer } from '../../effects/making/Effect.ts'
import {
  at,
  blot,
  each,
  flip,
  g,
  grad,
  inLight,
  type Light,
  lit,
  n,
  path,
  radial,
  rect,
  repeat,
} from '../../kit/index.ts'
import { foliage, GREENS } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { house, land, SEASONS, type Season } from '../../screens/land.ts'
import { blossom } from '../../stage/blossom.ts'
import { largeLantern } from '../../stage/largeLantern.ts'
import { ranges, sky } from '../../stage/sky.ts'
import { loco } from '../../vehicles/index.ts'
import { bodyOf } from '../body.ts'
import { leaning, type Pose, person } from '../figure.ts'
import type { Expression } from '../look.ts'
import { lookOf } from '../portraits.ts'
import { petals, WINDOW } from './backdrop.ts'

const [WIDTH, HEIGHT] = [670, 660]
const MIDDLE = WIDTH / 2

// ---- people ------------------------------------------------------------------------------------

/** Arms as on the left; on the right people are mirrored. */
const HANDS = {
  /** Whatever is in the hand rises into the sky beside the head. */
  high: { armNear: { turn: 126, stretch: 1.2 }, forearmNear: 22, armFar: -30, forearmFar: 66, head: -5 },
  cheer: {
    armNear: { turn: 132, stretch: 1.2 },
    forearmNear: 20,
    armFar: { turn: -132, stretch: 1.2 },
    forearmFar: -20,
    head: 4,
  },
  hello: { armNear: { turn: 62, stretch: 1.1 }, forearmNear: 96, armFar: -12, forearmFar: 20, head: 5 },
  hips: { armNear: 42, forearmNear: -104, armFar: -42, forearmFar: 104, head: 4 },
  welcome: {
    armNear: { turn: 62, stretch: 1.1 },
    forearmNear: 26,
    armFar: { turn: -62, stretch: 1.1 },
    forearmFar: -26,
    head: -3,
  },
} satisfies Record<string, Pose>

interface Guest {
  slug: string
  hands: keyof typeof HANDS
  expression?: Expression
  /** Shows what he works with, leaning by so many degrees. Others come with empty hands: nothing lies before a face. */
  tool?: number
}
const guest = (slug: string, hands: keyof typeof HANDS, expression?: Expression, tool?: number): Guest => ({
  slug,
  hands,
  expression,
  tool,
})

interface Spot {
  /** The middle of the face. */
  x: number
  y: number
  size: number
}
/** Two behind, two before them at the sides, and the best one in the middle. */
const SPOTS: Spot[] = [
  { x: 196, y: 216, size: 1.75 },
  { x: 474, y: 216, size: 1.75 },
  { x: 123, y: 410, size: 1.9 },
  { x: 547, y: 410, size: 1.9 },
  { x: MIDDLE, y: 428, size: 2.3 },
]
/** From the feet to the middle of a face, for a person of size 1. */
const FACE = 136

function standing({ slug, hands, expression, tool }: Guest, { x, y, size }: Spot) {
  const look = lookOf(slug)
  const body = bodyOf(look)
  const scale = size / body.size ** 0.8
  const drawing = person(
    { ...look, back: undefined, expression: expression ?? look.expression },
    'front',
    leaning(HANDS[hands], tool),
    { line: 1.35, tool: tool === undefined ? 'none' : undefined },
  )
  return at(x, y + FACE * body.size * scale, x > MIDDLE ? flip(drawing) : drawing, scale)
}

// ---- places ------------------------------------------------------------------------------------

interface Pool {
  guests: Guest[]
  /** All behind them. */
  place: () => string
  /** Breaks out between them. */
  light: string
  /** Lies at their feet. */
  shade: string
}

/** The village gate in the evening; the window writes its title where the gate has its name. */
function villageGate() {
  // The renderer fails on what lies far outside the picture.
  const isSeen = ({ x = 0 }: Layer) => Math.abs(Number(x)) < 500
  const walls = street()
    .filter(isSeen)
    .map(({ picture, x = 0, y = 0, scaleX = 1, scaleY = 1 }) =>
      g(picture?.svg ?? '', { transform: `translate(${x} ${y}) scale(${scaleX} ${scaleY})` }),
    )
  const gate = [...walls, doorway().svg, gatehouse().svg, roofs('').svg]
  const lanterns = [-1, 1].map(side => {
    const [x, y] = [side * 334, -132]
    return blot(x, y, 150, 150, '#ff9a3c', 0.5) + largeLantern(x, y, 0.9, 'evening')
  })
  return at(-40, -250, sky('evening') + ranges('evening')) + at(MIDDLE, 308, [...gate, ...lanterns].join(''), 0.9)
}

/** Something large in the land around the village, a little pale, with the sun behind it. */
const inLand = (season: Season, landmark: string) =>
  land({ size: [WIDTH, HEIGHT], season, hill: 0.86, horizon: 0.42 }) +
  blot(MIDDLE, 240, 300, 260, season.sun, 0.6) +
  inLight({ haze: [season.mist, 0.05] }, landmark)

const POOLS: Record<number, Pool> = {
  2: {
    guests: [
      guest('mi', 'high', 'laugh', -8),
      guest('ma', 'cheer', 'smile'),
      guest('tian', 'hips', 'laugh'),
      guest('miao', 'hello'),
      guest('grandpa', 'welcome', 'laugh'),
    ],
    place: villageGate,
    light: '#ffe2a0',
    shade: '#4a3f78',
  },
  3: {
    guests: [
      guest('fang', 'cheer', 'laugh'),
      guest('jiang', 'high', 'smile'),
      guest('suan', 'hello', 'smile'),
      guest('qian', 'hips', 'laugh'),
      guest('luo', 'welcome', 'smile'),
    ],
    place: () => inLand(SEASONS.autumn, at(446, 450, loco('px', '#2f8f7a'), 1.75)),
    light: '#fff0c0',
    shade: '#8f8a3a',
  },
  4: {
    guests: [
      guest('tian', 'high', 'laugh', -6),
      guest('meng', 'cheer', 'smile'),
      guest('niu', 'hips', 'laugh'),
      guest('miao', 'hello'),
      guest('bai', 'welcome', 'smile'),
    ],
    place: () => inLand(SEASONS.summer, house('五谷塔', 1, MIDDLE, 440, 0.8)),
    light: '#fffbe0',
    shade: '#3f8a4a',
  },
  5: {
    guests: [
      guest('tang', 'high', 'laugh', -6),
      guest('lu', 'cheer', 'smile'),
      guest('shi', 'hello', 'laugh'),
      guest('he', 'hips', 'smile'),
      guest('grandma', 'welcome', 'laugh'),
    ],
    place: () => inLand(SEASONS.spring, house('bakery', 4, MIDDLE, 460, 1.7)),
    light: '#fff6d0',
    shade: '#5f8f3f',
  },
}

/** Light breaks out between them, as through an open gate. */
function rays(colour: string) {
  const light = radial([
    [0, colour, 0.5],
    [0.45, colour, 0.24],
    [1, colour, 0],
  ])
  const beam = (i: number) => {
    const [from, to] = [i * 30 + 4, i * 30 + 15 + (i % 3) * 3].map(angle => (angle / 180) * Math.PI)
    const end = (angle: number, far: number) => `${n(Math.cos(angle) * far)} ${n(Math.sin(angle) * far)}`
    return `M${end(from, 120)}L${end(from, 560)}L${end(to, 560)}L${end(to, 120)}Z`
  }
  return at(MIDDLE, 300, path(repeat(12, beam), light) + blot(0, 0, 170, 200, colour, 0.3))
}

/** The window's buttons lie on it. */
const calmFoot = (colour: string) =>
  rect(
    0,
    540,
    WIDTH,
    HEIGHT - 540,
    grad([
      [0, colour, 0],
      [1, colour, 0.5],
    ]),
  )

/** Flowers grow between the two rows, where one would see feet. */
const hedge = (shade: string) =>
  inLight({ haze: [shade, 0.2] }, [
    foliage(
      [
        [214, 462, 62, 36],
        [456, 462, 62, 36],
      ],
      GREENS,
      'hedge',
      15,
    ),
    each('196 440, 222 448, 208 462, 440 444, 466 440, 452 460', (x, y) =>
      at(x, y, blossom(6, ['#ffd9e0', '#fff4f0'], C.gold)),
    ),
  ])

const FAR_ROW: Light = { haze: ['#ffdfb0', 0.08] }

export function poolPicture(pool: number): Pick<Picture, 'svg' | 'field'> {
  const { guests, place, light, shade } = POOLS[pool]
  const people = guests.map((one, i) => standing(one, SPOTS[i]))
  const picture = [
    place(),
    rays(light),
    at(0, 0, petals([C.pink, C.paper, lit(C.gold, 0.4)], 16, pool), WIDTH / WINDOW.width),
    inLight(FAR_ROW, people.slice(0, 2)),
    hedge(shade),
    ...people.slice(2),
    calmFoot(shade),
  ]
  return { svg: picture.join(''), field: [0, 0, WIDTH, HEIGHT] }
}

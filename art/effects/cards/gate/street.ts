/** What lies around the gate: the wall of the village, a neighbour behind it, and the way that leads here. */
import { animal } from '../../../animals/animal.ts'
import { dog } from '../../../animals/dog.ts'
import type { Picture } from '../../../baking/Picture.ts'
import {
  at,
  blot,
  bricks,
  curve,
  fade,
  foot,
  line,
  type Pt,
  path,
  points,
  type Random,
  rect,
  repeat,
  rng,
  sized,
} from '../../../kit/index.ts'
import { foliage, GREENS, tree } from '../../../nature/index.ts'
import { cottage } from '../../../people/cards/smallBuildings.ts'
import { blossom } from '../../../stage/blossom.ts'
import { flatStones } from '../../../stage/flatStones.ts'
import { lighted, outlined, SHADOW } from '../../../stage/hours.ts'
import { tiledTop } from '../../../stage/lowWall.ts'
import type { Layer } from '../../making/Effect.ts'
import { plain } from '../../parts/pictures.ts'
import { stretched, thrifty } from './evening.ts'
import { moonWindow, STREET } from './gatehouse.ts'

/** To the left and to the right of the gate, and on to the edge of wide screens. */
const onBothSides = (place: (side: number) => Layer): Layer[] => [place(-1), place(1)]

export function street(): Layer[] {
  const lengths = [0, 1, 2, 3, 4].flatMap(i =>
    onBothSides(side => ({
      picture: wall(),
      x: side < 0 ? -148 - (i + 1) * WALL_WIDTH : 148 + i * WALL_WIDTH,
      y: WALL_TOP,
    })),
  )
  const meadows = [0, 1, 2].flatMap(i =>
    onBothSides(side => ({ picture: growth(), scaleX: side, x: side * (190 + i * 330) })),
  )
  return [
    { picture: neighbours(), x: -310, y: 10 },
    { picture: neighbours(), x: 420, y: 16 },
    ...lengths,
    { picture: meadow(), scaleX: 200, scaleY: 3, y: STREET - 22 + 450 },
    ...meadows,
    { picture: way() },
  ]
}

const meadow = () =>
  stretched(300, [
    [0, '#64906e'],
    [0.3, '#527f6a'],
    [1, '#3f6a62'],
  ])

/** A neighbour's house, as far as it looks over the wall; somebody has lit a lamp. */
function neighbours(): Picture {
  const [windowX, windowY] = [-44, -66]
  const drawing = [
    lighted('evening', 'leaves', at(-100, -20, tree('round', 5), 2.1)),
    lighted('evening', 'house', [at(0, 0, cottage(false, '#6f9fc4'), 1.05), at(110, 8, tree('blossom', 3), 1.8)]),
    blot(windowX, windowY, 40, 40, '#ffc25c', 0.9),
  ]
  return { ...plain(drawing.join(''), 480), scale: 0.8, field: [-240, -260, 480, 222] }
}

const WALL = { width: 300, height: 196 }
/** One length of the wall around the village; others go on beside it. Its upper left corner is (0, 0). */
function wall() {
  const { width: w, height: h } = WALL
  const random = rng('wall')
  const damp = repeat(7, () => blot(random.range(30, w - 30), random.range(40, 140), 50, 16, '#d8b48c', 0.5))
  const stones = at(0, h - 40, bricks(w, 40, '#cbbfb4', 'footing', { size: [50, 20], mortar: '#a79c98' }))
  const plaster = rect(0, 0, w, h, fade('#fff0d6', '#ecd0b0')) + damp + stones
  const shadows = rect(0, 14, w, 20, fade(SHADOW, '#ecd0b0'), 0, { opacity: 0.4 })
  return plain(
    lighted('evening', 'earth', plaster + shadows) +
      lighted('evening', 'house', tiledTop(w)) +
      moonWindow(w / 2, 82, 33),
    2 * w,
    2 * h,
  )
}
const [WALL_WIDTH, WALL_TOP] = [WALL.width - 2, STREET - 14 - WALL.height]

/** The way to the steps, which widens towards us. */
function way() {
  const stones = at(-375, STREET - 862, flatStones(0.36))
  const lamplight = blot(0, STREET + 40, 330, 130, '#ffae5c', 0.42)
  const random = rng('way')
  const border = [-1, 1].map(side => repeat(32, i => growing(...edge(side, (i + 0.4) / 32), random)))
  return thrifty(
    plain(lighted('evening', 'earth', earth() + stones) + lamplight + lighted('evening', 'leaves', border), 1000, 1900),
  )
}
/** Where the meadow begins: from the steps (0) to the foot of the highest screens (1). */
const edge = (side: number, near: number): Pt => [side * (150 + near * 312), STREET - 8 + near ** 1.2 * 720]

/** Between the stones, and worn into the meadow on both sides. */
function earth() {
  const random = rng('earth')
  const rim = (side: number) =>
    Array.from({ length: 9 }, (_, i): Pt => {
      const [x, y] = edge(side, i / 8)
      return [x + random.range(-10, 10), y]
    })
  return path(curve([...rim(-1), ...rim(1).toReversed()]), fade('#ecc9a0', '#d3a888'))
}

/** Grass and flowers of the meadow, the larger the nearer. */
function growth() {
  const random = rng('growth')
  const all = repeat(50, i => growing(random.range(0, 330), (i / 50) ** 1.3 * 680 + STREET + 20, random))
  return thrifty(plain(lighted('evening', 'leaves', all), 900, 1900))
}
function growing(x: number, y: number, random: Random) {
  const size = 0.5 + (y - STREET) / 480
  if (random.f() < 0.65) return grass(x, y, size * 1.15, random.pick(GREENS))
  return flower(x, y, size, random.pick(['#fff3e6', '#ffd8e2', '#ffe59a']))
}
const grass = (x: number, y: number, size: number, colour: string) =>
  at(x, y, line('M-2 0q-3 -11 -11 -15M0 0q0 -13 -1 -22M2 0q3 -10 12 -15', colour, 3.8), size)
const flower = (x: number, y: number, size: number, petals: string) =>
  at(x, y, line('M0 0V-16', GREENS[1], 3) + at(0, -20, blossom(5.4, [petals, petals], '#ffc94d')), size)

/** Hydrangeas beside the steps. */
export function hydrangea() {
  const random = rng('hydrangea')
  const balls = points('-46 -34, -14 -58, 24 -50, 52 -28, 4 -24, -30 -14, 32 -10').map(([x, y]) => {
    const petals = random.pick<[string, string]>([
      ['#f3a3b8', '#ffc9d0'],
      ['#b9a6ec', '#d8ccff'],
    ])
    return at(
      x,
      y,
      repeat(6, i => at(Math.cos(i) * 8, Math.sin(i) * 7, blossom(4.4, petals, '#fff3c8'))),
      1.1,
    )
  })
  const leaves = foliage(
    [
      [-30, -24, 48, 30],
      [34, -22, 44, 28],
      [0, -40, 50, 34],
    ],
    GREENS,
    'hydrangea',
    17,
  )
  return plain(foot(66) + outlined(lighted('evening', 'byTheLamp', leaves + balls.join('')), 2), 220)
}

/** He has heard them come. */
export const watchdog = () => plain(sized(0.64, animal(dog, 'back', 'idle')), 260)

/** The yard's ground: trodden earth, a path of flat stones, and meadows that creep in from both sides. */

import {
  at,
  blot,
  curve,
  dim,
  ellipse,
  g,
  gradAt,
  line,
  n,
  type Pt,
  path,
  points,
  rect,
  repeat,
  rng,
} from '../kit/index.ts'
import { leaf } from '../nature/index.ts'
import { tussock } from '../nature/meadow.ts'
import { blossom } from './blossom.ts'
import { FOOT, LEFT, RIGHT, seen, WIDTH } from './camera.ts'
import { flatStones } from './flatStones.ts'
import { type Hour, lighted } from './hours.ts'

const EARTH = '#eccf9c'
const GRASS = ['#a9d46d', '#8fc25c', '#7ab150']
/** Its far edge, under the wall. */
const BACK = seen(0, 0, 4.4)[1]

/** Where grass meets earth, from the far end to the near one. */
const EDGES = {
  left: points(
    `190 ${BACK - 4}, 120 884, 70 908, 24 938, -30 978, -74 1040, -92 1110, -78 1190, -40 1262, -14 1330, 14 1398, 56 1476`,
  ),
  right: points('1030 1126, 940 1142, 868 1172, 806 1218, 770 1280, 744 1344, 716 1412, 696 1476'),
}

export function yard(hour: Hour) {
  const meadows = [
    meadow(`${curve(EDGES.left, false)}H${LEFT}V${n(BACK)}Z`, BACK),
    meadow(`${curve(EDGES.right, false)}H${RIGHT}Z`, 1130),
    overhanging(EDGES.left, 1),
    overhanging(EDGES.right, -1),
    growth(),
  ]
  return [
    lighted(hour, 'earth', earth()),
    lighted(hour, 'leaves', meadows),
    lighted(hour, 'earth', flatStones(0.33) + pebbles()),
    lighted(hour, 'leaves', tufts()),
  ].join('')
}

function earth() {
  const random = rng('earth')
  const ground = gradAt(
    [
      [0, '#f0d9a8'],
      [0.35, EARTH],
      [1, '#d9b27c'],
    ],
    [0, BACK],
    [0, FOOT],
  )
  const places = repeat(26, () => {
    const tone = random.f() < 0.5 ? '#fbe9bd' : '#cfa470'
    const [x, y] = [random.range(LEFT, RIGHT), random.range(BACK + 20, FOOT)]
    return blot(x, y, random.range(70, 190), random.range(10, 34), tone, 0.5)
  })
  const shade = (edge: Pt[]) =>
    line(curve(edge, false), dim(EARTH, 0.4), 16, { opacity: 0.28, transform: 'translate(0 7)' })
  return rect(LEFT, BACK, WIDTH, FOOT - BACK, ground) + places + shade(EDGES.left) + shade(EDGES.right)
}

const meadow = (outline: string, top: number) =>
  path(
    outline,
    gradAt(
      [
        [0, '#b9dc78'],
        [1, '#86bb57'],
      ],
      [0, top],
      [0, FOOT],
    ),
  )

/** Blades along an edge that hang over the earth; `side` is where the earth lies. */
function overhanging(edge: Pt[], side: 1 | -1) {
  const random = rng(`edge${side}`)
  const blades = GRASS.map(() => '')
  for (const [i, [toX, toY]] of edge.slice(1).entries()) {
    const [fromX, fromY] = edge[i]
    const count = Math.ceil(Math.hypot(toX - fromX, toY - fromY) / 5)
    const size = 0.5 + (toY - 860) / 700
    for (let k = 0; k < count; k++) {
      const x = fromX + ((toX - fromX) * k) / count - side * 8 * size
      const y = fromY + ((toY - fromY) * k) / count + random.range(0, 8)
      const angle = side > 0 ? random.range(-80, -11) : random.range(-169, -100)
      blades[random.int(0, 2)] += leaf(x, y, random.range(16, 30) * size, angle, 0.24)
    }
  }
  return blades.map((outlines, i) => path(outlines, GRASS[i])).join('')
}

const flower = (x: number, y: number, size: number, heart: string) =>
  at(x, y, line('M0 0V-14', '#6aa34a', 3) + at(0, -18, blossom(5, ['#fffaf0', '#fffaf0'], heart)), size)

/** Blades and flowers on the meadows; the nearer, the larger. */
function growth() {
  const random = rng('growth')
  return repeat(150, i => {
    const near = random.f()
    const size = random.range(0.8, 1.4) * (0.8 + near * 0.5)
    const [x, y] =
      i % 2
        ? [-110 + Math.sin(near * 5) * 40 + random.range(-170, 20), 960 + near * 480]
        : [800 - near * 60 + random.range(0, 230), 1190 + near * 250]
    if (random.f() < 0.6) return tussock(x, y, size, random.pick(GRASS))
    return flower(x, y, size, random.pick(['#ffd34d', '#f8a3a0']))
  })
}

/** Grass between path and house. */
function tufts() {
  const random = rng('tufts')
  return repeat(34, i => {
    const away = random.range(1.6, 4.2)
    const aside = random.range(0.38, 0.5)
    const [x, y] = seen(i % 2 ? aside : -aside - 0.04, 0, away)
    return tussock(x, y, 2.6 / away, random.pick(GRASS))
  })
}
function pebbles() {
  const random = rng('pebbles')
  return repeat(46, () => {
    const [x, y] = seen(random.range(-0.9, 0.9), 0, random.range(1.6, 4.1))
    return ellipse(x, y, 4, 2.4, random.pick(['#c79d6b', '#fbeac4', '#c9b29a']), { opacity: 0.75 })
  })
}

/** The shade of the old tree, with the sun in it. */
export function dapples() {
  const random = rng('dapples')
  const somewhere = (): Pt => {
    const [angle, reach] = [random.f() * 6.283, Math.sqrt(random.f())]
    return [-10 + Math.cos(angle) * reach * 300, 985 + Math.sin(angle) * reach * 100]
  }
  const spots = (count: number, size: number, colour: string) =>
    repeat(count, () => {
      const reach = random.range(14, 40) * size
      return ellipse(...somewhere(), reach, reach * 0.3, colour)
    })
  return g(spots(130, 1, '#8f6a94'), { opacity: 0.26 }) + g(spots(42, 0.55, '#fff3c4'), { opacity: 0.5 })
}

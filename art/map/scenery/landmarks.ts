/**
 * Sights that help to find the way on a large map: the village gate, a water wheel, wayside shrines, a scholar's rock.
 */
import { building, sprite } from '../../house/index.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  g,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  poly,
  rect,
  repeat,
} from '../../kit/index.ts'
import { frame, onRight } from '../../kit/iso.ts'
import { text } from '../../kit/text.ts'
import { tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { lantern, tuft } from '../../props/index.ts'
import { RED, ROCK } from './brush.ts'

// ---- the gate ------------------------------------------------------------------------------------

/** Its posts stand a tile apart along y, on (0, 0) to (0, 3). */
const road = frame(0, 3)

const gatePost = (y: number, height: number) => {
  const [x, ground] = road(0, y)
  const base = `M${n(x - 12)} ${n(ground + 3)}h24l-3 -13h-18Z`
  return rect(x - 7, ground - height, 14, height + 2, RED, 2) + path(base, C.stone)
}
const crossbeam = (z: number, height: number, colour: string) =>
  path(poly([road(0, -0.08, z), road(0, 3.08, z), road(0, 3.08, z + height), road(0, -0.08, z + height)]), colour)

const lifted = ([x, y]: Pt, up: number): Pt => [x, y - up]
const between = (from: Pt, to: Pt, share: number): Pt => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
]

/** A narrow roof of tiles on the beam, from y to y. */
function tiledCover(from: number, to: number, z: number, rise: number) {
  const ridge: [Pt, Pt] = [road(0, from + 0.16, z + rise), road(0, to - 0.16, z + rise)]
  const eave: [Pt, Pt] = [road(0.22, from, z), road(0.22, to, z)]
  const outline = [...ridge, lifted(eave[1], 7), eave[1], eave[0], lifted(eave[0], 7)]
  const rows = Math.round((to - from) * 6)
  const joint = (i: number) => {
    const share = (i + 1) / rows
    const course = open([between(...ridge, share), between(...eave, share)])
    return line(course, dim(C.slate, 0.4), 2.2, { opacity: 0.55 })
  }
  const cap = (up: number) => open(ridge.map(end => lifted(end, up)))
  return (
    path(poly(outline), fade(lit(C.slate, 0.3), dim(C.slate, 0.2))) +
    repeat(rows - 1, joint) +
    line(cap(2), dim(C.slate, 0.4), 7) +
    line(cap(4), lit(C.slate, 0.3), 3)
  )
}

const nameBoard = (name: string) =>
  onRight(
    road,
    0,
    1.98,
    94,
    rect(0, -32, 72, 32, C.goldDim, 3) +
      rect(4, -28, 64, 24, dim('#3f6f8f', 0.1), 2) +
      text(name, 36, -8, 23, '#ffe9a8', { face: 'heavy', anchor: 'middle' }),
  )

/** Gate across a road that runs along x; three tiles from post to post. Origin: foot of the front post. */
export function gate(name: string) {
  const hung = (y: number) => at(...road(0, y, 66), lantern(1))
  return sprite(
    [
      gatePost(0, 100) + crossbeam(78, 14, C.redDim) + crossbeam(82, 7, C.gold),
      gatePost(1, 128) + gatePost(2, 128),
      hung(1.5) + hung(0.5) + hung(2.5),
      gatePost(3, 100) + tiledCover(-0.3, 3.3, 100, 24),
      nameBoard(name) + tiledCover(0.7, 2.3, 130, 26),
    ].join(''),
    repeat(4, y => at(...road(0, y), foot(16))),
  )
}

// ---- the water wheel -----------------------------------------------------------------------------

const RADIUS = 62
const SPOKES = 16

/** A circle on the wheel's plane, which looks to the lower right. */
const hoop = (x: number, y: number, width: number, colour: string) =>
  g(circle(0, 0, RADIUS, 'none', { stroke: colour, strokeWidth: width }), {
    transform: `translate(${x} ${y - RADIUS}) matrix(.82 -.41 0 1 0 0)`,
  })
/** Where a spoke is so far from the axle. */
function onWheel(spoke: number, reach: number): Pt {
  const angle = (spoke / SPOKES) * 2 * Math.PI
  const across = Math.cos(angle) * reach
  return [across * 0.82, -RADIUS + Math.sin(angle) * reach - across * 0.41]
}
const spokeOf = (i: number) => line(open([[0, -RADIUS], onWheel(i, RADIUS)]), i % 2 ? C.wood : C.woodLit, 3.4)
const bucketOf = (i: number) => {
  const [x, y] = onWheel(i, RADIUS + 5)
  return path(`M${n(x - 8)} ${n(y - 2)}l10 -5l5 8l-10 5Z`, i % 2 ? '#a3cf6a' : '#86b85a')
}
/** Two poles carry the axle on each side. */
function trestle(x: number, y: number) {
  const [left, axle, right]: Pt[] = [
    [x - 30, y + 4],
    [x, y - RADIUS],
    [x + 30, y - 12],
  ]
  return line(open([left, axle, right]), C.woodDim, 8) + line(open([left, axle]), C.woodLit, 3)
}

/** Of bamboo; it lifts the river into the fields. */
export const waterWheel = () =>
  sprite(
    [
      trestle(-16, -8) + hoop(-14, -7, 6, C.woodDim),
      repeat(SPOKES, bucketOf),
      hoop(0, 0, 7, C.woodDim) + hoop(0, 0, 3, C.woodLit),
      repeat(SPOKES, spokeOf),
      circle(0, -RADIUS, 8, C.woodDim) + circle(-1, -RADIUS - 1, 4.4, C.gold),
      trestle(9, 5),
    ].join(''),
    ellipse(8, 2, 66, 20, C.waterLit, { opacity: 0.6 }),
  )

// ---- by the wayside ------------------------------------------------------------------------------

/** A small house for the god of the fields, with a lantern and offerings. */
export const shrine = () =>
  building({
    w: 1,
    l: 1,
    yard: 'stone',
    seed: 61,
    volumes: [
      {
        box: [0.2, 0.2, 0.82, 0.74],
        height: 40,
        wall: 'brick',
        roofColor: C.terra,
        rise: 26,
        curl: 8,
        open: [{ face: 'L', at: 0.5, kind: 'door', w: 15 }],
      },
    ],
    props: [
      [0.28, 0.92, lantern(0.62)],
      [0.6, 0.93, circle(-5, -3, 4, '#ffab3d') + circle(4, -2, 4, '#ffab3d') + circle(0, -7, 4, '#ffc25e')],
    ],
  })

/** A rock with a carved sign, red as on New Year's paper, and a crooked pine behind it. */
export function carvedRock(sign: string) {
  const body =
    'M-46 2C-58 -16 -46 -44 -34 -62C-24 -82 -6 -94 12 -88C34 -82 36 -58 46 -42C58 -24 56 -6 46 2C26 12 -26 12 -46 2Z'
  const light = 'M-42 -38C-36 -60 -20 -84 2 -86C14 -86 20 -80 22 -74C6 -74 -8 -66 -18 -52C-26 -42 -34 -38 -42 -38Z'
  const cracks = line('M30 -70C26 -60 30 -54 26 -46M-40 -20C-34 -16 -34 -10 -30 -6', C.stoneDim, 2.4, { opacity: 0.7 })
  return sprite(
    at(40, -10, tree('pine', 3)) +
      path(body, ROCK) +
      path(light, '#fff7e6', { opacity: 0.65 }) +
      cracks +
      g(text(sign, 0, 0, 42, C.redDim, { face: 'title', anchor: 'middle' }), {
        transform: 'translate(-2 -18) skewY(6)',
      }) +
      ellipse(-26, -1, 20, 6, C.leaf, { opacity: 0.8 }) +
      at(-48, 5, tuft(1.2)) +
      at(42, 6, tuft(1)),
    foot(52),
  )
}

/**
 * Three homes that somebody left, on two by two tiles. Their ridges stay below the line that the back walls reach, so
 * that they can lie behind everything else.
 */
import { slope, sprite } from '../../house/index.ts'
import {
  at,
  circle,
  dim,
  each,
  ellipse,
  fade,
  g,
  line,
  lit,
  mix,
  open,
  type Pt,
  path,
  poly,
  type Random,
  rect,
  repeat,
  rng,
  sized,
} from '../../kit/index.ts'
import { box, frame, onFloor, onLeft, onRight, type P3 } from '../../kit/iso.ts'
import { leaf, yardTree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { jar, stone, tuft } from '../../props/index.ts'
import { inShade, inSun, wall } from './ruins.ts'

const f = frame(2, 2)
/** Where the walls stand. */
const [BACK, FRONT] = [0.25, 1.7]
const DARK = '#6b5058'
const LACQUER = '#cf6a58'

type Tone = (colour: string) => string

const place = (x: number, y: number, kids: string) => at(...f(x, y), kids)
/** Walls from one corner of the house to the other, unless they end before. */
const alongX = (line: number, tops: number[], random: Random, from = BACK, to = FRONT) =>
  wall(f, { along: 'x', line, from, to, tops }, random)
const alongY = (line: number, tops: number[], random: Random) =>
  wall(f, { along: 'y', line, from: BACK, to: FRONT, tops }, random)

/** An old floor of boards or trodden earth. */
const floor = (colour: string) =>
  path(poly([f(BACK, BACK), f(FRONT, BACK), f(FRONT, FRONT), f(BACK, FRONT)]), colour) +
  repeat(6, i => {
    const y = BACK + ((i + 1) * (FRONT - BACK)) / 7
    return line(open([f(BACK + 0.05, y), f(FRONT - 0.05, y)]), dim(colour, 0.3), 1.8, { opacity: 0.5 })
  })

/** A doorway in flat art on a wall, with what is left of New Year's paper; the door hangs on its lower hinge. */
function brokenDoor(tone: Tone) {
  const red = tone('#b9604a')
  const door =
    rect(0, -39, 21, 39, red, 1) +
    line('M7 -37V-2M14 -37V-2', dim(red, 0.35), 1.6, { opacity: 0.7 }) +
    line('M2 -30H19M2 -9H19', lit(red, 0.2), 2.6) +
    circle(17, -19, 1.8, C.gold)
  return g([
    rect(-15, -46, 30, 46, tone(C.woodDim), 1.5),
    rect(-11, -42, 22, 42, tone(DARK)),
    at(-10, 2, door, 1, 13),
    rect(-17, -49, 34, 5, tone(C.woodLit), 1.5),
    rect(-21.5, -42, 5, 25, tone(LACQUER), 1),
    path('M17 -42H22V-26L19.5 -22L17 -27Z', tone(LACQUER)),
  ])
}
/** A window whose shutter hangs askew. */
function brokenWindow(tone: Tone) {
  const shutter = rect(0, 0, 11, 21, tone('#7fa58f'), 1) + line('M2 6H9M2 11H9M2 16H9', tone('#5f8577'), 1.6)
  return g([
    rect(-14, -42, 28, 26, tone(C.woodDim), 2),
    rect(-10, -38, 20, 18, tone(DARK)),
    line('M-3 -38V-20M-10 -29H10', tone(C.wood), 2),
    at(9, -40, shutter, 1, -16),
    rect(-16, -17, 32, 4, tone(C.woodLit), 1.5),
  ])
}

/** A stove of bricks with a pan, and its chimney. */
function stove(x: number, y: number) {
  const [panX, panY] = f(x + 0.24, y + 0.2, 21)
  return g([
    box(f, x, y - 0.02, x + 0.16, y + 0.14, 0, 66, '#d89a78'),
    box(f, x, y, x + 0.5, y + 0.38, 0, 20, '#e2b08a'),
    ellipse(panX, panY, 16, 7.5, '#5c5664'),
    ellipse(panX, panY + 1, 12.5, 5.4, '#857f8c'),
    onLeft(f, x + 0.24, y + 0.38, 0, rect(-7, -13, 14, 13, '#5b3a3a', 5)),
  ])
}
/** A bed frame without a mattress: slats between two boards. */
function bed(x: number, y: number) {
  const [right, front] = [x + 0.78, y + 0.42]
  const slat = (i: number) =>
    line(open([f(x + 0.1 + i * 0.145, y, 12), f(x + 0.1 + i * 0.145, front, 12)]), C.woodLit, 4.4)
  return g([
    path(poly([f(x, y), f(right, y), f(right, front), f(x, front)]), C.shadow, { opacity: 0.25 }),
    box(f, x, y, x + 0.05, front, 0, 32, C.wood),
    line(open([f(x, y, 12), f(right, y, 12)]), C.woodDim, 5),
    repeat(5, slat),
    line(open([f(x, front, 11), f(right, front, 11)]), C.wood, 6),
    box(f, right - 0.05, y, right, front, 0, 21, C.wood),
  ])
}

const timber = (from: Pt, to: Pt, width = 6.5) =>
  line(open([from, to]), C.woodDim, width) + at(-0.6, -1.2, line(open([from, to]), C.woodLit, width * 0.4))
const beam = (from: P3, to: P3) => timber(f(...from), f(...to))

/** Roof tiles in the grass. */
const shards = (roof: string, places: string, random: Random) =>
  each(places, (x, y) => {
    const tone = random.pick([roof, dim(roof, 0.18), lit(roof, 0.25)])
    return onFloor(f, x, y, 2, path('M0 0H15V11H0Z', tone, { transform: `rotate(${random.int(-40, 40)})` }))
  })

/** Ivy that climbs from the foot of a wall, in flat art. */
function ivy(height: number, random: Random) {
  const stalk = (i: number): Pt => [Math.sin(i * 1.3) * 5 + i * 1.4, -(i * height) / 9]
  const side = (tone: number) =>
    repeat(10, i => {
      const [x, y] = stalk(i)
      const size = 10 - i * 0.45
      return leaf(x, y, size * random.range(0.9, 1.2), tone ? random.range(-20, 60) : random.range(120, 200), 0.75)
    })
  return (
    line(open(Array.from({ length: 10 }, (_, i) => stalk(i))), C.leafDim, 2) +
    path(side(0), C.leafDim) +
    path(side(1), C.leaf)
  )
}

/** Half of it still stands under its roof; the other half has sunk into the room. */
function sunkenRoof(roof: string, random: Random) {
  const colour = mix(roof, C.stone, 0.3)
  const [eave, ridge, middle, cut] = [52, 88, (BACK + FRONT) / 2, 1.08]
  const standing = slope(
    f,
    [BACK - 0.1, middle, ridge],
    [cut, middle, ridge - 4],
    [cut - 0.06, FRONT + 0.07, eave - 5],
    [BACK - 0.1, FRONT + 0.07, eave - 2],
    { color: colour, sag: 6, lift: [5, 0], seed: 4, moss: 4 },
  )
  const fallen = slope(f, [1.12, 0.52, 46], [1.6, 0.6, 30], [1.62, 1.3, 8], [1.1, 1.36, 14], {
    color: dim(colour, 0.1),
    sag: 3,
    seed: 8,
    moss: 2,
  })
  /** The cut through the house, with the dark loft. */
  const loft = [f(cut, middle, ridge - 6), f(cut, FRONT, eave), f(cut, FRONT), f(cut, BACK), f(cut, BACK, eave)]
  const rafter = (down: number, length: number) => {
    const [x, y] = standing.at(0.94, down)
    return timber([x, y], [x + length * 75, y + length * 37.5 + 3], 6)
  }
  /** Single tiles stand out from the broken edge. */
  const teeth = [0.1, 0.3, 0.52, 0.76].map((down, i) => {
    const [x, y] = standing.at(0.99, down)
    return path(`M${x - 6} ${y - 6}l${12 + (i % 2) * 5} 5l-5 12l-14 -5Z`, i % 2 ? lit(colour, 0.2) : colour)
  })
  const cap = (up: number) =>
    open([f(BACK - 0.12, middle, ridge + 7 + up), standing.at(0.3, -0.03), standing.at(1, -0.02)])
  return g([
    floor(mix(C.earth, C.grassDim, 0.3)),
    alongX(BACK, [38, 46, 36, 38, 27], random, cut - 0.1),
    path(poly(loft), fade('#705762', '#a5816f')),
    fallen.svg,
    beam([1.2, 1.5, 4], [1.5, 0.5, 52]),
    alongY(FRONT, [24, 30, 28, 40, 38, 48], random),
    alongX(FRONT, [eave, eave, eave, 52, 40, 42, 48], random),
    onLeft(f, BACK + 0.36, FRONT, 0, sized(0.92, brokenDoor(inSun))),
    onLeft(f, BACK + 0.86, FRONT, 1, sized(0.9, brokenWindow(inSun))),
    onRight(f, FRONT, 1.1, -8, sized(0.8, brokenWindow(inShade))),
    onRight(f, FRONT, FRONT - 0.08, 0, ivy(42, random)),
    rafter(0.06, 0.34),
    rafter(0.44, 0.2),
    ...teeth,
    standing.svg,
    line(cap(0), dim(colour, 0.36), 8),
    line(cap(1.4), lit(colour, 0.1), 4),
    at(...standing.at(0.55, 0.6), tuft(0.9, C.leaf)),
    at(...standing.at(0.16, 0.92), tuft(0.8, C.leafLit)),
  ])
}

/** Open to the sky: a tree has come up through the floor, beside the stove. */
function treeInside(roof: string, random: Random) {
  /** The gable still stands, with the hole for the ridge beam. */
  const gable =
    alongY(BACK, [46, 56, 70, 84, 83, 68, 58, 44, 40], random) +
    at(...f(BACK, 0.96, 62), ellipse(0, 0, 4.6, 5.4, inShade(DARK)))
  return g([
    floor(mix(C.earth, C.grassDim, 0.3)),
    alongX(BACK, [44, 42, 44, 30, 31, 20, 22, 12], random),
    gable,
    onRight(f, BACK, 1.2, 4, brokenWindow(inShade)),
    stove(0.92, 0.36),
    shards(roof, '.5 1.2, .7 1.4, 1.4 .9, 1.5 1.3, 1.2 1.45, .5 .8', random),
    beam([0.4, 1.5, 4], [0.34, 0.6, 46]),
    place(0.86, 1.08, ellipse(0, 0, 25, 11, C.grassDim) + yardTree('round', 12, 0.98) + tuft(0.9, C.leaf)),
    beam([1.62, 0.7, 3], [1.05, 1.5, 5]),
    alongX(FRONT, [36, 30, 18], random, BACK, 0.66),
    alongX(FRONT, [12, 24, 34], random, 1.22),
    onLeft(f, 0.94, FRONT, 0, sized(0.94, brokenDoor(inSun))),
    alongY(FRONT, [18, 12, 14, 22, 34], random),
  ])
}

/** Half a roof over what was the bedroom; the front has fallen. */
function halfRoof(roof: string, random: Random) {
  const [start, end] = [BACK - 0.08, 1.28]
  const cover = slope(f, [start, BACK, 74], [end, BACK, 72], [end - 0.08, 0.86, 47], [start, 0.92, 50], {
    color: mix(roof, C.stone, 0.3),
    sag: 5,
    seed: 9,
    moss: 3,
  })
  return g([
    floor(mix(C.woodLit, C.stone, 0.35)),
    alongY(BACK, [70, 62, 56, 52, 50, 28, 26, 12, 14], random),
    alongX(BACK, [70, 70, 70, 68, 66, 62, 34, 36, 20], random),
    beam([BACK + 0.06, 0.84, 0], [BACK + 0.06, 0.84, 48]),
    bed(0.5, 0.98),
    beam([1.16, 0.82, 0], [1.16, 0.82, 46]),
    cover.svg,
    at(...cover.at(0.4, 0.5), tuft(0.9, C.leaf)),
    shards(roof, '1.4 .6, 1.5 .9, 1.35 1.1, 1.5 1.4, .45 1.5', random),
    place(1.44, 0.74, jar(0.9, '#a8755a', '#8d6a4a')),
    beam([1.55, 0.5, 4], [1.2, 1.55, 4]),
    alongX(FRONT, [16, 20, 10, 8], random, BACK, 0.9),
    alongX(FRONT, [8, 18, 32], random, 1.3),
    alongY(FRONT, [26, 14, 10, 20, 32], random),
  ])
}

/** What grows and lies round all three. */
const around = () =>
  place(0.3, 1.86, tuft(1.4, C.leaf)) +
  place(1.86, 0.5, tuft(1.3, C.tuft)) +
  place(1.88, 1.3, tuft(1.2, C.leaf)) +
  place(1.3, 1.9, stone(0.7)) +
  place(1.86, 1.86, tuft(1, C.tuft))

const HOMES = [sunkenRoof, treeInside, halfRoof]
export function oldHouse(number: number, roof: string) {
  const home = HOMES[number - 1](roof, rng(`house${number}`))
  return sprite(home + around(), ellipse(26, -68, 122, 60, C.shadow, { opacity: 0.16 }))
}

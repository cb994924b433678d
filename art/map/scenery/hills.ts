/** Hills for the upper rim of the picture: fields in steps, and woods. They grow out of the grass: no line, no foot. */
import {
  at,
  curve,
  dim,
  each,
  el,
  fade,
  g,
  gradAt,
  line,
  lit,
  mix,
  n,
  type Pt,
  path,
  points,
  type Random,
  rect,
  rng,
  sized,
} from '../../kit/index.ts'
import { terraces } from '../../nature/distance.ts'
import { leaves, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'

/** Half its width, its height, and how far its top lies aside. */
interface Shape {
  w: number
  h: number
  lean: number
}
/** Air lies between us and the rim. */
const AIR = '#bfe3cf'
/** So high the trees on a hill may be. */
const TREE = 60
const WOODED = mix('#5fa858', AIR, 0.16)

/** A smooth back between two ends on the ground. */
const outline = ({ w, h, lean }: Shape) =>
  [
    `M${n(-w)} 0C${n(-w * 0.72)} ${n(-h * 0.12)} ${n(-w * 0.5 + lean)} ${n(-h)} ${n(lean)} ${n(-h)}`,
    `C${n(w * 0.45 + lean)} ${n(-h)} ${n(w * 0.7)} ${n(-h * 0.16)} ${n(w)} 0`,
    `C${n(w * 0.5)} ${n(h * 0.16)} ${n(-w * 0.5)} ${n(h * 0.16)} ${n(-w)} 0Z`,
  ].join('')

/** How high the hill is at x, roughly. */
const heightAt = ({ w, h, lean }: Shape, x: number) => h * Math.max(0, Math.cos(((x - lean) / w) * 1.35)) ** 2

/** Lets the foot of a hill melt into the ground in front of it. */
function rising(id: string, { w, h }: Shape, kids: string) {
  const [top, foot] = [h + TREE, h * 0.3]
  const seen = rect(-w, -top, w * 2, top, '#fff') + rect(-w, -foot, w * 2, foot, fade('#fff', '#000'))
  return el('mask', { id }, seen) + g(kids, { mask: `url(#${id})` })
}

/** Grass that is lit on the left and lies in the shade on the right. */
const ground = (shape: Shape, colour: string) => {
  const { w, h, lean } = shape
  const own = gradAt(
    [
      [0, lit(colour, 0.34)],
      [0.45, colour],
      [1, dim(colour, 0.26)],
    ],
    [lean - w * 0.5, -h],
    [lean + w * 0.6, -h * 0.1],
  )
  return path(outline(shape), own) + path(outline(shape), fade(`${colour}00`, C.grass, 0, 0.4, 0, 1))
}

const CROWNS = ['#5fa35a', '#73b457', '#549a63', '#86bd58'].map(tone => mix(tone, AIR, 0.14))
const AUTUMN = mix('#d9a24f', AIR, 0.14)

/** Crown behind crown, and a fir after so many of them. */
function trees(places: Pt[], firs: number, random: Random) {
  const draw = ([x, y]: Pt, i: number) => {
    if (i % firs === 0) return at(x, y + 14, tree('pine', i), 0.5)
    const tone = random.f() > 0.93 ? AUTUMN : CROWNS[random.int(0, 3)]
    return leaves(x, y, random.range(16, 22), random.range(13, 17), tone, i)
  }
  return places
    .toSorted((a, b) => a[1] - b[1])
    .map(draw)
    .join('')
}

/** Rows of trees up to the rim. */
function woods(shape: Shape, firs: number, random: Random) {
  const { w, lean } = shape
  const row = (up: number) =>
    Array.from({ length: 17 }, (_, i): Pt => {
      const x = lean + (i - 8 + (up % 2) / 2) * 34 + random.range(-7, 7)
      return [x, -heightAt(shape, x) * (0.97 - up * 0.085) + random.range(-4, 4)]
    }).filter(([x, y]) => Math.abs(x) < w * 0.66 && y < -34 - up * 3)
  return trees([0, 1, 2, 3, 4, 5, 6, 7, 8].flatMap(row), firs, random)
}

/** A high one of leafy trees, and a low one of firs. */
const WOODS: { shape: Shape; firs: number }[] = [
  { shape: { w: 390, h: 205, lean: -40 }, firs: 9 },
  { shape: { w: 350, h: 150, lean: 60 }, firs: 2 },
]

export function woodHill(number: number) {
  const { shape, firs } = WOODS[number - 1]
  const covered = ground(shape, WOODED) + woods(shape, firs, rng(number + 204))
  return rising(`hill-wood-${number}`, shape, covered)
}

interface Slope {
  /** Its back, from left to right. */
  back: string
  /** Of its steps, from the top on: tea, young rice, gold before the harvest, flooded fields. */
  colours: string[]
  steps: number
  /** Middles of little woods: x, y, how many crowns. */
  groves: string
  /** A way winds up to it. */
  hut?: Pt
}
const [TEA, YOUNG, GOLD, FLOODED] = ['#6db25c', '#a3cf62', '#dfcb68', '#a4dad4'].map(tone => mix(tone, AIR, 0.18))
/** None has the form of another: a broad one with a hut, one with two tops, and a low one with water on its steps. */
const SLOPES: Slope[] = [
  {
    back: '-390 0, -300 -42, -196 -128, -96 -196, 6 -214, 96 -178, 176 -116, 262 -66, 390 0',
    colours: [TEA, YOUNG, TEA],
    steps: 11,
    groves: '-52 -196 9, 206 -84 10, -206 -76 7',
    hut: [46, -178],
  },
  {
    back: '-360 0, -268 -60, -190 -132, -112 -146, -34 -100, 48 -104, 132 -170, 214 -154, 286 -70, 360 0',
    colours: [YOUNG, GOLD, TEA],
    steps: 9,
    groves: '6 -92 12, 226 -124 8, -256 -46 6',
  },
  {
    back: '-340 0, -250 -36, -140 -94, -20 -118, 90 -98, 190 -72, 270 -34, 340 0',
    colours: [YOUNG, FLOODED, TEA, FLOODED],
    steps: 8,
    groves: '-84 -98 10, 176 -58 8',
  },
]

function grove(x: number, y: number, count: number) {
  const random = rng(`grove ${x}`)
  const place = (): Pt => [x + random.range(-1, 1) * count * 5, y + random.range(-10, 14)]
  return trees(Array.from({ length: count }, place), 4, random)
}

/** They are drawn larger than they stand on the map. */
const FAR = 0.86

/** Fields in steps, which follow the hill's back. */
export function terracedHill(number: number) {
  const { back, colours, steps, groves, hut } = SLOPES[number - 1]
  const ridge = points(back)
  const [w, h] = [ridge[ridge.length - 1][0], -Math.min(...ridge.map(([, y]) => y))]
  const outline = `${curve(ridge, false)}V30H${-w}Z`
  const light = gradAt(
    [
      [0, '#fdf6b0', 0.36],
      [0.45, '#fdf6b0', 0],
      [0.6, '#2f7f76', 0],
      [1, '#2f7f76', 0.3],
    ],
    [-w * 0.6, -h],
    [w * 0.7, -h * 0.2],
  )
  const fields = { outline, area: [-w, -h * 0.92, w, h * 0.34] as const, colours, steps, seed: back }
  const slope = terraces({ ...fields, bulge: h * 0.42, edge: 2.4, dams: true }) + path(outline, light)
  const risen = rising(`hill-steps-${number}`, { w, h, lean: 0 }, slope + (hut ? way(hut) : ''))
  return sized(FAR, risen + each(groves, grove) + (hut ? at(...hut, teaHut) : ''))
}

const way = ([x, y]: Pt) => {
  const bends = `M${x - 4} ${y + 6}C${x - 70} ${y + 40} ${x + 70} ${y + 70} ${x - 10} ${y + 110}S${x - 60} ${y + 160} ${x - 20} ${y + 200}`
  return line(bends, C.roadDim, 8, { opacity: 0.7 }) + line(bends, C.road, 5.6)
}
const teaHut =
  path('M-15 4V-14L2 -8V12ZM2 12V-8L20 -16V3Z', '#f6e6c6') +
  path('M2 12V-8L20 -16V3Z', dim('#f6e6c6', 0.2)) +
  path('M-21 -11L-4 -30L16 -35L26 -16L3 -4Z', C.terra) +
  path('M3 -4L-4 -30L16 -35L26 -16Z', dim(C.terra, 0.16)) +
  path('M-9 6V-5L-3 -2V9Z', C.door)

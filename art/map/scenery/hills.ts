/** Hills for the upper rim of the picture: tea in hedges, and woods. They grow out of the grass: no line, no foot. */
import {
  at,
  dim,
  el,
  fade,
  g,
  grad,
  gradAt,
  line,
  lit,
  mix,
  n,
  type Pt,
  path,
  type Random,
  rect,
  rng,
  within,
} from '../../kit/index.ts'
import { type Clump, leaves, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'

type Kind = 'tea' | 'wood'
/** Half its width, its height, and how far its top lies aside. */
interface Shape {
  w: number
  h: number
  lean: number
}
/** Air lies between us and the rim. */
const AIR = '#bfe3cf'
const GREENS: Record<Kind, string> = { tea: mix('#86c25a', AIR, 0.16), wood: mix('#5fa858', AIR, 0.16) }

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
  const seen = grad([
    [0, '#fff'],
    [0.62, '#fff'],
    [0.84, '#000'],
  ])
  const field = { x: -w, y: -h * 1.1, width: w * 2, height: h * 1.3 }
  const mask = el('mask', { id, maskUnits: 'userSpaceOnUse', ...field }, rect(-w, -h * 1.1, w * 2, h * 1.3, seen))
  return mask + g(kids, { mask: `url(#${id})` })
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

/** Hedges along the slope, one below the other, and a path that leads up between them. */
function teaHedges(shape: Shape, colour: string) {
  const { w, h, lean } = shape
  const row = (i: number) => {
    const y = -h * (0.9 - i * 0.115)
    return `M${n(-w)} ${n(y + 62)}Q${n(lean)} ${n(y - 30)} ${n(w)} ${n(y + 62)}`
  }
  const rows = Array.from({ length: 8 }, (_, i) => row(i)).join('')
  const way = `M${n(lean + 8)} ${n(-h)}C${n(lean + 60)} ${n(-h * 0.7)} ${n(lean - 70)} ${n(-h * 0.55)} ${n(lean + 30)} ${n(h * 0.05)}`
  const [leaf, gaps] = [mix('#4f9a5c', AIR, 0.1), '64 5 38 5']
  return within(outline(shape), [
    line(rows, dim(colour, 0.4), 13, { opacity: 0.3, transform: 'translate(3 5)', strokeDasharray: gaps }),
    line(rows, leaf, 12, { strokeDasharray: gaps }),
    line(rows, lit(leaf, 0.34), 6, { strokeDasharray: gaps, transform: 'translate(-1 -3)' }),
    line(way, C.roadDim, 11),
    line(way, C.road, 8),
  ])
}

/** Crown behind crown up to the rim, a fir here and there. */
function woods(shape: Shape, random: Random) {
  const { w, lean } = shape
  const tones = ['#5fa35a', '#73b457', '#549a63', '#86bd58', '#d9a24f'].map(tone => mix(tone, AIR, 0.14))
  const places = Array.from({ length: 9 }, (_, row) =>
    Array.from({ length: 17 }, (_, i): Pt => {
      const x = lean + (i - 8 + (row % 2) / 2) * 34 + random.range(-7, 7)
      return [x, -heightAt(shape, x) * (0.97 - row * 0.085) + random.range(-4, 4)]
    }).filter(([x, y]) => Math.abs(x) < w * 0.66 && y < -34 - row * 3),
  ).flat()
  const crown = ([x, y]: Pt, i: number) => {
    const clump: Clump = [x, y, random.range(17, 23), random.range(13, 17)]
    const tone = random.f() > 0.93 ? tones[4] : tones[random.int(0, 3)]
    return i % 9 === 4 ? at(x, y + 14, tree('pine', i), 0.5) : leaves(...clump, tone, i)
  }
  return places
    .sort((a, b) => a[1] - b[1])
    .map(crown)
    .join('')
}

export function hill(seed: number, kind: Kind) {
  const random = rng(seed + 200)
  const shape = { w: random.range(330, 420), h: random.range(170, 230), lean: random.range(-60, 60) }
  const colour = GREENS[kind]
  const covered = ground(shape, colour) + (kind === 'tea' ? teaHedges(shape, colour) : woods(shape, random))
  return rising(`hill-${kind}-${seed}`, shape, covered)
}

/** Rivers, lakes and waterfalls that lie in the land: the far bank shows its earth, the near one only its rim. */
import {
  at,
  blot,
  circle,
  curve,
  dim,
  ellipse,
  fade,
  g,
  gradAt,
  line,
  lit,
  n,
  type Pt,
  path,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { ripples } from './meadow.ts'

const EARTH = '#a9805c'
const GRASSY_RIM = '#cfe98a'
export const SANDY_RIM = '#f6e6b8'

const lowered = (dy: number, kids: string) => g(kids, { transform: `translate(0 ${n(dy)})` })
/** Left, top, width and height of the box around some points. */
function boxAround(points: Pt[], margin = 0) {
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)]
  const [left, top] = [Math.min(...xs) - margin, Math.min(...ys) - margin]
  return [left, top, Math.max(...xs) + margin - left, Math.max(...ys) + margin - top]
}

/** `pool` is an outline in which the river widens. */
export function river(course: Pt[], width: number, seed: string, pool?: Pt[]) {
  const [way, basin] = [curve(course, false), pool && curve(pool)]
  const layer = (colour: string, wider: number, drop = 0) => {
    const widened = basin ? path(basin, colour, { stroke: colour, strokeWidth: wider + 18 }) : ''
    return lowered(drop, line(way, colour, width + wider) + widened)
  }
  return [
    layer(GRASSY_RIM, 9),
    layer(EARTH, 3),
    layer(lit(EARTH, 0.3), -2, -1),
    layer(dim(C.water, 0.2), -8, 5),
    layer(C.water, -16, 8),
    lowered(11, line(way, lit(C.water, 0.3), width * 0.4, { opacity: 0.55 })),
    line(wavesAlong(course, width, seed), '#f2fffa', 2.4, { opacity: 0.75 }),
  ].join('')
}
function wavesAlong(course: Pt[], width: number, seed: string) {
  const random = rng(seed)
  return course
    .slice(1)
    .map(([endX, endY], i) => {
      const [x, y] = course[i]
      return repeat(Math.hypot(endX - x, endY - y) / 28, () => {
        const [along, aside] = [random.f(), random.range(-0.22, 0.3) * width]
        return `M${n(x + (endX - x) * along - 10)} ${n(y + (endY - y) * along + aside)}q5 -4 10 0t10 0`
      })
    })
    .join('')
}

interface Lake {
  water?: string
  rim?: string
}
export function lake(outline: Pt[], seed: string, { water = C.water, rim = GRASSY_RIM }: Lake = {}) {
  const d = curve(outline)
  const [x, y, w, h] = boxAround(outline, 10)
  const surface = gradAt(
    [
      [0, lit(water, 0.45)],
      [0.5, water],
      [1, lit(water, 0.12)],
    ],
    [x, y],
    [x + w, y + h],
  )
  return (
    path(d, EARTH, { stroke: rim, strokeWidth: rim === GRASSY_RIM ? 8 : 24 }) +
    within(d, [
      lowered(7, path(d, dim(water, 0.22))),
      lowered(12, path(d, surface)),
      at(x, y + 14, ripples(w, h - 14, seed, 1.3)),
    ])
  )
}

/** Water that falls over a bank: threads of many lengths, foam at its foot. (x, y) is the middle of its upper edge. */
export function waterfall(x: number, y: number, width: number, height: number) {
  const random = rng(`fall${width}`)
  const half = width / 2
  const lip = `M${n(-half)} 2Q${n(-half)} -11 ${n(-half * 0.4)} -11H${n(half * 0.5)}Q${n(half)} -10 ${n(half)} 2`
  const curtain = `${lip}L${n(half * 1.1)} ${n(height)}H${n(-half * 1.12)}Z`
  const threads = (count: number, from: number, to: number) =>
    repeat(count, () => {
      const [side, top] = [random.range(-0.92, 0.92) * half, random.range(from, to) * height - 8]
      return `M${n(side)} ${n(top)}q${n(side * 0.04)} ${n(height * 0.2)} ${n(side * 0.08)} ${n(height * random.range(0.28, 0.6))}`
    })
  const foam = (drop: number, size: number, colour: string) =>
    repeat(width / 10, i =>
      circle(-half * 1.1 + i * 10.6, height + drop + (i % 2) * 4, size + random.range(-2, 3), colour),
    )
  return at(
    x,
    y,
    g([
      path(curtain, fade('#d4f4f0', '#86d3da')),
      within(curtain, [
        line(threads(12, 0, 0.5), '#5fb8c8', 3.4, { opacity: 0.55 }),
        line(threads(20, 0, 0.6), '#ffffff', 3.6, { opacity: 0.9 }),
        line(threads(12, 0.3, 0.6), '#ffffff', 6, { opacity: 0.5 }),
      ]),
      blot(0, height - 6, width * 0.8, 24, '#ffffff', 0.7),
      foam(5, 9, '#d9f3f1') + foam(0, 8, '#ffffff'),
    ]),
  )
}

/** A clump at the water's edge, brown heads on some stems. */
export function reeds(seed: number, count = 9) {
  const random = rng(`reeds${seed}`)
  const stems = { dark: '', light: '', heads: '' }
  for (let i = 0; i < count; i++) {
    const [x, height, lean] = [(i - count / 2) * 3.4, random.range(18, 30), random.range(-5, 5)]
    const stem = `M${n(x)} ${n(random.range(-2, 2))}Q${n(x)} ${n(-height * 0.6)} ${n(x + lean)} ${n(-height)}`
    stems[i % 2 ? 'dark' : 'light'] += stem
    if (i % 3 === 0) stems.heads += `M${n(x + lean)} ${n(-height)}v-6`
  }
  return (
    ellipse(2, 2, count * 2.2, 3.4, C.waterDim, { opacity: 0.5 }) +
    line(stems.dark, '#5f9f4c', 2.8) +
    line(stems.light, '#9ccb5c', 2.6) +
    line(stems.heads, '#a96c42', 4)
  )
}

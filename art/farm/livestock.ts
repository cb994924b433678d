/** Livestock farm: a pen that grows with its level, and the animals of one good in it. */
import { ANIMALS, type Animal, animal } from '../animals/index.ts'
import { type Art, art, type Fixture } from '../buildings/art.ts'
import type { Prop, Volume } from '../house/index.ts'
import type { Part } from '../house/motion.ts'
import { at, circle, dim, ellipse, fade, g, line, lit, path, points, repeat, rng, sized } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { cloud } from '../nature/leaves.ts'
import { C } from '../palette.ts'
import { barrel, beam, drum, foot, haystack, hoops, pole, pond, silo, slab, tuft } from '../props/index.ts'

const SIZE = { w: 2, l: 3 }
type Grown = 1 | 2 | 3
const MAP_SCALE = 0.38

// ---------- the pen ----------

/** Posts and rails round the whole pen, with a gap for the gate in the near side. */
function rails(far: boolean, colour: string) {
  const f = frame(SIZE.w, SIZE.l)
  const [low, right, front] = [0.08, SIZE.w - 0.08, SIZE.l - 0.08]
  const side = (from: [number, number], to: [number, number]) => {
    const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) * 2)
    const post = (i: number) =>
      pole(...f(from[0] + ((to[0] - from[0]) * i) / count, from[1] + ((to[1] - from[1]) * i) / count), 24, 5, colour)
    const rail = (z: number) => beam(f(...from, z), f(...to, z), 4, colour)
    return rail(9) + rail(18) + repeat(count + 1, post)
  }
  if (far) return side([low, low], [right, low]) + side([low, low], [low, front])
  return side([right, low], [right, front]) + side([low, front], [0.7, front]) + side([1.35, front], [right, front])
}

const trough = foot(20, 8) + slab(0.6, 0.2, 10, C.wood) + at(-1, -10, slab(0.52, 0.14, 2, C.water))

/** The pen without animals, at levels 1 to 5. */
export function livestockFarm(level: number): Art {
  const wood = ['#b58a62', C.wood, C.woodLit, '#fff0d2', '#fff6e6'][level - 1]
  const shed: Volume = {
    box: [0.2, 0.2, 0.2 + 0.5 + level * 0.12, 0.85],
    height: 34 + level * 4,
    wall: level > 3 ? 'brick' : 'plank',
    roofKind: (['thatch', 'shingle', 'tile'] as const)[Math.min(level, 3) - 1],
    roofColor: [C.straw, '#b5764c', '#d97a50', '#e0784e', '#ea7446'][level - 1],
    rise: 16 + level * 2,
    curl: level > 2 ? 5 : 0,
    crest: level === 5,
    open: [{ face: 'L', at: 0.5, kind: 'gate', w: 24 }],
  }
  const things: [since: number, x: number, y: number, svg: string][] = [
    [1, 1.75, 0.5, trough],
    [2, 1.4, 0.35, haystack(0.8)],
    [4, 1.82, 0.85, barrel(0.8)],
    [5, 1.6, 0.25, silo(0.62)],
  ]
  const props = things.filter(([since]) => level >= since).map(([, x, y, svg]): Prop => [x, y, svg])
  const near: Prop = [SIZE.w, SIZE.l, rails(false, wood)]
  return art({
    ...SIZE,
    seed: 123,
    yard: 'earth',
    volumes: [shed],
    ground: [[SIZE.w, SIZE.l, rails(true, wood)]],
    props: [...props, near],
  })
}

// ---------- the animals ----------

/** An animal as it stands on the map; it brings its own contour. */
const living = (name: string, scale = 1, moment = 0) => {
  const found = ANIMALS.find(one => one.slug === name) as Animal
  return g(animal(found, 'front', 'idle', moment), { transform: `scale(${MAP_SCALE * scale})` })
}

const nest = (eggs: number) => {
  const egg = (i: number) => ellipse(-7 + i * 7, -6 - (i % 2) * 2, 4.6, 6, fade('#fffaf0', '#f3cfa0'))
  return (
    foot(14, 6) +
    ellipse(0, -2, 16, 7, dim(C.straw, 0.2)) +
    ellipse(0, -4, 13, 5, dim(C.straw, 0.4)) +
    repeat(eggs, egg) +
    path('M-16 -3C-14 8 14 8 16 -3C8 2 -8 2 -16 -3Z', C.straw)
  )
}

const can = (full: boolean) =>
  foot(9) +
  drum(9, 18, '#dfe6ea', 7) +
  at(0, -18, drum(5, 5, '#c5d0d8', 7, full ? C.white : '#8f8aa0')) +
  (full ? ellipse(0, -23, 5.4, 2.6, C.white) : '')

function sheep(fleece: number, seed: number) {
  const random = rng(seed)
  const wool = fleece ? '#fffaf2' : '#f0d9c4'
  const [rx, ry] = [15 + fleece * 4, 9 + fleece * 3.4]
  const leg = (x: number) => line(`M${x} -10V0`, '#8f6a60', 4.4)
  const face =
    path('M14 -22C14 -30 27 -31 28 -23C30 -16 25 -9 20 -10C15 -11 13 -16 14 -22Z', '#b98a78') +
    ellipse(12, -23, 5, 2.6, '#a0756a', { transform: 'rotate(-20 12 -23)' }) +
    circle(22, -21, 1.7, C.ink) +
    circle(27, -20, 1.3, C.ink)
  return (
    ellipse(4, 0, rx * 1.1, 7, C.shadow, { opacity: 0.22 }) +
    leg(-9) +
    leg(-3) +
    leg(7) +
    leg(12) +
    path(cloud(0, -16, rx, ry, 10, random), fade(wool, dim(wool, 0.16))) +
    path(cloud(-4, -19, rx * 0.6, ry * 0.56, 7, random), lit(wool, 0.6)) +
    face +
    (fleece ? path(cloud(19, -30, 6, 4, 6, random), wool) : '')
  )
}

const hive = (full: boolean) =>
  foot(16, 7) +
  slab(0.3, 0.3, 18, '#fff3d8', 4) +
  slab(0.3, 0.3, 14, '#f2c14e', 23) +
  at(1, 1, slab(0.36, 0.36, 5, C.wood, 37)) +
  (full ? path('M-20 -26C-18 -14 -14 -22 -12 -17C-10 -8 -6 -16 -3 -12V-21Z', '#f5a13b') : '')
const honeyPot =
  foot(9) +
  path('M-8 0C-13 -6 -11 -16 -7 -18H7C11 -16 13 -6 8 0C4 2 -4 2 -8 0Z', fade('#ffd978', '#e0902f')) +
  ellipse(0, -18, 8, 3, '#f5a13b') +
  path('M-8 -17C-8 -8 -4 -12 -3 -8C-1 -5 1 -12 8 -17Z', '#ffc94d')

const bee: Part = {
  name: 'bee',
  svg:
    ellipse(-2, -4, 3, 4, '#ffffff', { opacity: 0.8 }) +
    ellipse(0, 0, 5, 4, C.gold) +
    line('M-1 -3.4V3.4M2 -3V3', C.ink, 1.8),
  motion: { kind: 'bob', seconds: 1.1, pixels: 5 },
}

const CARP = ['#f28a4a', '#f2b04a', '#fff0e0', '#ef6f5a']
const fish = (scale: number, colour: string) =>
  sized(
    scale,
    path('M-15 0C-8 -8 6 -7 13 0C6 7 -8 8 -15 0L-24 -7L-21 0L-24 7Z', colour, { transform: 'skewY(20)' }) +
      circle(8, 2, 1.4, C.ink),
  )
const leaping =
  path('M-16 4C-14 -12 0 -22 14 -18C10 -14 12 -10 16 -8C8 -8 -4 -4 -8 8Z', CARP[0]) +
  path('M14 -18L24 -24L20 -14L27 -8L16 -8Z', dim(CARP[0], 0.1)) +
  circle(-10, 1, 1.8, C.ink) +
  line('M-24 12q6 -6 12 0t12 0t12 0', C.white, 2.6)

const hens = (stage: Grown): Art => {
  const birds: Prop[] = [
    [0.55, 1.5, living(stage === 1 ? 'chick' : 'ji')],
    [1.3, 1.35, living(stage === 1 ? 'chick' : 'ji', 1, 0.3)],
    [1.6, 2.1, living(stage === 1 ? 'chick' : 'rooster', 0.95)],
    [0.75, 2.35, living(stage === 1 ? 'chick' : 'ji', 1, 0.6)],
  ]
  const nests: Prop[] = [
    [1.05, 1.9, nest(stage === 3 ? 3 : 0)],
    [1.5, 2.65, nest(stage === 3 ? 3 : 0)],
    [0.35, 1.95, nest(stage === 3 ? 2 : 0)],
  ]
  return art({ ...SIZE, yard: 'none', volumes: [], props: nests, green: birds })
}

const cattle = (stage: Grown): Art => {
  const size = [0.55, 0.8, 0.9][stage - 1]
  const cans: Prop[] = [
    [1.75, 1.5, can(stage === 3)],
    [1.75, 1.8, can(stage === 3)],
    ...(stage === 3 ? [[1.75, 2.1, can(true)] as Prop] : []),
  ]
  return art({
    ...SIZE,
    yard: 'none',
    volumes: [],
    props: cans,
    green: [
      [0.85, 1.4, living('niu', size)],
      [0.95, 2.35, living('niu', size, 0.5)],
    ],
  })
}

const bees = (stage: Grown): Art => {
  const hives: Prop[] = points('0.55 1.4, 1.3 1.4, 0.55 2.2, 1.3 2.2')
    .slice(0, stage === 1 ? 2 : 4)
    .map(([x, y]) => [x, y, hive(stage === 3)])
  const flowers: Prop[] = points('0.95 1.85, 1.75 1.8, 0.9 2.65').map(([x, y], i) => [
    x,
    y,
    tuft(0.8, C.leaf) + repeat(3, k => circle(-6 + k * 6, -10 - (k % 2) * 4, 3, [C.pink, C.gold, '#c9a4ea'][i])),
  ])
  const pots: Prop[] =
    stage === 3
      ? [
          [1.72, 2.3, honeyPot],
          [1.72, 2.6, honeyPot],
          [1.45, 2.72, honeyPot],
        ]
      : []
  const swarm: Fixture[] = [
    [0.6, 1.5, 56, bee],
    [1.45, 1.7, 50, bee],
    [1.0, 2.3, 52, bee],
  ]
  return art({ ...SIZE, yard: 'none', volumes: [], props: [...hives, ...flowers, ...pots] }, swarm.slice(0, stage))
}

const carp = (stage: Grown): Art => {
  const places: [number, number][] = points('0.7 1.5, 1.2 1.9, 0.8 2.3, 1.5 1.6, 1.4 2.4')
  const swimming = places
    .slice(0, stage + 2)
    .map(([x, y], i): Prop => [x, y, fish(0.4 + stage * 0.2, CARP[i % CARP.length])])
  const basket: Prop = [
    1.82,
    2.78,
    foot(14, 6) +
      drum(11, 12, '#d9a860', 14, '#8f6a4c') +
      hoops(12, [6], C.wood) +
      at(-3, -14, fish(0.6, CARP[0])) +
      at(4, -17, fish(0.6, CARP[2])),
  ]
  return art({
    ...SIZE,
    yard: 'none',
    volumes: [],
    ground: [[1.8, 2.72, pond(1.55, 1.75, 2)]],
    props: stage === 3 ? [...swimming, [1.05, 1.75, leaping], basket] : swimming,
  })
}

const flock = (stage: Grown): Art => {
  const places: [number, number][] = points('0.6 1.45, 1.35 1.5, 0.65 2.2, 1.4 2.3')
  const bales: Prop[] =
    stage === 3
      ? [[1.78, 1.95, foot(12) + path(cloud(0, -9, 14, 10, 9), '#fffaf2') + line('M-12 -9Q0 -3 12 -9', C.red, 2.6)]]
      : []
  return art({
    ...SIZE,
    yard: 'none',
    volumes: [],
    props: [...places.map(([x, y], i): Prop => [x, y, sheep(stage - 1, i + 2)]), ...bales],
  })
}

/** The animals alone: they stand in the pen. 1 young, 2 half grown, 3 ready. */
export const HERDS: Record<string, (stage: Grown) => Art> = {
  eggs: hens,
  milk: cattle,
  honey: bees,
  fishes: carp,
  fleece: flock,
}

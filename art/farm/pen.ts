/** The livestock farm without its animals: a pen that grows with its level. */
import { type Art, art } from '../buildings/art.ts'
import type { Prop, Volume } from '../house/index.ts'
import {
  at,
  bumpy,
  curve,
  dim,
  ellipse,
  foot,
  g,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  points,
  poly,
  repeat,
  rng,
} from '../kit/index.ts'
import { frame, lerp } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { barrel, beam, haystack, pole, silo, slab } from '../props/index.ts'

export const PEN = { w: 2, l: 3 }
const f = frame(PEN.w, PEN.l)

/** Posts and rails round the whole pen, with a gap for the gate in the near side. */
function rails(far: boolean, colour: string) {
  const [low, right, front] = [0.08, PEN.w - 0.08, PEN.l - 0.08]
  const side = (from: [number, number], to: [number, number]) => {
    const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) * 2)
    const post = (i: number) =>
      pole(...f(lerp(from[0], to[0], i / count), lerp(from[1], to[1], i / count)), 24, 5, colour)
    const rail = (z: number) => beam(f(...from, z), f(...to, z), 4, colour)
    return rail(9) + rail(18) + repeat(count + 1, post)
  }
  if (far) return side([low, low], [right, low]) + side([low, low], [low, front])
  return side([right, low], [right, front]) + side([low, front], [0.7, front]) + side([1.35, front], [right, front])
}

/** A hollow box of boards full of water; its front corner stands on (0, 0). */
function trough(w: number, l: number) {
  const box = frame(w, l)
  const inside = (z: number, edge: number) =>
    poly([box(edge, edge, z), box(w - edge, edge, z), box(w - edge, l - edge, z), box(edge, l - edge, z)])
  return g([
    foot(20, 8),
    slab(w, l, 13, C.wood),
    path(inside(13, 0.035), C.woodDim),
    path(inside(11, 0.045), C.water),
    line(open([box(w * 0.2, l / 2, 11), box(w * 0.5, l / 2, 11)]), C.waterLit, 2.4),
    line(open([box(0, l, 6), box(w, l, 6), box(w, 0, 6)]), dim(C.wood, 0.35), 1.8, { opacity: 0.7 }),
  ])
}

/** Straw strewn on the ground, `reach` to each side. */
export function straw(reach: number, seed: number) {
  const random = rng(seed)
  const stalks = () =>
    repeat(reach * 0.6, () => {
      const [angle, far] = [random.range(0, 6.28), Math.sqrt(random.f()) * reach]
      const start = `M${n(Math.cos(angle) * far)} ${n(Math.sin(angle) * far * 0.46)}`
      return `${start}l${n(random.range(4, 8))} ${n(random.range(-3.6, 3.6))}`
    })
  return (
    path(bumpy(0, 0, reach * 0.86, reach * 0.4, 11, random), lit(C.straw, 0.25), { opacity: 0.75 }) +
    line(stalks(), dim(C.straw, 0.22), 2.2) +
    line(stalks(), lit(C.straw, 0.5), 2.2)
  )
}

/** From the gate to the shed, and to the water. */
const WAYS = ['1 2.74, .93 2.3, .8 1.7, .62 1.05', '.93 2.3, 1.3 1.7, 1.45 1.2, 1.5 .75'].map(way =>
  points(way).map(([x, y]) => f(x, y)),
)
/** Trodden ground with prints of hooves. */
function tracks() {
  const worn = WAYS.map(way => line(curve(way, false), dim(C.earthLit, 0.09), 24, { opacity: 0.6 }))
  const steps = WAYS.flatMap(way =>
    way
      .slice(1)
      .flatMap(([x, y], i) =>
        [0.15, 0.4, 0.65, 0.9].map((share): Pt => [lerp(way[i][0], x, share), lerp(way[i][1], y, share)]),
      ),
  )
  const hoof = ellipse(-1.7, 0, 1.6, 2.8, C.earthDim) + ellipse(1.9, 0.3, 1.6, 2.8, C.earthDim)
  const prints = steps.map(([x, y], i) => (i % 2 ? at(x + 5, y + 2, hoof) : at(x - 5, y - 2, hoof)))
  return worn.join('') + g(prints, { opacity: 0.6 })
}

/** At levels 1 to 5. */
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
    [1, 1.75, 0.5, trough(0.6, 0.22)],
    [2, 1.4, 0.35, haystack(0.8)],
    [4, 1.82, 0.85, barrel(0.8)],
    [5, 1.6, 0.25, silo(0.62)],
  ]
  const props = things.filter(([since]) => level >= since).map(([, x, y, svg]): Prop => [x, y, svg])
  const near: Prop = [PEN.w, PEN.l, rails(false, wood)]
  return art({
    ...PEN,
    seed: 123,
    yard: 'earth',
    volumes: [shed],
    ground: [
      [PEN.w, PEN.l, tracks()],
      [0.72, 1.12, straw(34, level)],
      [1.62, 2.45, straw(20, level + 5)],
      [PEN.w, PEN.l, rails(true, wood)],
    ],
    props: [...props, near],
  })
}

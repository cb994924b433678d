/** The yard around the room: out of focus, so that it never competes with the furniture, and baked with very few pixels. */
import type { Picture } from '../baking/Picture.ts'
import { centred } from '../baking/Picture.ts'
import { at, blur, circle, dim, ellipse, fade, g, lit, path, radial, rect, repeat, rng } from '../kit/index.ts'
import { C } from '../palette.ts'

/** Wide screens see so much. */
export const YARD = { width: 2400, height: 1700 }
/** What lies beyond. */
export const FAR = '#55876f'

const tree = (x: number, y: number, size: number, colour: string) =>
  at(
    x,
    y,
    g([
      ellipse(8, 36, 84, 28, '#3c7a58', { opacity: 0.45 }) + rect(-9, -20, 18, 54, '#8a6a4c'),
      circle(-36, -40, 43, dim(colour, 0.14)) + circle(36, -36, 41, dim(colour, 0.2)),
      circle(0, -74, 52, colour) + circle(-15, -86, 29, lit(colour, 0.3)),
    ]),
    size,
  )

/** Behind the house they stand close, before it the view is open. Each is x, y, size. */
const TREES = [
  [-1090, -120, 1.4],
  [-930, -250, 1.4],
  [-690, -470, 1.25],
  [-640, -350, 1.2],
  [-470, -480, 1.1],
  [-300, -600, 1],
  [150, -640, 1],
  [370, -560, 1],
  [520, -480, 1.15],
  [690, -330, 1.3],
  [940, -410, 1.35],
  [1100, -130, 1.4],
  [-1060, 210, 1.5],
  [1080, 220, 1.5],
  [690, 560, 1.5],
  [1000, 640, 1.7],
  [-860, 660, 1.6],
  [240, 780, 1.5],
]
const LEAVES = ['#6fae62', '#7cb96a', '#6ba774', '#e8a9b0', '#83bd67']

export function yard(): Picture {
  const { width, height } = YARD
  const random = rng('yard')
  const spots = repeat(70, () => {
    const colour = random.pick(['#a5cf78', '#74aa66'])
    return ellipse(
      random.range(-width / 2, width / 2),
      random.range(-height / 2, height / 2),
      random.range(70, 170),
      random.range(24, 54),
      colour,
      { opacity: 0.45 },
    )
  })
  const flowers = repeat(70, () =>
    circle(random.range(60, 1200), random.range(420, 860), random.range(4, 8), random.pick([C.paper, C.pink, C.gold])),
  )
  const road = (edge: number) =>
    `M-1200 ${330 + edge}Q-900 ${380 + edge} -640 ${430 + edge}T${-120 - edge} 960H${-620 + edge}Q-700 ${640 - edge} -1000 ${590 - edge}T-1200 ${520 - edge}Z`
  const drawing = [
    spots,
    path(road(0), '#dcc592') + path(road(16), '#f0dba8'),
    flowers,
    ...TREES.map(([x, y, size], i) => tree(x, y, size, LEAVES[i % LEAVES.length])),
  ]
  const light = radial([
    [0.3, FAR, 0.06],
    [0.7, FAR, 0.4],
    [1, FAR, 1],
  ])
  const ground = rect(-width / 2, -height / 2, width, height, fade('#8dbf86', '#8cba69'))
  const svg = ground + g(drawing, { filter: blur(7) }) + rect(-width / 2, -height / 2, width, height, light)
  return { svg, field: centred(width, height), scale: 0.3, stretched: true }
}

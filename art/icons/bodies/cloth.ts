/** Woven and sewn things: cloth with peonies, jackets, tassels. */
import { circle, dim, g, line, lit, path, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { leaf, peony } from './plants.ts'
import { crease, flat } from './shade.ts'

type Bloom = [x: number, y: number, radius: number, colour: string]

/** A shape cut from cotton printed with big peonies. */
export function printed(shape: string, ground: string, blooms: Bloom[]) {
  const print = blooms.map(([x, y, radius, colour]) =>
    [leaf(x, y, radius * 1.7, 35, C.pine), leaf(x, y, radius * 1.6, 160, C.leafDim), peony(x, y, radius, colour)].join(
      '',
    ),
  )
  return path(shape, flat(ground)) + within(shape, print)
}

/** A jacket or jumper: two sleeves, body, neck. `dress` draws its cloth, `details` what lies on top. */
export function garment(colour: string, dress: (shape: string) => string, details = '') {
  const left = 'M-26 -42Q-40 -38 -46 -24L-62 26Q-58 36 -44 36L-30 0Z'
  const right = 'M26 -42Q40 -38 46 -24L62 26Q58 36 44 36L30 0Z'
  const body = 'M-28 -44Q0 -30 28 -44L34 -36Q32 10 36 48Q0 56 -36 48Q-32 10 -34 -36Z'
  return g([
    dress(left) + dress(right),
    line('M-32 -8Q-34 10 -38 22M32 -8Q34 10 38 22', dim(colour, 0.5), 3, { opacity: 0.45 }),
    dress(body),
    crease('M-28 34Q-26 20 -28 8M28 34Q26 20 28 8', colour),
    details,
  ])
}

/** Hanging threads under a knot. */
export const tassel = (x: number, y: number, colour: string = C.red) =>
  g([
    line(`M${x} ${y - 12}V${y}`, colour, 3),
    circle(x, y + 2, 6, C.gold),
    path(`M${x - 5} ${y + 6}H${x + 5}L${x + 9} ${y + 30}H${x - 9}Z`, flat(colour)),
    line(`M${x - 3} ${y + 12}v14M${x + 3} ${y + 12}v14`, lit(colour, 0.4), 1.8),
  ])

/** What lies over all windows: the answer to a touch, and gains on their way to a counter. */
import { circle, lit, radial } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Family } from '../Family.ts'
import { bright } from '../letters.ts'
import { holder, label, node } from '../nodes.ts'
import { drawn, outlined } from '../pictures.ts'
import { star } from '../signs.ts'
import { touch } from './touch.ts'

const glow = () =>
  radial([
    [0, lit(C.gold, 0.6), 0.8],
    [1, C.gold, 0],
  ])

/** The golden seam shows on paper, the white on the map. */
const ring = () =>
  circle(0, 0, 40, 'none', { stroke: C.goldDim, strokeWidth: 8, opacity: 0.6 }) +
  circle(0, 0, 40, 'none', { stroke: C.white, strokeWidth: 4.5 })

export const SPARKS: Family = {
  atlas: 'atlas/sparks',
  pictures: () => ({
    ring: drawn(ring(), 50),
    spark: drawn(circle(0, 0, 24, glow()) + outlined(star(15), 1.4), 30),
  }),
  prefabs: {
    'prefab/toucheffect/touchEffect': touch,
    'prefab/mainvieweffect/particleEffect': () =>
      node('ui', { particles: { picture: 'spark', spacing: 20, seconds: 0.4, drift: 34 } }),
    'prefab/mainvieweffect/itemEffect': () => node('ui', {}, holder('icon', 68), label('num', bright(30), { y: -48 })),
  },
}

/** What floats on ponds and rivers. */
import { ellipse, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'

export const lily = (scale = 1, bloom = true) => {
  const petal = (x: number, i: number) =>
    ellipse(x - 3, -5, 3, 6, i === 2 ? '#ffe1e0' : C.pink, { transform: `rotate(${x * 7} ${x - 3} -2)` })
  return sized(
    scale,
    ellipse(1, 2, 14, 6, C.waterDim, { opacity: 0.6 }) +
      path('M0 0L13 -2A13 6 0 1 1 9 -5Z', C.leaf) +
      path('M0 0L-9 -3M0 0L-6 3.6M0 0L4 4.4', 'none', { stroke: C.leafDim, strokeWidth: 1.2 }) +
      (bloom ? [-5, 5, 0].map(petal).join('') : ''),
  )
}

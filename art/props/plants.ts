/** Small greenery for yards and ponds: flowers, pots, tufts, weeds, water lilies. */
import { at, circle, ellipse, foot, line, path, repeat, rng, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { round } from './shade.ts'

export function flowers(scale = 1, colour: string = C.pink, seed = 1) {
  const random = rng(seed)
  const flower = () => {
    const [x, y] = [random.range(-8, 8), -random.range(4, 11)]
    return (
      line(`M${x * 0.6} 0L${x} ${y}`, C.leafDim, 1.5) + circle(x, y, 2.7, colour) + circle(x - 0.4, y - 0.6, 1, C.gold)
    )
  }
  return sized(scale, ellipse(0, 0, 9, 3.4, C.leafDim, { opacity: 0.6 }) + repeat(7, flower))
}

export const pot = (scale = 1, colour: string = C.pink, seed = 3) =>
  sized(
    scale,
    foot(8) +
      path('M-7 -11H7L5 0C2 1.6 -2 1.6 -5 0Z', round('#cf7a52')) +
      ellipse(0, -11, 7.6, 2.6, '#e79a70') +
      at(0, -10, flowers(0.95, colour, seed)),
  )

const TUFT = [
  'M-7 0C-6 -4 -8 -7 -9 -9C-5 -8 -4 -5 -3 -3C-3 -7 -2 -10 0 -13',
  'C2 -10 2 -6 2 -3C4 -6 6 -8 9 -9C7 -6 7 -3 6 0C2 1.4 -3 1.4 -7 0Z',
].join('')
export const tuft = (scale = 1, colour: string = C.tuft) => sized(scale, path(TUFT, colour))

export function weeds(scale = 1, seed = 1) {
  const random = rng(seed)
  const blade = (i: number) => {
    const x = -12 + i * 3
    const [height, bend] = [random.range(9, 24), random.range(-6, 6)]
    const d = `M${x - 1.8} 1Q${x} ${-height / 2} ${x + bend} ${-height}Q${x + 2} ${-height / 2} ${x + 2} 1Z`
    return path(d, i % 3 ? C.tuft : C.leaf)
  }
  return sized(scale, repeat(9, blade))
}

/** Floats on ponds and rivers. */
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

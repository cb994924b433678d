/** Plants of the kitchen fields: one plant at a time, standing on (0, 0). */
import { bumpy, circle, dim, ellipse, g, line, lit, n, path, points, type Random, sized } from '../kit/index.ts'
import { C } from '../palette.ts'

/** "lean" bends every plant a little differently, in pixels. */
export type PlantDrawing = (ripe: boolean, random: Random, lean: number) => string

const RICE_BLADES = [-9, 9, -4.6, 4.6, 0]
const EAR_LIGHT = ['#f8c650', '#eeb03c', '#f8c650', '#eeb03c', '#ffdc70']

function ear(tip: number, height: number, lean: number, colour: string) {
  const grains = 'M-2.4 -5.4L0 -3.4L2.4 -5.4M-2.4 -1.6L0 .4L2.4 -1.6'
  return g(ellipse(0, -5, 3, 7.4, colour) + line(grains, '#c98a2c', 1, { opacity: 0.7 }), {
    transform: `translate(${n(tip)} ${-height}) rotate(${lean * 4.4})`,
  })
}
export const rice: PlantDrawing = (ripe, _, sway) => {
  const colour = ripe ? '#d9b64a' : '#93cc52'
  const blade = (x: number, i: number) => {
    const middle = i === 4
    const height = ripe ? 19 + (middle ? 4 : i * 0.7) : 19 + i
    const tip = x * (ripe ? 1.05 : 1) + sway
    const up = `M${x * 0.3 - 1.6} 1Q${n(x * 0.5 - 1)} ${-height * 0.6} ${n(tip)} ${-height}`
    const down = `Q${n(x * 0.6 + 2)} ${-height * 0.5} ${x * 0.3 + 1.8} 1Z`
    const tone = i % 2 ? dim(colour, 0.16) : lit(colour, middle ? 0.3 : 0.05)
    return path(up + down, tone) + (ripe ? ear(tip, height, x, EAR_LIGHT[i]) : '')
  }
  return RICE_BLADES.map(blade).join('')
}

export const cabbage: PlantDrawing = ripe => {
  const colour = ripe ? '#a9d86c' : '#8cc25a'
  return sized(
    ripe ? 1 : 0.66,
    ellipse(0, -3, 14, 7, dim(colour, 0.28)) +
      path('M-14 -5C-16 -14 -6 -17 0 -12C6 -17 16 -14 14 -5C9 1 -9 1 -14 -5Z', colour) +
      circle(0, -9, 8, lit(colour, 0.4)) +
      line('M0 -3V-14M-5 -5L-3 -12M5 -5L3 -12', lit(colour, 0.8), 1.4),
  )
}

export const carrot: PlantDrawing = ripe => {
  const leaf = (x: number, i: number) =>
    path(`M0 -2Q${x} -8 ${x * 1.4} -17Q${x * 0.4 - 2} -12 0 -2Z`, i % 2 ? C.leaf : C.leafDim)
  return (ripe ? ellipse(0, -1, 5, 4, '#f58a3c') : '') + [-8, -4, 0, 4, 8].map(leaf).join('')
}

const CORN_LEAVES = points('-13 -22, 13 -26, -12 -32, 10 -14')
export const corn: PlantDrawing = ripe => {
  const leaf = ([x, y]: number[], i: number) => {
    const d = `M0 ${y + 10}Q${x * 0.5} ${y - 6} ${x} ${y + 2}Q${x * 0.5} ${y + 2} 0 ${y + 13}Z`
    return path(d, i % 2 ? C.leaf : C.leafLit)
  }
  const cob =
    ellipse(4.4, -20, 4, 7.6, C.gold, { transform: 'rotate(14 4 -20)' }) +
    path('M1 -14Q4 -8 9 -14L8 -18Q4 -13 1 -17Z', C.leaf)
  const tassel = line('M0 -34L-4 -41M0 -34V-43M0 -34L4 -41', C.straw, 1.8)
  return line('M0 1V-34', C.leafDim, 3.2) + CORN_LEAVES.map(leaf).join('') + (ripe ? cob : '') + tassel
}

export const tomato: PlantDrawing = (ripe, random) => {
  const bush = path(bumpy(0, -15, 10, 12, 8, random), C.leaf) + path(bumpy(-2, -18, 6, 7, 6, random), C.leafLit)
  const fruit = (x: number, y: number) => circle(x, y, 4, C.red) + circle(x - 1.2, y - 1.3, 1.1, '#ffd1b8')
  const fruits = fruit(-5, -9) + fruit(5, -13) + fruit(-1, -21)
  return line('M0 1V-30', C.woodLit, 2) + bush + (ripe ? fruits : '')
}

export const pumpkin: PlantDrawing = ripe => {
  const fruit =
    ellipse(0, -7, 11, 8, C.goldDim) +
    ellipse(0, -7.6, 6.4, 8, '#f7a63d') +
    ellipse(-1, -9, 3, 5.6, '#ffc25e') +
    line('M0 -15L2 -19', C.leafDim, 3)
  return path('M-16 -3C-14 -13 -4 -13 0 -7C4 -13 14 -13 16 -3C9 1 -9 1 -16 -3Z', C.leaf) + (ripe ? fruit : '')
}

export const sprout =
  path('M0 0C-1 -4 -2 -7 -8 -9C-8 -5 -4 -2 0 0C1 -5 3 -8 9 -10C9 -5 4 -2 0 0Z', C.leafLit) +
  line('M0 0V-6', C.leafDim, 1.8)

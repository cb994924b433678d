/** What the village lives on: wheat, beans, peanuts, cotton. One plant at a time, standing on (0, 0). */
import { at, bumpy, circle, dim, ellipse, line, lit, path, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { PlantDrawing } from './vegetables.ts'

const WHEAT = '#f7b236'

/** Straight ears with long awns. */
export const wheat: PlantDrawing = (ripe, _, lean) => {
  const green = '#7fc45a'
  const stalk = (x: number, i: number) => {
    const height = 17 + (i % 3) * 3.4
    const tip = x * 1.2 + lean
    const colour = ripe ? WHEAT : lit(green, 0.25)
    const awns = `M-2.4 -8L-5 -15M0 -10V-18M2.4 -8L5 -15`
    const grains = 'M-2.6 -8L0 -5.6L2.6 -8M-2.8 -3.8L0 -1.4L2.8 -3.8'
    const ear =
      line(awns, ripe ? '#fbdc84' : green, 1.5) +
      ellipse(0, -5, 3.7, 8, i % 2 ? colour : lit(colour, 0.3)) +
      line(grains, ripe ? '#d8862a' : C.leafDim, 1.2, { opacity: 0.65 })
    return line(`M${x * 0.4} 0L${tip} ${-height}`, ripe ? '#d9a04a' : green, 2.2) + at(tip, -height, ear, 1, x * 1.6)
  }
  const between = ellipse(0, -13, 15, 9, ripe ? '#a8641f' : C.leafDim, { opacity: 0.34 })
  return between + [-9, 9, -4.6, 4.6, 0].map(stalk).join('')
}

/** A low bush of three-part leaves. */
const bush = (colour: string, width = 13, height = 11) =>
  path(bumpy(0, -height, width, height, 8), dim(colour, 0.14)) +
  path(bumpy(-2, -height - 3, width * 0.66, height * 0.6, 6), lit(colour, 0.14))

const pod = (x: number, y: number, angle: number, colour: string) =>
  at(x, y, ellipse(0, 0, 7, 3, colour) + line('M-3 -2V2M1 -2V2', dim(colour, 0.35), 1.3), 1, angle)

export const soybean: PlantDrawing = ripe => {
  if (!ripe) return bush(C.leaf) + [-6, 3, 8].map(x => circle(x, -14 - (x % 3), 2, '#c79be0')).join('')
  const pods =
    pod(-8, -8, 60, '#e8cf7a') + pod(7, -9, -58, '#dcbf62') + pod(0, -17, 80, '#f0da8c') + pod(3, -5, 70, '#e8cf7a')
  return bush('#b9b64a') + pods
}

const nut = (x: number, y: number, angle: number) =>
  at(
    x,
    y,
    circle(-2.8, 0, 3.8, '#e9bd7c') + circle(2.8, 0, 3.8, '#dca863') + line('M-3 -2V2M2 -2V2', '#b98450', 1.1),
    1,
    angle,
  )

export const peanuts: PlantDrawing = ripe => {
  const leaves = bush('#6fb860', 14, ripe ? 10 : 9)
  if (!ripe) return leaves + [-6, 2, 8].map(x => circle(x, -9 - Math.abs(x) * 0.4, 2.4, C.gold)).join('')
  return leaves + nut(-9, -11, 30) + nut(7, -14, -30) + nut(-2, -4, -10) + nut(11, -5, 40)
}

const boll = (x: number, y: number) =>
  circle(x - 2.6, y, 4, '#f3ecf2') +
  circle(x + 2.6, y + 0.4, 4, '#e6dfec') +
  circle(x, y - 2.6, 4.2, '#fffdf8') +
  path(`M${x - 4} ${y + 4}L${x} ${y + 2}L${x + 4} ${y + 4}L${x} ${y + 6}Z`, C.woodDim)

export const cotton: PlantDrawing = ripe => {
  const stem = line('M0 1V-24M0 -10L-8 -18M0 -8L8 -16', '#8f6a4c', 2.2)
  const leaves = at(0, -4, bush('#6aa85a', 12, 10))
  if (!ripe) return stem + leaves + repeat(3, i => circle(-7 + i * 7, -18 - (i % 2) * 5, 3, C.pink))
  return stem + at(0, 2, bush('#8aa85a', 11, 8)) + boll(-8, -16) + boll(8, -14) + boll(0, -25) + boll(1, -10)
}

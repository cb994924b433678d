/** Landmarks: one big thing per workshop, so that it is known by its silhouette. */
import { at, dim, down, fade, grad, line, lit, type Pt, path, points, rect, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { foot } from './shade.ts'

const KILN_BRICKS: Pt[] = points('-24 -40, -12 -54, 10 -50, 22 -34, 26 -14, -30 -20, 4 -62, -2 -44')

/** Bee-hive kiln with a fire in its mouth. */
export function kiln(scale = 1) {
  const dome = grad(
    [
      [0, '#f3b48a'],
      [0.45, '#d98560'],
      [1, '#9a4f55'],
    ],
    0.1,
    0,
    1,
    0.6,
  )
  const bricks = KILN_BRICKS.map(([x, y], i) =>
    rect(x - 6, y - 3, 12, 6, i % 2 ? '#f4bd96' : '#b8645a', 2, { opacity: 0.7 }),
  )
  const chimney = path('M-9 -66H9V-88H-9Z', fade('#dd9474', '#a65a55', 0, 0, 1, 0))
  const mouth =
    path('M-22 7V-16C-22 -34 6 -32 6 -13V9C-4 11 -14 10 -22 7Z', '#8a4a50') +
    path('M-18 7V-15C-18 -28 2 -27 2 -12V8.6C-6 10 -12 9 -18 7Z', '#4b2f38')
  const fire =
    path('M-15 8C-18 -4 -10 -6 -9 -16C-3 -10 1 -2 -1 8.6C-6 10 -10 9 -15 8Z', '#ff9a3c') +
    path('M-11 8.4C-12 2 -8 0 -7 -6C-3 -1 -2 4 -4 9Z', '#ffe27a')
  return sized(
    scale,
    foot(38, 16) +
      path('M-38 -4C-42 -40 -24 -68 0 -70C24 -68 42 -40 38 -4C26 12 -26 12 -38 -4Z', dome) +
      bricks.join('') +
      chimney +
      rect(-12, -93, 24, 7, '#c4b6ad', 2) +
      mouth +
      fire,
  )
}

/** Drying frame with long cloths, along +x. */
export function dyeRack(colours: string[] = ['#4f7fc4', C.red, C.gold], scale = 1) {
  const length = colours.length * 27 + 8
  const fall = (x: number) => x / 2
  const cloth = (colour: string, i: number) => {
    const [left, right, height] = [7 + i * 27, 29 + i * 27, 66 - (i % 2) * 9]
    const [top, bottom] = [fall(left) - 79, fall(left) - 79 + height]
    const hem = `Q${left + 14} ${bottom + 1} ${left + 10} ${bottom + 7}T${left} ${bottom - 2}Z`
    const light = down(lit(colour, 0.3), colour, dim(colour, 0.22))
    return (
      path(`M${left} ${top}L${right} ${fall(right) - 79}V${fall(right) - 79 + height}${hem}`, light) +
      line(`M${left + 7} ${top + 9}V${bottom - 11}`, lit(colour, 0.55), 2.4, { opacity: 0.6 })
    )
  }
  return at(
    -length / 2,
    -length / 4,
    line(`M0 0V-82M${length} ${length / 2}V${length / 2 - 82}`, C.woodDim, 5) +
      line(`M-1 0V-82M${length - 1} ${length / 2}V${length / 2 - 82}`, C.woodLit, 2) +
      colours.map(cloth).join('') +
      line(`M-5 -82.5L${length + 5} ${length / 2 - 77.5}`, C.wood, 4.4),
    scale,
  )
}

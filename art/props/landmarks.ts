/** Landmarks: one big thing per workshop, so that it is known by its silhouette. */
import { fade, foot, grad, type Pt, path, points, rect, sized } from '../kit/index.ts'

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

/** Clouds that drift over the village: a few heaps that swell against each other. They head to the left. */
import type { PlacedPart } from '../house/motion.ts'
import { blur, circle, dim, g, gradAt, lit, rect } from '../kit/index.ts'
import { C } from '../palette.ts'

type Ball = [x: number, radius: number]

/** Balls on a flat underside, sunlit above and lilac below. The village shines through a little. */
function heap(balls: Ball[]) {
  const top = -1.7 * Math.max(...balls.map(([, radius]) => radius))
  const tones = gradAt(
    [
      [0.3, C.white],
      [0.7, lit(C.paper, 0.6)],
      [1, dim(C.white, 0.16)],
    ],
    [0, top],
    [0, 16],
  )
  const [[left, first], [right]] = [balls[0], balls.at(-1)!]
  const underside = rect(left - first, -first, right - left + 2 * first, first + 14, tones, first * 0.7)
  const body = balls.map(([x, radius]) => circle(x, Math.min(-radius * 0.7, 14 - radius), radius, tones)).join('')
  return g(underside + body, { filter: blur(1.6), opacity: 0.95 })
}

const floating = (x: number, y: number, balls: Ball[]): PlacedPart => ({
  name: 'cloud',
  svg: heap(balls),
  x,
  y,
  contour: false,
  motion: { kind: 'bob', seconds: 3 + balls.length, pixels: 4 },
})

// biome-ignore format: one heap a line
export const CLOUDS: Record<string, () => PlacedPart[]> = {
  yun1: () => [
    floating(0, 0, [[-120, 34], [-64, 54], [12, 68], [84, 46], [132, 30]]),
    floating(226, 34, [[-26, 18], [2, 27], [32, 17]]),
  ],
  yun2: () => [
    floating(0, 0, [[-150, 24], [-108, 38], [-48, 48], [14, 36], [68, 42], [118, 26]]),
    floating(-150, 66, [[-34, 18], [-2, 28], [34, 20]]),
  ],
}

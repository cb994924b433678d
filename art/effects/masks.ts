/** Pictures that are stretched over the whole view. */
import type { Picture } from '../baking/Picture.ts'
import { grad, mix, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { TINTABLE } from './parts/lights.ts'

type Sheet = Pick<Picture, 'svg' | 'field'>

/** Lies over the whole scenery, at a tenth of its size: the land ends in afternoon haze, not at an edge. */
export function mapMask(): Sheet {
  const [width, height, rim] = [785, 640, 56]
  const haze = (length: number, ...direction: number[]) => {
    const steps = [0.5, 0.26, 0.1, 0.025, 0].map((opacity, i) => [((i / 4) * rim) / length, opacity])
    const mirrored = steps.toReversed().map(([offset, opacity]) => [1 - offset, opacity])
    const stops = [...steps, ...mirrored]
    return rect(
      0,
      0,
      width,
      height,
      grad(
        stops.map(([offset, opacity]) => [offset, mix(C.paper, C.gold, 0.12), opacity]),
        ...direction,
      ),
    )
  }
  return { svg: haze(height) + haze(width, 0, 0, 1, 0), field: [0, 0, width, height] }
}

/** The guide tints it and cuts its hole; it is as thick as the shade behind windows. */
export const guideMask = (): Sheet => ({
  svg: rect(-8, -8, 32, 32, TINTABLE, 0, { opacity: 0.58 }),
  field: [0, 0, 16, 16],
})

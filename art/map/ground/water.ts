/** Water: shallow along the shores, deep in the middle, with a few ripples. */

import { lily } from '../../ground/index.ts'
import { line, lit, mix, n, path, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { flags, many, put, type Random, whole } from './brush.ts'
import { at, reach, region } from './shape.ts'

const SHALLOW = lit(C.water, 0.16)
const DEEP = mix(C.water, C.waterDim, 0.3)
/** Ripples of each variant. */
const RIPPLES = [1, 0, 2, 1, 0, 1]

function ripple(R: Random) {
  const [x, y] = at(R.range(0.25, 0.75), R.range(0.25, 0.75))
  const w = R.range(8, 17)
  return line(`M${n(x - w)} ${n(y)}q${n(w / 2)} -4 ${n(w)} 0t${n(w)} 0`, C.waterLit, 2.4, { opacity: 0.75 })
}

export function water(deep: string, variant: number) {
  const R = rng(variant * 31 + 5)
  const isShallow = deep === '0000'
  const on = flags(deep, '1')
  const bed = isShallow
    ? ''
    : path(region(on, reach(0.62), variant), C.water) + path(region(on, reach(0.38), variant), DEEP)
  const leaves = variant === 4 && isShallow ? put(0.5, 0.5, lily(0.9)) + put(0.72, 0.42, lily(0.6, false)) : ''
  return path(whole, SHALLOW) + bed + many(RIPPLES[variant], () => ripple(R)) + leaves
}

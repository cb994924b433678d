/** Grass in three tones, and grass that ends at the water. */
import { clip, curve, g, line, mix, type Pt, path, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { blades, flags, many, type Random, whole } from './brush.ts'
import { at, level, reach, region } from './shape.ts'

const TONES = { m: C.grass, l: mix(C.grass, C.grassLit, 0.85), d: mix(C.grass, C.grassDim, 0.85) }
/** Marks in each variant: many tiles stay plain, so that no grid shows. */
const MARKS = [0, 2, 1, 0, 3]

function patch(R: Random) {
  const [x, y] = at(R.range(0.42, 0.58), R.range(0.42, 0.58))
  const size = R.range(0.55, 0.95)
  const rim = Array.from({ length: 8 }, (_, i): Pt => {
    const angle = (i / 8) * 2 * Math.PI
    const far = size * R.range(0.72, 1.1)
    return [x + Math.cos(angle) * 38 * far, y + Math.sin(angle) * 16 * far]
  })
  return path(curve(rim), R.f() > 0.5 ? C.grassLit : C.grassDim, { opacity: 0.45 })
}
const marks = (R: Random, count: number) =>
  (count === 1 ? patch(R) : '') + many(count, () => blades(R, R.f() > 0.4 ? C.tuft : C.grassLit))

export function grass(tones: string, variant: number) {
  const R = rng(variant * 17 + 3)
  const other = (['l', 'd'] as const).filter(tone => tones.includes(tone))
  return (
    path(whole, TONES.m) +
    other.map(tone => path(region(flags(tones, tone), reach(0.5), variant, 0.1), TONES[tone])).join('') +
    marks(R, MARKS[variant % 5])
  )
}

/** The bank is 9 pixels high: as far as .12 tile along both axes. */
const BANK = 0.12
/**
 * The same shape, moved down the screen by different lengths. Where the land lies behind the water, the lower copies
 * show below its edge as bank and shadow; where it lies in front, the upper ones show as sand and foam.
 */
export function shore(land: string, variant: number) {
  const on = flags(land, '1')
  const seed = variant * 7 + parseInt(land, 2)
  const shape = (down: number) => region(on, level(0.5 + down), seed, 0.07)
  const top = shape(0)
  const layers: [down: number, colour: string, opacity?: number][] = [
    [-0.1, C.waterLit, 0.55],
    [-0.05, C.earthLit],
    [BANK + 0.07, C.waterDim, 0.75],
    [BANK, C.earthDim],
    [BANK * 0.6, C.earth],
    [0, C.grass],
  ]
  return (
    layers.map(([down, colour, opacity]) => path(shape(down), colour, { opacity })).join('') +
    line(top, mix(C.grassLit, C.earthLit, 0.35), 3.2, { opacity: 0.9 }) +
    g(marks(rng(variant * 13 + 1), 2), { clipPath: clip(top) })
  )
}

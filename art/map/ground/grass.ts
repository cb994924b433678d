/** Grass in three tones with broad stripes of light, and grass that ends at the water. */
import { circle, gradAt, line, mix, type Pt, path, type Random, repeat, rng, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { blades, flags, whole } from './brush.ts'
import { level, onTile, reach, region } from './shape.ts'

const TONES = { m: C.grass, l: mix(C.grass, C.grassLit, 0.85), d: mix(C.grass, C.grassDim, 0.85) }

/** Where a gradient ends that begins at the tile's back side and runs at right angles to x on the screen. */
function acrossTheTile(): [Pt, Pt] {
  const [start, [frontX, frontY]] = [onTile(0.5, 0), onTile(0.5, 1)]
  const [alongX, alongY] = [75, 37.5]
  const past = ((frontX - start[0]) * alongX + (frontY - start[1]) * alongY) / (alongX ** 2 + alongY ** 2)
  return [start, [frontX - alongX * past, frontY - alongY * past]]
}
const WAVE = [0, 0.38, 0.71, 0.92, 1, 0.92, 0.71, 0.38, 0]
/**
 * Half a wave of light or shade. Even variants lie in even rows of the map and odd ones in odd rows (see `map/ground.ts`):
 * so a stripe is as wide as a tile, and fades into the next one.
 */
function stripe(variant: number) {
  const [colour, strength] = variant % 2 ? ['#8fbd4f', 0.3] : ['#c6e67e', 0.42]
  const stops = WAVE.map((height, i): [number, string, number] => [i / (WAVE.length - 1), colour, height * strength])
  return path(whole, gradAt(stops, ...acrossTheTile()))
}

/** Three round leaves, and now and then a white head. */
function clover(random: Random) {
  const [x, y] = onTile(random.range(0.3, 0.7), random.range(0.3, 0.7))
  const round = (right: number, down: number) => circle(x + right, y + down, 2.5, C.tuft, { opacity: 0.42 })
  const head = random.f() > 0.6 ? circle(x + 6, y - 3, 2.4, C.white, { opacity: 0.9 }) : ''
  return round(-2.6, 0) + round(2.6, 0) + round(0, -2.8) + head
}
const someBlades = (random: Random) => repeat(2, () => blades(random, C.tuft))
const nothing = () => ''
/** For each pair of variants. Many tiles stay plain, so that no grid shows. */
const MARKS = [nothing, someBlades, nothing, (random: Random) => repeat(6, () => clover(random)), nothing]

/** A tone's part of the tile, in three steps that run into their surroundings. */
const patch = (tones: string, tone: 'l' | 'd', variant: number) =>
  [0.68, 0.5, 0.32]
    .map((far, i) =>
      path(region(flags(tones, tone), reach(far), variant, 0.08), TONES[tone], { opacity: 0.38 + i * 0.14 }),
    )
    .join('')

export function grass(tones: string, variant: number) {
  const marks = MARKS[Math.floor(variant / 2) % MARKS.length]
  return [
    path(whole, TONES.m),
    tones.includes('l') ? patch(tones, 'l', variant) : '',
    stripe(variant),
    // Dark grass grows under trees, where no light falls.
    tones.includes('d') ? patch(tones, 'd', variant) : '',
    marks(rng(variant * 17 + 3)),
  ].join('')
}

/** The bank is 9 pixels high: as far as .12 tile along both axes. */
const BANK = 0.12
/** What the far bank's grass and trees lend to the water below them. */
const REFLECTION = mix(C.waterDim, C.leafDim, 0.5)
/**
 * The same shape, moved down the screen by different lengths. Where the land lies behind the water, the lower copies
 * show below its edge as bank and reflection; where it lies in front, the upper ones show as sand and shallows.
 */
const LAYERS: [down: number, colour: string, opacity?: number][] = [
  [-0.3, C.waterLit, 0.16],
  [-0.24, C.waterLit, 0.2],
  [-0.17, C.waterLit, 0.26],
  [-0.1, C.waterLit, 0.5],
  [-0.05, C.earthLit],
  [BANK + 0.33, REFLECTION, 0.12],
  [BANK + 0.28, REFLECTION, 0.14],
  [BANK + 0.22, REFLECTION, 0.17],
  [BANK + 0.15, REFLECTION, 0.22],
  [BANK + 0.06, C.waterDim, 0.65],
  [BANK, C.earthDim],
  [BANK * 0.6, C.earth],
  [0, C.grass],
]
export function shore(land: string, variant: number) {
  const on = flags(land, '1')
  const seed = variant * 7 + parseInt(land, 2)
  const shape = (down: number) => region(on, level(0.5 + down), seed, 0.07)
  const top = shape(0)
  return (
    LAYERS.map(([down, colour, opacity]) => path(shape(down), colour, { opacity })).join('') +
    within(top, stripe(variant) + someBlades(rng(variant * 13 + 1))) +
    line(top, mix(C.grassLit, C.earthLit, 0.35), 3.2, { opacity: 0.9 })
  )
}

/** Fields as one picture: soil in rows with one crop, in a low wooden frame. */

import { sprite } from '../house/sprite.ts'
import { at, circle, type Random, repeat, rng } from '../kit/index.ts'
import { type Frame, frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { border, groundShade, placesOf, ridge, rowsOf, soil } from './soil.ts'
import { cabbage, carrot, corn, type PlantDrawing, pumpkin, rice, sprout, tomato } from './vegetables.ts'

const PLANTS = { rice, cabbage, carrot, corn, tomato, pumpkin }
export type Crop = keyof typeof PLANTS
/** 0 empty, 1 sprouts, 2 growing, 3 ripe. */
export type Stage = 0 | 1 | 2 | 3

const clods = (f: Frame, y: number, random: Random) =>
  repeat(4, () => circle(...f(random.range(0.15, f.w - 0.15), y, 6), 2, C.soilDim, { opacity: 0.6 }))

/** One row of plants that stand at height 7 on their ridge. */
export function plantRow(f: Frame, y: number, stage: Stage, plant: PlantDrawing, random: Random) {
  const scale = stage === 2 ? 1.05 : 1.25
  const draw = () => (stage === 1 ? sprout : plant(stage === 3, random, random.range(-1.5, 1.5)))
  return placesOf(f)
    .map(x => at(...f(x, y, 7), draw(), scale))
    .join('')
}

export function field(w: number, l: number, crop: Crop, stage: Stage, seed = 1) {
  const f = frame(w, l)
  const random = rng(seed)
  const content = (y: number) => (stage ? plantRow(f, y, stage, PLANTS[crop], random) : clods(f, y, random))
  const rows = rowsOf(f).map(y => ridge(f, y) + content(y))
  const { far, near } = border(f)
  return sprite(far + soil(f, stage > 0) + rows.join('') + near, groundShade(f))
}

/** Small vegetable bed for yards: part of a larger picture. */
import { at, repeat, rng } from '../kit/index.ts'
import { box, frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { cabbage, carrot, corn, type PlantDrawing, pumpkin, tomato } from './vegetables.ts'

const PLANTS = { cabbage, carrot, corn, pumpkin, tomato }

/** w x l tiles; the front corner is (0, 0). */
export function vegetableBed(w: number, l: number, crop: keyof typeof PLANTS, seed = 1) {
  const random = rng(seed)
  const f = frame(w, l)
  const [columns, rows] = [Math.round(w * 3), Math.round(l * 3)]
  const plant: PlantDrawing = PLANTS[crop]
  const row = (j: number) =>
    repeat(columns, i => at(...f(((i + 0.5) * w) / columns, ((j + 0.5) * l) / rows, 6), plant(true, random, 0)))
  return box(f, 0, 0, w, l, 0, 6, C.wood, { top: C.soil }) + repeat(rows, row)
}

/** The looks of buildings that the tables name, each also turned where players may turn it. */
import { tables } from '../../tables/tables.ts'
import type { Art } from '../buildings/art.ts'
import { FILES } from '../buildings/files.ts'
import { drawBuilding } from '../buildings/index.ts'
import { once } from '../sprites/once.ts'

export interface Model {
  /** As the tables call it, such as "hut_3". */
  file: string
  /** Ends the names of its assets: "_turned" or nothing. */
  suffix: string
  /** Of its kind in `BUILDINGS`. */
  slug: string
  /** Footprint in tiles, as it stands. */
  w: number
  l: number
  draw: () => Art
}

const TURNED = '_turned'

export function listModels(): Model[] {
  const models = new Map<string, Model>()
  for (const row of Object.values(tables.Building)) {
    const { width, length, is_spin, model, icon } = tables.BuildingDesc[row.building]
    for (const file of [row.model, row.icon, row.spine_model, model, icon].filter(Boolean)) {
      models.set(file, modelOf(file, [width, length], false))
      if (is_spin) models.set(file + TURNED, modelOf(file, [length, width], true))
    }
  }
  return [...models.values()]
}

function modelOf(file: string, [w, l]: [number, number], turned: boolean): Model {
  if (!(file in FILES)) throw new Error(`the tables name the building "${file}", which nobody draws`)
  const { slug, level } = FILES[file]
  return { file, suffix: turned ? TURNED : '', slug, w, l, draw: once(() => drawBuilding(slug, level, turned)) }
}

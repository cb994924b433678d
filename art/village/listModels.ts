/** The looks of buildings that the tables name, each also turned where players may turn it. */
import { tables } from '../../tables/tables.ts'
import type { Art } from '../buildings/art.ts'
import { BUILDINGS, drawBuilding } from '../buildings/index.ts'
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
    const { name, width, length, is_spin, model, icon } = tables.BuildingDesc[row.building]
    for (const file of [row.model, row.icon, row.spine_model, model, icon].filter(Boolean)) {
      const { slug, level } = lookOf(file, name)
      const add = (suffix: string, w: number, l: number) => {
        const draw = once(() => drawBuilding(slug, level, suffix === TURNED))
        models.set(file + suffix, { file, suffix, slug, w, l, draw })
      }
      add('', width, length)
      if (is_spin) add(TURNED, length, width)
    }
  }
  return [...models.values()]
}

/**
 * "hut_3" is the third look of the hut. Decorations and wonders only have a number there, and are drawn under the names
 * of their kinds.
 */
function lookOf(file: string, name: string) {
  if (/^(deco_)?\d+$/.test(file)) return { slug: name, level: 1 }
  const [, slug, level] = file.match(/^(.+)_(\d+)$/) ?? []
  return Number(level) <= BUILDINGS[slug]?.levels ? { slug, level: Number(level) } : { slug: file, level: 1 }
}

/** The whole land with the names that the game knows: layers of tiles and groups of objects, but no pixels. */
import type { MapObjectData } from '../src/engine/formats/TileMapData.ts'
import { grids } from './grids.ts'
import { paint } from './ground.ts'
import { MARKER_TILE } from './plan/fixed.ts'
import { covers } from './scenery/covers.ts'
import { flat, standing } from './scenery/scenery.ts'
import { pixelUnder, type Thing } from './scenery/thing.ts'

export interface MapLayout {
  /** What the drawn tiles show (see `ground.ts`): tile 1 is the first recipe. */
  recipes: string[]
  /** A number for each tile, row after row from the top corner. */
  drawn: Record<'water' | 'earth' | 'bank', number[]>
  grids: typeof grids
  groups: Record<'basestatic' | 'lockGroup' | 'static', MapObjectData[]>
}

export function layOutMap(): MapLayout {
  const { water, earth, bank } = paint()
  const recipes = [...new Set([...water, ...earth, ...bank])].filter(Boolean).sort()
  if (recipes.length >= MARKER_TILE) throw new Error(`${recipes.length} ground tiles: the marker's number is taken`)
  const ids = new Map(recipes.map((recipe, i) => [recipe, i + 1]))
  const numbered = (layer: string[]) => layer.map(recipe => ids.get(recipe) ?? 0)
  return {
    recipes,
    drawn: { water: numbered(water), earth: numbered(earth), bank: numbered(bank) },
    grids,
    groups: {
      basestatic: objects(flat, 1),
      lockGroup: objects(covers, 1 + flat.length),
      static: objects(standing, 1 + flat.length + covers.length),
    },
  }
}

const objects = (things: Thing[], firstId: number) =>
  things.map((thing, i): MapObjectData => {
    const { x, y } = pixelUnder(thing)
    return { id: firstId + i, image: thing.image, x: Math.round(x), y: Math.round(y) }
  })

/** The map as the engine loads it: its file, and the pictures of its tiles. */
import { SCENERY, SIZE, TILE_H, TILE_W } from '../../map/geometry.ts'
import { layOutMap, type MapLayout } from '../../map/layOutMap.ts'
import { packRuns } from '../../map/packRuns.ts'
import { MARKER_TILE } from '../../map/plan/fixed.ts'
import type { TileLayerData, TileMapData } from '../../src/engine/formats/TileMapData.ts'
import type { Draft } from '../baking/Job.ts'
import { bakeTileset } from './bakeTileset.ts'
import { cutIntoStrips } from './cutIntoStrips.ts'
import { drawTile, marker } from './ground/tiles.ts'
import { layOutTileset } from './layOutTileset.ts'

export function draftMap(path: string, atlases: string[]): Draft {
  const layout = layOutMap()
  const drawings = new Map(layout.recipes.map((recipe, i) => [i + 1, drawTile(recipe)])).set(MARKER_TILE, marker())
  const tileset = layOutTileset(path, [...drawings.keys()])
  const strips = cutIntoStrips(tileset, drawings)
  const text = JSON.stringify({
    size: SIZE,
    tileWidth: TILE_W,
    tileHeight: TILE_H,
    scenery: SCENERY,
    tileset,
    atlases,
    layers: layersOf(layout),
    groups: layout.groups,
  } satisfies TileMapData)
  return {
    fingerprint: text + JSON.stringify(strips),
    bake: async () => ({ [`${path}.json`]: text, ...(await bakeTileset(tileset, strips)) }),
  }
}

/** The game fills `ground` with markers of free land, and `object` with all that is sorted by depth. */
function layersOf({ drawn, grids }: MapLayout): TileMapData['layers'] {
  const packed = (layers: Record<string, number[]>, how: Omit<TileLayerData, 'runs'>) =>
    Object.fromEntries(Object.entries(layers).map(([name, ids]) => [name, { ...how, runs: packRuns(ids) }]))
  const empty: TileLayerData = { kind: 'drawn', runs: [0, SIZE * SIZE] }
  return {
    ...packed(drawn, { kind: 'drawn', shifted: true }),
    ground: empty,
    object: empty,
    ...packed(grids, { kind: 'data' }),
  }
}

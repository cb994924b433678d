/** `mapMgr` on Node, with a plain map of the real size: two areas, a rock, a pine, and a cover over area 2. */
import { onTestFinished, vi } from 'vitest'
import { indexOf, SIZE, TILE_H, TILE_W, tileOf, toPixel } from '../../map/geometry.ts'
import { ResManager } from '../../src/core/ResManager.ts'
import type { TileLayerData, TileMapData } from '../../src/engine/formats/TileMapData.ts'
import { Engine, Screen, TileMapAsset } from '../../src/engine/index.ts'
import { mapMgr } from '../../src/map/mapMgr.ts'
import { freshClient } from './freshClient.ts'

/** Area 1 is x 50 to 59 and area 2 x 60 to 69, both for y 60 to 69. */
const areaAt = (x: number, y: number) => (y >= 60 && y < 70 && x >= 50 && x < 70 ? Math.floor(x / 10) - 4 : 0)
const ROCK = indexOf(52, 62)
const isOpen = (x: number, y: number) => Number(areaAt(x, y) > 0 && indexOf(x, y) !== ROCK)

const EMPTY: TileLayerData = { kind: 'drawn', runs: [0, SIZE * SIZE] }

function dataLayer(idAt: (x: number, y: number) => number): TileLayerData {
  return { kind: 'data', runs: Array.from({ length: SIZE * SIZE }, (_, at) => [idAt(...tileOf(at)), 1]).flat() }
}

export function plainMap() {
  const pine = (id: number, x: number, y: number) => ({ id, image: 'pine', ...toPixel(x + 0.5, y + 0.5) })
  const data: TileMapData = {
    size: SIZE,
    tileWidth: TILE_W,
    tileHeight: TILE_H,
    scenery: { left: 0, right: 0, bottom: 0, top: 0 },
    tileset: { width: 1, height: 1, centres: {}, images: [] },
    atlases: [],
    layers: {
      ...{ water: EMPTY, earth: EMPTY, bank: EMPTY, ground: EMPTY, object: EMPTY },
      ...{ areapoint: dataLayer(areaAt), buildpoint: dataLayer(isOpen), waypoint: dataLayer(isOpen) },
    },
    groups: { basestatic: [], lockGroup: [pine(1, 61, 65)], static: [pine(2, 56, 66)] },
  }
  return new TileMapAsset('map', data, { pine: { sheet: 0, rect: [0, 0, 100, 300], scale: 1, anchor: [0.5, 1] } })
}

/** No picture or skeleton ever arrives. */
export function freshMap(tables: Parameters<typeof freshClient>[0] = {}) {
  Screen.fit({ width: 375, height: 667 })
  const client = freshClient({ InitBuilding: {}, ...tables }, [mapMgr])
  vi.spyOn(ResManager, 'getRes').mockImplementation(plainMap)
  vi.spyOn(ResManager, 'loadRes').mockImplementation(() => {})
  mapMgr.createMap()
  onTestFinished(() => {
    mapMgr.init()
    Engine.step(0)
  })
  return client
}

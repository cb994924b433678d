/** Gives each ground tile its place on one picture. Tiles are diamonds and stand like bricks: little room is lost. */
import { TILE_H, TILE_W } from '../../map/geometry.ts'
import type { TilesetData } from '../../src/engine/formats/TileMapData.ts'

const GAP = 9
const STEP_X = TILE_W + GAP * 2
const STEP_Y = (TILE_H + GAP) / 2
/** The sharp picture stays within 2048 pixels each way, which every phone takes. */
const PER_ROW = 9
/** Both sizes of the picture need whole pixels. */
const multipleOf = (step: number, value: number) => Math.ceil(value / step) * step

export function layOutTileset(path: string, ids: number[]): TilesetData {
  const rows = Math.ceil(ids.length / PER_ROW)
  return {
    width: multipleOf(4, (PER_ROW + 0.5) * STEP_X),
    height: multipleOf(4, (rows + 1) * STEP_Y + GAP),
    centres: Object.fromEntries(ids.map((id, i) => [id, centreOf(i)])),
    // Seen from afar, the sharp one would shimmer.
    images: [
      { file: `${path}.tiles.webp`, scale: 1.25 },
      { file: `${path}.tiles-far.webp`, scale: 0.5 },
    ],
  }
}

function centreOf(index: number): [number, number] {
  const row = Math.floor(index / PER_ROW)
  const column = index % PER_ROW
  return [multipleOf(2, (column + 0.5 + (row % 2) / 2) * STEP_X), multipleOf(2, (row + 1) * STEP_Y + GAP / 2)]
}

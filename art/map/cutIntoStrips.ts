/** The drawing of the tileset, as strips that can be painted side by side. */
import { TILE_H, TILE_W } from '../../map/geometry.ts'
import type { TilesetData } from '../../src/engine/formats/TileMapData.ts'
import type { Picture } from '../baking/Picture.ts'
import { clip, g } from '../kit/index.ts'

/** Each tile is drawn this many map pixels past its edge: also in the small picture, filtering meets no empty one. */
const BLEED = 4
const HALF_W = TILE_W / 2 + BLEED * 2
const HALF_H = TILE_H / 2 + BLEED
const STRIP_H = 240

export type Strip = Pick<Picture, 'svg' | 'field'>

export function cutIntoStrips({ width, height, centres }: TilesetData, drawings: Map<number, string>): Strip[] {
  const clipPath = clip(`M0 ${-HALF_H}L${HALF_W} 0L0 ${HALF_H}L${-HALF_W} 0Z`)
  const tiles = [...drawings].map(([id, svg]) => {
    const [x, y] = centres[id]
    return { y, svg: g(g(svg, { clipPath }), { transform: `translate(${x} ${y})` }) }
  })
  return Array.from({ length: Math.ceil(height / STRIP_H) }, (_, i) => {
    const [top, bottom] = [i * STRIP_H, Math.min(height, (i + 1) * STRIP_H)]
    const touching = tiles.filter(({ y }) => y + HALF_H > top && y - HALF_H < bottom)
    return { svg: touching.map(tile => tile.svg).join(''), field: [0, top, width, bottom - top] }
  })
}

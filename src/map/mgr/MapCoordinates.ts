/** The first link of `mapMgr`: the map's sizes, and the way between tiles and map pixels (from the lower left, y up). */

import type { TileMapData } from '../../engine/formats/TileMapData.ts'
import type { Point, Rect } from '../../engine/index.ts'
import { SCENERY, type Size } from '../mapDefine.ts'

/** In tiles. A corner that has been to the screen and back is off by far less, and still belongs to its tile. */
const TOLERANCE = 1e-8

export class MapCoordinates {
  #tiles: Size = { width: 0, height: 0 }
  #tile: Size = { width: 0, height: 0 }
  #pixels: Size = { width: 0, height: 0 }

  get MapTileSize(): Readonly<Size> {
    return this.#tiles
  }

  get TilePixelSize(): Readonly<Size> {
    return this.#tile
  }

  get MapPixelSize(): Readonly<Size> {
    return this.#pixels
  }

  /** All that can ever be seen, in map pixels. */
  get SceneryRect(): Rect {
    const { left, belowTop, width, height } = SCENERY
    return { x: left, y: this.#pixels.height - belowTop, width, height }
  }

  /** The tile's bottom corner. */
  convertTileToPixelPos(x: number, y: number): Point {
    return {
      x: (this.#pixels.width + (x - y) * this.#tile.width) / 2,
      y: this.#pixels.height - ((x + y + 2) * this.#tile.height) / 2,
    }
  }

  convertTileCenterToPixelPos(x: number, y: number): Point {
    return this.convertTileToPixelPos(x - 0.5, y - 0.5)
  }

  /** A tile's two front edges belong to it. None outside the map's diamond. */
  convertPixelToTilePos(x: number, y: number): Point | undefined {
    const ground = this.toGround(x, y)
    return ground && { x: Math.ceil(ground.x - TOLERANCE) - 1, y: Math.ceil(ground.y - TOLERANCE) - 1 }
  }

  /** How many pixels the point lies from the top corner along each axis of the diamond. None outside it. */
  calTilePixelPos({ x, y }: Point): Point | undefined {
    const ground = this.toGround(x, y)
    const side = (this.#tile.height * Math.sqrt(5)) / 2
    return ground && { x: ground.x * side, y: ground.y * side }
  }

  protected takeSizes({ size, tileWidth, tileHeight }: Pick<TileMapData, 'size' | 'tileWidth' | 'tileHeight'>) {
    this.#tiles = { width: size, height: size }
    this.#tile = { width: tileWidth, height: tileHeight }
    this.#pixels = { width: size * tileWidth, height: size * tileHeight }
  }

  /** In tiles. One division for each axis: points on the same line get the same number, which the depth sort needs. */
  private toGround(pixelX: number, pixelY: number): Point | undefined {
    const { width, height } = this.#tile
    const across = (pixelX - this.#pixels.width / 2) * height
    const down = (this.#pixels.height - pixelY) * width
    const x = (down + across) / (width * height)
    const y = (down - across) / (width * height)
    const isInside = Math.min(x, y) >= -TOLERANCE && Math.max(x, y) <= this.#tiles.width + TOLERANCE
    return isInside ? { x, y } : undefined
  }
}

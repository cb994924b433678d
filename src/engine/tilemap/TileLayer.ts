/** One layer of a tile map. Its node counts in map pixels and takes children, which lie over the tiles. */
import { Container, type Texture } from 'pixi.js'
import type { TileLayerData, TileMapData } from '../formats/TileMapData.ts'
import type { Rect } from '../geometry.ts'
import type { Node } from '../scene/Node.ts'
import { Chunk } from './Chunk.ts'

/** Tiles along the side of a mesh: few enough to leave out what is not seen, enough to need few draw calls. */
const SIDE = 14

export class TileLayer {
  private readonly ids: Uint16Array
  private readonly chunks: Chunk[] = []
  private readonly meshes = new Container()
  private view?: Rect
  private texture?: Texture
  private isEdited = false
  #culling = true

  constructor(
    readonly node: Node,
    private readonly map: TileMapData,
    { kind, runs, shifted }: TileLayerData,
  ) {
    this.ids = unpack(runs, map.size ** 2)
    if (kind === 'data') return
    const tiles = { ids: this.ids, shifted: !!shifted }
    for (let y = 0; y < map.size; y += SIDE) {
      for (let x = 0; x < map.size; x += SIDE) this.chunks.push(new Chunk(map, tiles, { x, y, side: SIDE }))
    }
    node.setDrawing(this.meshes)
  }

  /** The id of a tile; 0 where there is none, and outside the map. */
  getTile(x: number, y: number) {
    return this.holds(x, y) ? this.ids[y * this.map.size + x] : 0
  }

  /** Cheap: only the meshes that have really changed are built again, once, before the next drawing. */
  setTile(x: number, y: number, id: number) {
    if (!this.holds(x, y) || this.getTile(x, y) === id) return
    this.ids[y * this.map.size + x] = id
    const chunk = this.chunks[Math.floor(y / SIDE) * Math.ceil(this.map.size / SIDE) + Math.floor(x / SIDE)]
    if (chunk) chunk.isOutdated = this.isEdited = true
  }

  /** Whether only what is on the screen is drawn. Switching acts at once, for a picture taken in the same frame. */
  get culling() {
    return this.#culling
  }
  set culling(culling) {
    this.#culling = culling
    this.showChunks()
  }

  /** For the map, before each drawing. `view` stays the same object until the map moves. */
  refresh(view: Rect, texture: Texture | undefined) {
    if (view === this.view && texture === this.texture && !this.isEdited) return
    this.view = view
    this.texture = texture
    this.isEdited = false
    this.showChunks()
  }

  private holds(x: number, y: number) {
    return x >= 0 && y >= 0 && x < this.map.size && y < this.map.size
  }

  private showChunks() {
    const { view, texture } = this
    if (!view || !texture || !this.node.isValid) return
    for (const chunk of this.chunks) {
      if (!this.#culling || chunk.meets(view)) chunk.show(this.meshes, texture)
      else chunk.hide()
    }
  }
}

function unpack(runs: number[], length: number) {
  const ids = new Uint16Array(length)
  for (let run = 0, at = 0; run < runs.length; at += runs[run + 1], run += 2)
    ids.fill(runs[run], at, at + runs[run + 1])
  return ids
}

/** A square of a layer's tiles as one static mesh, built when it is first seen and again after a change. */
import { type Container, Mesh, MeshGeometry, type Texture } from 'pixi.js'
import type { TileMapData } from '../formats/TileMapData.ts'
import type { Rect } from '../geometry.ts'
import { buildMesh, type TileSquare, type Tiles } from './buildMesh.ts'

export class Chunk {
  isOutdated = true
  private mesh?: Mesh

  constructor(
    private readonly map: TileMapData,
    private readonly tiles: Tiles,
    private readonly square: TileSquare,
  ) {}

  /** Whether its diamond reaches into a rectangle of map pixels. */
  meets({ x, y, width, height }: Rect) {
    const { size, tileWidth, tileHeight } = this.map
    const { square } = this
    const middleX = ((size + square.x - square.y) * tileWidth) / 2
    const middleY = ((2 * size - square.x - square.y - square.side - (this.tiles.shifted ? 1 : 0)) * tileHeight) / 2
    const across = Math.max(x - middleX, middleX - x - width, 0) / tileWidth
    const down = Math.max(y - middleY, middleY - y - height, 0) / tileHeight
    return across + down <= square.side / 2
  }

  show(parent: Container, texture: Texture) {
    if (this.isOutdated) this.build(parent)
    if (!this.mesh) return
    this.mesh.texture = texture
    this.mesh.visible = true
  }

  hide() {
    if (this.mesh) this.mesh.visible = false
  }

  private build(parent: Container) {
    this.mesh?.destroy()
    this.mesh = undefined
    this.isOutdated = false
    const triangles = buildMesh(this.map, this.tiles, this.square)
    if (!triangles.indices.length) return
    const geometry = new MeshGeometry(triangles)
    // Also a small one: the batcher rounds places in another way, and its edges would not meet the others'.
    geometry.batchMode = 'no-batch'
    this.mesh = parent.addChild(new Mesh({ geometry }))
    this.mesh.once('destroyed', () => geometry.destroy(true))
  }
}

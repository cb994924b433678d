/** Shows a picture in its node's rectangle. The node's `color` tints it. */
import { Sprite as Quad } from 'pixi.js'
import type { PictureFrame } from '../assets/PictureFrame.ts'
import type { Rect } from '../geometry.ts'
import type { Node } from '../scene/Node.ts'
import { boxOf } from './boxOf.ts'
import { Drawing } from './Drawing.ts'
import { exchangeRef } from './exchangeRef.ts'
import { GridMesh } from './GridMesh.ts'
import { type Grid, layOutPicture } from './layOutPicture.ts'
import type { Material } from './Material.ts'
import { GrayMaterial } from './Material.ts'

export class Sprite extends Drawing<Quad | GridMesh> {
  #picture?: PictureFrame
  #sizeMode: 'raw' | 'custom' = 'raw'
  #region?: Rect
  #material?: Material
  #gray?: GrayMaterial
  #flipX = false
  #flipY = false

  constructor(node: Node) {
    super(node)
    node.on('size', this.redraw, this)
  }

  /** A `PictureAsset` is held while it is shown; whoever gives a frame of an atlas holds the atlas. */
  get picture() {
    return this.#picture
  }
  set picture(picture) {
    if (picture === this.#picture || !this.isValid) return
    this.#picture = exchangeRef(this.#picture, picture)
    this.resize()
  }

  /** `raw` gives the node the size of each new picture. A picture with cuts keeps its borders at any size. */
  get sizeMode() {
    return this.#sizeMode
  }
  set sizeMode(mode) {
    this.#sizeMode = mode
    this.resize()
  }

  /** Only this part fills the node: in the picture's units, from its upper left corner. */
  get region() {
    return this.#region
  }
  set region(region) {
    this.#region = region
    this.resize()
  }

  get material() {
    return this.#material
  }
  set material(material) {
    this.#material = material
    this.redraw()
  }

  /** While it is gray, its material waits. */
  get gray() {
    return !!this.#gray
  }
  set gray(gray) {
    this.#gray = gray ? (this.#gray ?? new GrayMaterial()) : undefined
    this.redraw()
  }

  /** Mirrors the picture within the node's rectangle. */
  get flipX() {
    return this.#flipX
  }
  set flipX(flip) {
    this.#flipX = flip
    this.redraw()
  }
  get flipY() {
    return this.#flipY
  }
  set flipY(flip) {
    this.#flipY = flip
    this.redraw()
  }

  /** Gives the node the picture's own anchor: the point that a building or a tree stands on. */
  takeAnchor() {
    if (!this.#picture) return
    const { anchorX, anchorY } = boxOf(this.#picture)
    this.node.setAnchor(anchorX, anchorY)
  }

  override onDestroy() {
    this.#picture = exchangeRef(this.#picture, undefined)
  }

  private resize() {
    if (this.#picture && this.#sizeMode === 'raw') {
      const { width, height } = this.#region ?? boxOf(this.#picture)
      this.node.setSize(width, height)
    }
    this.redraw()
  }

  private redraw() {
    if (!this.isValid) return
    const picture = this.#picture
    if (!picture) return this.view && this.show(undefined)
    const { width, height, anchorX, anchorY } = this.node
    const grid = layOutPicture(picture, this.node, this.#region)
    const material = this.#gray ?? this.#material
    const view =
      material || picture.cuts || this.#region ? this.mesh(picture, grid, material) : this.quad(picture, grid)
    const [flipX, flipY] = [this.#flipX ? -1 : 1, this.#flipY ? -1 : 1]
    view.scale.set(Math.abs(view.scale.x) * flipX, Math.abs(view.scale.y) * flipY)
    view.x = (0.5 - anchorX) * width + flipX * (middleOf(grid.across.places) - width / 2)
    view.y = (anchorY - 0.5) * height + flipY * (middleOf(grid.down.places) - height / 2)
  }

  private quad({ texture }: PictureFrame, { across, down }: Grid) {
    const quad = this.view instanceof Quad ? this.view : this.show(new Quad({ anchor: 0.5 }))
    quad.texture = texture
    quad.setSize(across.places[1] - across.places[0], down.places[1] - down.places[0])
    return quad
  }

  private mesh({ texture }: PictureFrame, grid: Grid, material: Material | undefined) {
    const { view } = this
    const mesh = view instanceof GridMesh && view.paintedBy === material ? view : this.show(new GridMesh(material))
    mesh.show(texture, grid)
    return mesh
  }
}

const middleOf = (places: number[]) => (places[0] + places[places.length - 1]) / 2

/** One slot of a skeleton as Pixi's batcher takes it: a rectangle, a matrix and a colour, and no container. */
import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  type Container,
  type DefaultBatchableQuadElement,
  Matrix,
  multiplyColors,
  Texture,
} from 'pixi.js'
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { MATRIX, type Pose } from './Pose.ts'
import type { Slot } from './Rig.ts'

/** Pixi keeps colours as blue, green, red. */
const reversed = (color: number) => ((color & 255) << 16) | (color & 0xff00) | (color >> 16)

export class SlotQuad implements DefaultBatchableQuadElement {
  readonly batcherName = 'default'
  readonly topology = 'triangle-list'
  readonly packAsQuad = true
  readonly attributeSize = 4
  readonly indexSize = 6
  readonly roundPixels = 0
  readonly transform = new Matrix()
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 }
  readonly blendMode: BLEND_MODES
  texture = Texture.EMPTY
  color = 0
  _textureId = 0
  _attributeStart = 0
  _indexStart = 0
  _batcher!: Batcher
  _batch!: Batch
  /** Whether it is in the batches that were built last. */
  isBatched = false
  private picture?: PictureFrame
  private readonly tint: number
  private readonly bone: number

  constructor(
    private readonly index: number,
    { bone, tint, additive }: Slot,
  ) {
    this.bone = bone
    this.tint = reversed(tint)
    this.blendMode = additive ? 'add' : 'normal'
  }

  /** Without a picture it shrinks to nothing and keeps its place in the batch, which saves building that anew. */
  follow(pose: Pose, view: Container) {
    const picture = pose.pictures[this.index]
    if (picture !== this.picture) this.frame(picture)
    const alpha = Math.min(Math.max(pose.alphas[this.index], 0), 1) * view.groupAlpha
    this.color = multiplyColors(this.tint, view.groupColor) | ((alpha * 255) << 24)

    const { a, b, c, d, tx, ty } = view.groupTransform
    const { matrices: m } = pose
    const { transform } = this
    const at = this.bone * MATRIX
    // What cannot be seen need not be filled either.
    const width = alpha > 0 ? 1 : 0
    const height = pose.stretchOf(this.bone)
    transform.a = (a * m[at] + c * m[at + 1]) * width
    transform.b = (b * m[at] + d * m[at + 1]) * width
    transform.c = (a * m[at + 2] + c * m[at + 3]) * height
    transform.d = (b * m[at + 2] + d * m[at + 3]) * height
    transform.tx = a * m[at + 4] + c * m[at + 5] + tx
    transform.ty = b * m[at + 4] + d * m[at + 5] + ty
  }

  /** Whether the pose's picture can be drawn without building the batches anew. */
  fitsBatch(pose: Pose) {
    const picture = pose.pictures[this.index]
    return !picture || (this.isBatched && picture.texture.source === this.texture.source)
  }

  private frame(picture: PictureFrame | undefined) {
    const { bounds } = this
    this.picture = picture
    if (picture) this.texture = picture.texture
    bounds.minX = picture ? -picture.anchor[0] * picture.width : 0
    bounds.minY = picture ? -picture.anchor[1] * picture.height : 0
    bounds.maxX = picture ? bounds.minX + picture.width : 0
    bounds.maxY = picture ? bounds.minY + picture.height : 0
  }
}

/**
 * Hands a pose to Pixi as one object whose slots go straight into the batches of the sprites around it: that costs
 * about half as much as a Pixi sprite for each slot.
 */
import { type InstructionSet, Matrix, type Renderer, Texture, ViewContainer } from 'pixi.js'
import type { Pose } from './Pose.ts'
import { SlotQuad } from './SlotQuad.ts'

const PIPE = {
  validateRenderable: (view: SkeletonView) => !view.fitsBatches(),
  updateRenderable: (view: SkeletonView) => view.repack(),
  destroy() {},
}

export class SkeletonView extends ViewContainer {
  override readonly renderPipeId = 'skeleton'
  readonly batched = true
  private readonly quads: SlotQuad[]
  private order: number[]
  /** The order that the batches were built with. */
  private batchedOrder?: number[]
  /** The slots that have changed since it was last packed. */
  private changed: number[]
  private readonly packedAt = new Matrix()
  private packedColor = 0

  constructor(private readonly pose: Pose) {
    super({ label: 'Skeleton' })
    this.quads = pose.rig.slots.map((slot, index) => new SlotQuad(index, slot))
    this.order = this.changed = pose.rig.allSlots
  }

  /** The pose has changed in these slots. */
  refresh(order: number[], changed: number[]) {
    this.order = order
    this.changed = this.didViewUpdate && changed !== this.changed ? this.pose.rig.allSlots : changed
    if (this.batchedOrder) this.onViewUpdate()
  }

  override collectRenderablesSimple(instructions: InstructionSet, { renderPipes }: Renderer) {
    // Not registered as an extension: those must be known before the renderer is made.
    if (!this.batchedOrder) Object.assign(renderPipes, { [this.renderPipeId]: PIPE })
    renderPipes.blendMode.setBlendMode(this, 'normal', instructions)
    if (this.order !== this.batchedOrder) for (const quad of this.quads) quad.isBatched = false
    for (const slot of this.order) {
      const quad = this.quads[slot]
      quad.follow(this.pose, this)
      quad.isBatched = quad.texture !== Texture.EMPTY
      if (quad.isBatched) renderPipes.batch.addToBatch(quad, instructions)
    }
    this.batchedOrder = this.order
    this.didViewUpdate = false
    this.notePlace()
  }

  fitsBatches() {
    if (this.order !== this.batchedOrder) return false
    for (const slot of this.pose.rig.swappedSlots) {
      if (!this.quads[slot].fitsBatch(this.pose) && this.order.includes(slot)) return false
    }
    return true
  }

  repack() {
    const stands = this.groupTransform.equals(this.packedAt) && this.groupColorAlpha === this.packedColor
    for (const slot of stands ? this.changed : this.order) {
      const quad = this.quads[slot]
      if (!quad.isBatched) continue
      quad.follow(this.pose, this)
      quad._batcher.updateElement(quad)
    }
    if (!stands) this.notePlace()
  }

  protected updateBounds() {
    const [x, y, width, height] = this.pose.rig.data.bounds
    this._bounds.set(x, y, x + width, y + height)
  }

  private notePlace() {
    this.packedAt.copyFrom(this.groupTransform)
    this.packedColor = this.groupColorAlpha
  }
}

/** One picture over locked land. It is shown while its area is locked and it is in view. */
import { type Node, type Rect, Tweens, tween } from '../../../engine/index.ts'
import type { CullingTree } from '../nodes/CullingTree.ts'

const LIFT = { seconds: 0.9, pixels: 46, latestStart: 0.45 }

export class Cover {
  private readonly restingY: number

  /** `box` is in map pixels. */
  constructor(
    readonly node: Node,
    private readonly box: Rect,
    private readonly tree: CullingTree,
  ) {
    this.restingY = node.y
  }

  lay() {
    this.settle(true)
    this.tree.insert({ ...this.box, userdata: { object: this.node, type: 'static' } })
  }

  /** Gently, each of an area's covers rises and fades at a moment of its own, like mist. */
  lift(gently: boolean) {
    this.tree.forget(this.node)
    if (!gently || !this.node.activeInHierarchy) return this.settle(false)
    Tweens.stopAll(this.node)
    tween(this.node)
      .wait(Math.random() * LIFT.latestStart)
      .to(LIFT.seconds, { y: this.restingY + LIFT.pixels, opacity: 0 })
      .call(() => this.settle(false))
      .start()
  }

  private settle(isShown: boolean) {
    Tweens.stopAll(this.node)
    this.node.y = this.restingY
    this.node.opacity = isShown ? 255 : 0
    this.node.active = isShown
  }
}

/** Owns the layer that answers every touch with a sparkle, and the sparkles that are not in use. */
import { SceneOrder } from '../../core/Define.ts'
import { Align, Node, NodePool, Scene } from '../../engine/index.ts'
import { TouchEffectView } from './TouchEffectView.ts'

class TouchEffectController {
  private readonly pool = new NodePool()

  /** Layer and pool outlive a logout. */
  init() {}

  createEffectView() {
    const layer = Scene.addChild(new Node('effect'), SceneOrder.Effect)
    layer.addComponent(Align)
    layer.addComponent(TouchEffectView).sparkles = this
  }

  getEffectNode() {
    return this.pool.get()
  }

  putEffectNode(node: Node) {
    this.pool.put(node)
  }
}

export const TouchEffectCtrl = new TouchEffectController()

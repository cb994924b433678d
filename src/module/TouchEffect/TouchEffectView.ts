/** Plays a sparkle wherever a touch starts, and lets the touch pass on. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Animation, Component, type Node, type Point, type Touch } from '../../engine/index.ts'
import { GuideAdviseCtrl } from '../guideAdvise/GuideAdviseCtrl.ts'
import type { TouchEffectCtrl } from './TouchEffectCtrl.ts'

export class TouchEffectView extends Component {
  /** Set by the controller at once. */
  sparkles!: Pick<typeof TouchEffectCtrl, 'getEffectNode' | 'putEffectNode'>

  override onLoad() {
    this.node.swallowsTouches = false
    this.node.on('touchStart', this.touchCallback, this)
  }

  touchCallback({ point }: Touch) {
    const idle = this.sparkles.getEffectNode()
    if (idle) this.playAnimation(idle, point)
    else
      new UINode('prefab/toucheffect/touchEffect', (node, ok) =>
        ok ? this.playAnimation(node, point) : node.destroy(),
      )
    EventManager.sendEvent(EventType.HideTouchArrow)
    GuideAdviseCtrl.checkGuide()
  }

  playAnimation(node: Node, worldPosition: Point) {
    const { x, y } = this.node.toLocal(worldPosition)
    this.node.addChild(node).setPosition(x, y)
    const ui = node.getChildByName('ui')!
    ui.opacity = 0
    const animation = ui.getComponent(Animation)!
    animation.events.off('finished')
    animation.events.on('finished', () => this.sparkles.putEffectNode(node))
    animation.play()
  }
}

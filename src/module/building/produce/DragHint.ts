/** A hand that carries a product from the shelf to the queue, for whoever reads nothing. */
import { AnimNode } from '../../../core/AnimNode.ts'
import { arrangeNow, centreOf, ValueTween } from '../../../gui/index.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { ANIM_FINGER_PATH } from '../../main/mainDefine.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'

/** One run, in seconds: the hand appears, travels, fades, and stays away for the rest. */
const [SETS_OFF, ARRIVES, GONE, RUN] = [0.45, 1.25, 1.75, 2.6]
const FADE = 0.2

const share = (time: number, from: number, to: number) => Math.min(Math.max((time - from) / (to - from), 0), 1)

export class DragHint {
  constructor(private readonly panel: BuildingProduceComp) {}

  showIfIdle() {
    const { jobs, dropItemId, buildId } = this.panel
    if (jobs.length === 0 && !dropItemId && !buildData.getBuildQueue(buildId)) this.show()
    else this.stop()
  }

  /** Once, with the chosen product; again and again while the queue is empty. */
  show() {
    const { panel, chosenIndex } = this
    const hand = panel.m_hand
    this.stop()
    const [product, place] = [panel.m_produce_list.itemAt(chosenIndex)?.m_click, panel.queue.nextFree?.m_produceImg]
    if (!product || !place) return
    this.addFinger()
    panel.m_handLoad.url = product.url
    hand.visible = true
    arrangeNow()
    const [from, to] = [centreOf(product, panel), centreOf(place, panel)]
    const onStep = (time: number) => {
      const way = (1 - Math.cos(Math.PI * share(time, SETS_OFF, ARRIVES))) / 2
      hand.x = from.x + (to.x - from.x) * way - hand.width / 2
      hand.y = from.y + (to.y - from.y) * way - hand.height / 2
      hand.alpha = share(time, 0, FADE) - share(time, GONE - FADE, GONE)
    }
    ValueTween.start(hand, { from: 0, to: RUN, seconds: RUN, onStep, onEnd: () => this.showIfIdle() })
  }

  stop() {
    ValueTween.stop(this.panel.m_hand)
    this.panel.m_hand.visible = false
  }

  private get chosenIndex() {
    const { productNoList, shelf } = this.panel
    return productNoList.findIndex(({ id }) => id === shelf.chosen)
  }

  private addFinger() {
    const { node } = this.panel.m_finger
    if (node.children.length > 0) return
    // Its tip lies up and left of the picture's middle.
    const finger = new AnimNode(ANIM_FINGER_PATH, anim => anim.setSpeed(0))
    node.addChild(Object.assign(finger, { scale: 0.6, x: 30, y: -30 }))
  }
}

/** Lets pictures of goods, or whole views, fly across the screen with a trail of sparks. */

import { UINode } from '../../../core/UINode.ts'
import { change2Image } from '../../../core/utils/change2Image.ts'
import { Label, Node, type Point, tween } from '../../../engine/index.ts'
import { type View, ViewNode } from '../../../gui/index.ts'
import { mainData } from '../mainData.ts'
import type { Goods } from './FlightRequest.ts'

const TRAIL = 'prefab/mainvieweffect/particleEffect'
const ITEM = 'prefab/mainvieweffect/itemEffect'
const BOW = 20
/** A window's cell lands on a button of about half its size. */
const VIEW_SCALE = 0.6

/** In the world. */
interface Way {
  from: Point
  to: Point
  /** Seconds before it starts. */
  delay?: number
  onLanded?: () => void
}

export class Flights {
  private readonly flying = new Set<Node>()

  constructor(private readonly sky: Node) {}

  flyItem(goods: Goods, way: Way) {
    const cargo = new Node('goods')
    this.fly(cargo, way, () => cargo.addChild(new UINode(ITEM, ({ ui }) => ui && showGoods(ui, goods))))
  }

  flyView(view: View, way: Way) {
    this.fly(Object.assign(new ViewNode(view), { scale: VIEW_SCALE }), way)
  }

  /** None of them lands. */
  clear() {
    for (const node of this.flying) node.destroy()
    this.flying.clear()
  }

  /** The time runs whether the pictures have come or not: counters wait for the landing. */
  private fly(cargo: Node, { from, to, delay = 0, onLanded }: Way, onStart?: () => void) {
    const [start, end] = [this.sky.toLocal(from), this.sky.toLocal(to)]
    const middle = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 }
    const node = this.sky.addChild(new Node('flight'))
    const trail = node.addChild(new Node('trail'))
    node.addChild(cargo)
    node.setPosition(start.x, start.y)
    node.scale = 0
    this.flying.add(node)
    tween(node)
      .wait(delay)
      .call(() => {
        trail.addChild(new UINode(TRAIL))
        onStart?.()
      })
      .to(0, { scale: 0.1 })
      .wait(0.05)
      .to(0.1, { scale: 1 })
      .bezierTo(1, [{ x: middle.x, y: middle.y - BOW }, { x: middle.x - BOW, y: middle.y }, end], 'quartInOut')
      .wait(0.2)
      .call(() => {
        this.flying.delete(node)
        node.destroy()
        onLanded?.()
      })
      .start()
  }
}

function showGoods(ui: Node, { itemNo, num }: Goods) {
  const icon = ui.getChildByName('icon')!
  const picture = mainData.getItemSmallIcon(itemNo)
  if (picture) change2Image(icon, picture)
  ui.getChildByName('num')!.getComponent(Label)!.text = `+${num}`
  tween(icon).to(0.05, { scale: 2 }).to(0.5, { scale: 1 }, 'cubicOut').start()
}

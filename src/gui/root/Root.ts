/** The screen: everything that is open lies in it. Its children are drawn by `zIndex`, then in the order they came. */
import type { FederatedPointerEvent } from 'pixi.js'
import { Scene, Screen, ViewLayer } from '../../engine/index.ts'
import { Component } from '../component/Component.ts'
import { arrangeNow } from '../view/arranging.ts'
import { View } from '../view/View.ts'

/** A finger that is lifted further from its press has tapped nothing, not even the window around both places. */
const TAP_REACH = 48

let instance: Root | undefined

export class Root extends View {
  /** Its node in the scene; the `zIndex` of that node says what lies over the screens. */
  readonly layer: ViewLayer
  readonly #presses = new Map<number, { x: number; y: number }>()

  /** Made and put into the scene on first use. */
  static get instance() {
    instance ??= new Root()
    return instance
  }

  private constructor() {
    super()
    this.label = 'root'
    this.sortableChildren = true
    this.layer = Scene.addChild(new ViewLayer(this))
    this.on('pointerdowncapture', ({ pointerId, global }) => this.#presses.set(pointerId, global.clone()))
    this.on('pointertapcapture', this.#checkTap, this)
    Screen.events.on('resize', this.#fit, this)
    this.#fit()
    this.followParent()
  }

  /** Full-screen components fill the screen, other views stand in the middle. `removeFromParent` closes them. */
  open<Opened extends View>(view: Opened) {
    if (view instanceof Component && view.screen) view.followSize()
    this.addArranged(view)
    arrangeNow()
    return view
  }

  protected override isPlaceShown() {
    return true
  }

  #fit() {
    this.changeRules({ box: 'stack', size: [Screen.width, Screen.height] })
    arrangeNow()
  }

  #checkTap(event: FederatedPointerEvent) {
    const { x, y } = this.#presses.get(event.pointerId) ?? event.global
    this.#presses.delete(event.pointerId)
    if (Math.hypot(event.global.x - x, event.global.y - y) > TAP_REACH) event.stopPropagation()
  }
}

/** The screen: everything that is open lies in it. Its width is always 750 or more design pixels. */
import { Rectangle } from 'pixi.js'
import { arrangeNow } from './arranging.ts'
import type { Component } from './Component.ts'
import type { Edges } from './shared/layout.ts'
import { View } from './View.ts'

const DESIGN_WIDTH = 750
const LEAST_HEIGHT = 1200

export class Root extends View {
  /** Parts of the screen under a notch or a rounded corner: left, top, right, bottom. */
  private unsafe: Edges = [0, 0, 0, 0]

  constructor() {
    super()
    this.label = 'root'
    this.eventMode = 'static'
    this.hitArea = new Rectangle()
    this.rules = { box: 'stack', size: [DESIGN_WIDTH, 1334] }
    this.updateShown()
  }

  protected override isParentShown() {
    return true
  }

  /** Tells the size of the canvas and what of it is unsafe, both in pixels of the page. */
  fit(width: number, height: number, unsafe: Edges = [0, 0, 0, 0]) {
    const scale = Math.min(width / DESIGN_WIDTH, height / LEAST_HEIGHT)
    this.scale.set(scale)
    this.unsafe = unsafe.map(edge => edge / scale) as Edges

    this.rules = { box: 'stack', size: [width / scale, height / scale] }
    this.resize(0, width / scale)
    this.resize(1, height / scale)
    for (const item of this.items) this.keepSafe(item)
    this.sizeChanged()
    arrangeNow()
  }

  /** Full-screen components fill the screen, others stand in the middle. */
  open(component: Component) {
    if (component.screen) component.rules = { ...component.rules, size: ['fill', 'fill'] }
    this.addChild(component)
    this.items.push(component)
    this.keepSafe(component)
    this.sizeChanged()
    arrangeNow()
  }

  close(component: Component) {
    this.removeChild(component)
    this.items.splice(this.items.indexOf(component), 1)
  }

  /** A child named safeArea keeps away from the unsafe edges. */
  private keepSafe(view: View) {
    const area = (view as Component).child?.('safeArea')
    if (area) area.rules = { ...area.rules, inset: this.unsafe }
  }
}

/** The look of a node: its drawing, its colour and its opacity. */
import type { Container } from 'pixi.js'
import { Box } from './Box.ts'

export class DrawnBox extends Box {
  #drawing?: Container
  #color = 0xffffff

  /** 0 to 255; its children fade with it. */
  get opacity() {
    return Math.round(this.display.alpha * 255e6) / 1e6
  }
  set opacity(opacity) {
    this.display.alpha = Math.min(Math.max(opacity / 255, 0), 1)
  }

  /** 0xrrggbb, multiplied with its own drawing; its children keep their colours. */
  get color() {
    return this.#color
  }
  set color(color) {
    this.#color = color
    if (this.#drawing) this.#drawing.tint = color
  }

  /** Shown behind the children and destroyed with the node. A drawing that is replaced is only taken out. */
  setDrawing(drawing: Container | undefined) {
    this.#drawing?.removeFromParent()
    this.#drawing = drawing && this.display.addChildAt(drawing, 0)
    this.color = this.#color
  }

  /** `display` itself stays usable, so that a late callback that moves a destroyed node does no harm. */
  protected clearDisplay() {
    this.display.removeChildren()
    this.display.isRenderGroup = false
    if (!this.#drawing?.destroyed) this.#drawing?.destroy({ children: true })
    this.#drawing = undefined
  }
}

/** A component that draws: its view lies behind the node's children, and is seen while the component is enabled. */
import type { Container } from 'pixi.js'
import { Component } from '../scene/Component.ts'

export abstract class Drawing<View extends Container> extends Component {
  #view?: View

  protected get view() {
    return this.#view
  }

  /** Destroys the view shown before. */
  protected show<Shown extends View | undefined>(view: Shown) {
    const former = this.#view
    this.#view = view
    if (view) view.visible = this.enabled
    this.node.setDrawing(view)
    former?.destroy({ children: true })
    return view
  }

  override get enabled() {
    return super.enabled
  }
  override set enabled(enabled) {
    super.enabled = enabled
    if (this.#view) this.#view.visible = enabled
  }
}

/** The base of everything on the screen. It knows whether it is shown, and emits `shown` and `hidden`. */
import { guarded, type NodeHost } from '../../engine/index.ts'
import { hostNodes } from './hostNodes.ts'
import { TouchContainer } from './TouchContainer.ts'

export class View extends TouchContainer {
  /** Free for the game's code. */
  data: unknown

  #wanted = true
  #onPage = true
  #shown = false
  #grayed = false
  #looksGray = false
  #node?: NodeHost
  #nodeBehind?: NodeHost

  constructor() {
    super()
    this.on('added', this.followParent, this)
    this.on('removed', this.followParent, this)
  }

  /** It is seen when the code wants it and the current pages agree. Otherwise it takes no room. */
  override get visible() {
    return super.visible
  }
  override set visible(visible) {
    this.#wanted = visible
    this.#updateVisible()
  }

  /** Set by the pages of the component's controllers. */
  set onPage(onPage: boolean) {
    this.#onPage = onPage
    this.#updateVisible()
  }

  /** True while it and everything around it is visible and on the screen. */
  get shown() {
    return this.#shown
  }

  /** Grey, with all views in it, but still tappable. */
  get grayed() {
    return this.#grayed
  }
  set grayed(grayed) {
    this.#grayed = grayed
    this.followParent()
  }

  /** A node of the engine, as large as the view, with (0, 0) in its middle. Its children lie over the view. */
  get node() {
    this.#node ??= hostNodes(this, 'front')
    return this.#node
  }

  /** The same behind the view's content. */
  get nodeBehind() {
    this.#nodeBehind ??= hostNodes(this, 'behind')
    return this.#nodeBehind
  }

  /** Destroys everything in it too. It leaves the screen first, so that its hooks still find it whole. */
  override destroy() {
    if (this.destroyed) return
    this.removeFromParent()
    super.destroy({ children: true, context: true })
  }

  /** It has come to be shown: the place to add listeners and timers. */
  protected onEnable() {}
  protected onDisable() {}

  /** Each view draws itself grey: a filter would cost a pass of its own for every cell of a list. */
  protected get looksGray() {
    return this.#looksGray
  }
  protected onGrayChange() {}

  protected isPlaceShown() {
    return this.parent instanceof View && this.parent.#shown
  }

  /** Works out `shown` and `looksGray` here and below, and calls the hooks where they changed. */
  protected followParent() {
    const looksGray = this.#grayed || (this.parent instanceof View && this.parent.#looksGray)
    const shown = this.visible && this.isPlaceShown()
    const grayChanged = looksGray !== this.#looksGray && !this.destroyed
    const shownChanged = shown !== this.#shown
    this.#looksGray = looksGray
    this.#shown = shown

    if (grayChanged) this.onGrayChange()
    if (shownChanged) {
      this.emit(shown ? 'shown' : 'hidden')
      guarded(shown ? this.onEnable : this.onDisable, this)
    }
    if (!grayChanged && !shownChanged) return
    for (const child of [...this.children]) if (child instanceof View) child.followParent()
  }

  #updateVisible() {
    const visible = this.#wanted && this.#onPage
    if (visible === super.visible) return
    super.visible = visible
    this.sizeChanged()
    this.followParent()
  }
}

/** What lists and scroll boxes have in common: content that moves behind a window. */
import { Graphics } from 'pixi.js'
import type { Axis } from '../shared/layout.ts'
import { arrangeNow } from '../view/arranging.ts'
import { View } from '../view/View.ts'
import { Scroller } from './Scroller.ts'

export abstract class ScrollView extends View {
  override opaque = true
  onScroll?: () => void

  protected readonly scroller: Scroller = new Scroller(this, {
    axis: () => this.axis,
    end: () => this.end,
    page: () => this.page,
    moved: () => {
      this.followsEnd &&= this.atEnd
      this.showContent()
      this.onScroll?.()
    },
  })
  protected followsEnd = false
  #window?: Graphics

  /** Whether finger and wheel move it. */
  get scrollable() {
    return this.scroller.enabled
  }
  set scrollable(scrollable) {
    this.scroller.enabled = scrollable
  }

  /** Pixels from the start. */
  get scrollPosition() {
    return this.scroller.position
  }

  get atEnd() {
    return this.scroller.position >= this.end - 1
  }

  scrollTo(position: number, animated = false) {
    arrangeNow()
    this.followsEnd = false
    this.scroller.scrollTo(position, animated)
  }

  scrollBy(distance: number, animated = false) {
    this.scrollTo(this.scroller.destination + distance, animated)
  }

  /** Goes to the end and stays there, also when the content grows, until somebody scrolls away. */
  scrollToEnd() {
    this.scrollTo(Number.POSITIVE_INFINITY)
    this.followsEnd = true
    this.showContent()
  }

  protected abstract get axis(): Axis
  protected abstract get content(): View
  protected abstract get contentLength(): number

  protected get page() {
    return 0
  }

  protected get viewLength() {
    return this.axis === 0 ? this.width : this.height
  }

  protected get end() {
    return Math.max(0, this.contentLength - this.viewLength)
  }

  protected keepPosition() {
    if (this.followsEnd) this.scroller.position = this.end
    else this.scroller.keepWithin()
  }

  protected showContent() {
    this.keepPosition()
    this.content.moveBy(this.axis, -this.scroller.position)
    this.#clip()
  }

  protected override onResize() {
    this.showContent()
  }

  /** Only content that is longer than its room needs a mask; masks cost drawing time. */
  #clip() {
    const isNeeded = this.end > 1
    if (isNeeded) this.#window ??= this.addChild(new Graphics({ eventMode: 'none' }).rect(0, 0, 1, 1).fill('white'))
    if (!this.#window) return
    this.#window.scale.set(this.width, this.height)
    this.#window.visible = isNeeded
    this.content.mask = isNeeded ? this.#window : null
  }
}

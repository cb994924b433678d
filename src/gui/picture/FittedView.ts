/** A view that shows something with a size of its own, and fits it into its place. */
import type { Axis, Pair } from '../shared/layout.ts'
import { View } from '../view/View.ts'

/** All but `stretch` keep the proportions. `shrink` is `inside` without enlarging; `cover` may stand over the edges. */
export type Fit = 'inside' | 'shrink' | 'cover' | 'stretch' | 'none'

export abstract class FittedView extends View {
  #fit: Fit = 'inside'
  #align: Pair = [0.5, 0.5]
  #sourceSize: Pair = [0, 0]

  get fit() {
    return this.#fit
  }
  set fit(fit) {
    this.#fit = fit
    this.onResize()
  }

  /** Where the content stands when it leaves room: 0 to 1 from the upper left. */
  get align() {
    return this.#align
  }
  set align(align) {
    this.#align = align
    this.onResize()
  }

  /** The content's own size. A view without a width or height takes it. */
  get sourceSize() {
    return this.#sourceSize
  }

  override naturalSize(axis: Axis) {
    return this.#sourceSize[axis]
  }

  protected setSourceSize(size: Pair) {
    this.#sourceSize = size
    if (this.rules.size.includes('content')) this.sizeChanged()
    this.onResize()
  }

  /** Where the content lies, and by how much it is enlarged. */
  protected get fitted() {
    const [width, height] = this.#sourceSize
    const ratios = [this.width / width || 0, this.height / height || 0]
    const inside = Math.min(...ratios)
    const scale = { inside, shrink: Math.min(1, inside), cover: Math.max(...ratios), none: 1, stretch: 0 }[this.#fit]
    const [scaleX, scaleY] = this.#fit === 'stretch' ? ratios : [scale, scale]
    const [x, y] = [(this.width - width * scaleX) * this.#align[0], (this.height - height * scaleY) * this.#align[1]]
    return { x, y, scaleX, scaleY }
  }
}

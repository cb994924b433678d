/** The place for a picture that the game sets. It keeps the picture's proportions. */
import type { Pair } from '../shared/layout.ts'
import { Picture } from './Picture.ts'

export class Loader extends Picture {
  /** Takes no room while it is empty: the icon of a button. */
  optional = false

  constructor() {
    super()
    this.fit = 'inside'
  }

  override get absent() {
    return super.absent || (this.optional && !this.url && !this.picture)
  }

  protected override setSourceSize(size: Pair) {
    super.setSourceSize(size)
    if (this.optional) this.sizeChanged()
  }
}

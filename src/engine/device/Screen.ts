/** The visible part of the world, in design pixels: at least 750 wide and at least 1200 high. */
import type { Rect } from '../geometry.ts'
import { Emitter } from '../scene/Emitter.ts'

const DESIGN = { width: 750, height: 1200 }
/** More is not seen on a phone, but costs memory and heat. */
const LARGEST_PIXEL_RATIO = 2

interface ScreenEdges {
  left: number
  top: number
  right: number
  bottom: number
}

/** In page pixels. */
interface PageSize {
  width: number
  height: number
  pixelRatio?: number
  unsafeEdges?: ScreenEdges
}

class VisibleScreen {
  readonly events = new Emitter<{ resize: [] }>()
  width = DESIGN.width
  height = DESIGN.height
  /** Page pixels for each design pixel. */
  scale = 1
  /** Drawn pixels for each page pixel. */
  pixelRatio = 1
  /** What notches, round corners and the home bar cover. */
  unsafeEdges: ScreenEdges = { left: 0, top: 0, right: 0, bottom: 0 }

  get safeArea(): Rect {
    const { left, top, right, bottom } = this.unsafeEdges
    return { x: left, y: bottom, width: this.width - left - right, height: this.height - top - bottom }
  }

  /** The engine calls it when the page changes; tests call it to choose a phone. */
  fit({ width, height, pixelRatio = 1, unsafeEdges }: PageSize) {
    if (width <= 0 || height <= 0) return
    const before = this.describe()
    const scale = Math.min(width / DESIGN.width, height / DESIGN.height)
    const design = (pagePixels = 0) => Math.round((pagePixels / scale) * 1e6) / 1e6
    const { left, top, right, bottom } = unsafeEdges ?? {}
    this.scale = scale
    this.width = design(width)
    this.height = design(height)
    this.pixelRatio = Math.min(pixelRatio, LARGEST_PIXEL_RATIO)
    this.unsafeEdges = { left: design(left), top: design(top), right: design(right), bottom: design(bottom) }
    if (this.describe() !== before) this.events.emit('resize')
  }

  private describe() {
    return JSON.stringify([this.width, this.height, this.scale, this.pixelRatio, this.unsafeEdges])
  }
}

export const Screen = new VisibleScreen()

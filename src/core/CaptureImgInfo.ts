/** A captured picture: a rectangle of a texture, whose pixels are read when they are first wanted. */
import type { RenderTexture } from 'pixi.js'
import { Camera, type Pixels, type Rect } from '../engine/index.ts'

export class CaptureImgInfo {
  #rect: Rect
  #data?: Pixels['data']

  constructor(
    public texture: RenderTexture | undefined,
    rect: Rect,
  ) {
    this.#rect = { ...rect }
  }

  /** Counted from the texture's lower left corner. */
  get rect() {
    return { ...this.#rect }
  }
  set rect({ x, y, width, height }) {
    const former = this.#rect
    if (x !== former.x || y !== former.y || width !== former.width || height !== former.height) this.forgetData()
    this.#rect = { x, y, width, height }
  }

  get width() {
    return this.#rect.width
  }

  get height() {
    return this.#rect.height
  }

  /** RGBA, top row first. Once read, it outlasts the texture. */
  get data() {
    return this.#data ?? this.getData()
  }

  /** Reads anew; without `flip` the bottom row comes first. */
  getData(flip = true) {
    if (this.texture)
      this.#data = Camera.read(this.texture, { rect: this.#rect, firstRow: flip ? 'top' : 'bottom' }).data
    this.#data ??= new Uint8ClampedArray(this.width * this.height * 4)
    return this.#data
  }

  /** For whoever has drawn into the texture again. */
  forgetData() {
    this.#data = undefined
  }

  getTexture() {
    return this.texture
  }

  destroyTexture() {
    this.texture?.destroy(true)
    this.texture = undefined
  }
}

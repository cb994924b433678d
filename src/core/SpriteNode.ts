/** Shows a picture at its own size. What is set before it has loaded takes effect then. */
import { PictureAsset, Sprite } from '../engine/index.ts'
import { type OnLoaded, ResNode } from './ResNode.ts'

export class SpriteNode extends ResNode<PictureAsset> {
  #sprite?: Sprite
  readonly #look = { flipX: false, gray: false }

  constructor(path: string, callback?: OnLoaded<SpriteNode>) {
    super(path, PictureAsset, callback)
  }

  /** None before it has loaded. `sprite.takeAnchor()` stands a building on its front corner. */
  get sprite() {
    return this.#sprite
  }

  setFlipX(flip: boolean) {
    this.#look.flipX = flip
    if (this.#sprite) this.#sprite.flipX = flip
  }

  setGray(gray: boolean) {
    this.#look.gray = gray
    if (this.#sprite) this.#sprite.gray = gray
  }

  /** 0xrrggbb. */
  setSpColor(color: number) {
    this.color = color
  }

  protected override onResLoaded(picture: PictureAsset) {
    super.onResLoaded(picture)
    this.#sprite ??= Object.assign(this.addComponent(Sprite), this.#look)
    this.#sprite.picture = picture
  }
}

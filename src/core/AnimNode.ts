/** Plays the pictures of an atlas under "anim/" in a loop, ten a second. Change that in the callback, not before. */
import { AtlasAsset, PictureSequence } from '../engine/index.ts'
import { type OnLoaded, ResNode } from './ResNode.ts'

export class AnimNode extends ResNode<AtlasAsset> {
  #sequence?: PictureSequence

  constructor(path: string, callback?: OnLoaded<AnimNode>) {
    super(path, AtlasAsset, callback)
  }

  setLoop(loop: boolean) {
    if (this.#sequence) this.#sequence.loop = loop
  }

  setSpeed(speed: number) {
    if (this.#sequence) this.#sequence.speed = speed
  }

  repeatCount(count: number) {
    if (this.#sequence) this.#sequence.repeatCount = count
  }

  protected override onResLoaded(atlas: AtlasAsset) {
    super.onResLoaded(atlas)
    this.#sequence ??= this.addComponent(PictureSequence)
    Object.assign(this.#sequence, { loop: true, speed: 1, atlas })
  }
}

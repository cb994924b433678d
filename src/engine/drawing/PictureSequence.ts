/** Shows the frames of an atlas one after the other, on its node's sprite. */
import type { AtlasAsset } from '../assets/AtlasAsset.ts'
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { Component } from '../scene/Component.ts'
import { exchangeRef } from './exchangeRef.ts'
import { Sprite } from './Sprite.ts'

const FRAMES_A_SECOND = 10

export class PictureSequence extends Component {
  speed = 1
  /** How often it plays before it stays on its last frame. */
  repeatCount = Number.POSITIVE_INFINITY
  private readonly sprite = this.node.getComponent(Sprite) ?? this.node.addComponent(Sprite)
  private frames: PictureFrame[] = []
  private seconds = 0
  #atlas?: AtlasAsset

  /** A new one plays from its beginning. */
  get atlas() {
    return this.#atlas
  }
  set atlas(atlas) {
    if (!this.isValid) return
    this.#atlas = exchangeRef(this.#atlas, atlas)
    this.frames = [...(atlas?.frames.values() ?? [])]
    this.seek(0)
  }

  get loop() {
    return this.repeatCount === Number.POSITIVE_INFINITY
  }
  set loop(loop) {
    this.repeatCount = loop ? Number.POSITIVE_INFINITY : 1
  }

  /** Seconds of one round at speed 1. */
  get duration() {
    return this.frames.length / FRAMES_A_SECOND
  }

  seek(seconds: number) {
    const { frames, sprite } = this
    this.seconds = seconds
    const shown = Math.min(Math.floor(seconds * FRAMES_A_SECOND + 1e-6), frames.length * this.repeatCount - 1)
    sprite.picture = frames[shown % frames.length]
  }

  override update(seconds: number) {
    this.seek(this.seconds + seconds * this.speed)
  }

  override onDestroy() {
    this.#atlas = exchangeRef(this.#atlas, undefined)
  }
}

/** Moves its node and those below it by key frames. It has one clip, which starts by itself. */
import type { Keys } from '../formats/Keys.ts'
import type { ClipData, ClipProperty } from '../formats/PrefabData.ts'
import { Component } from '../scene/Component.ts'
import { Emitter } from '../scene/Emitter.ts'
import type { Node } from '../scene/Node.ts'
import { valueAt } from '../skeleton/valueAt.ts'

export class Animation extends Component {
  /** A loop never finishes. `events.off('finished')` drops all listeners. */
  readonly events = new Emitter<{ finished: [] }>()
  #clip?: ClipData
  private tracks: [target: Node, property: ClipProperty, keys: Keys][] = []
  private seconds = 0
  private isPlaying = false

  /** The nodes that it names must be there when it is given. */
  get clip() {
    return this.#clip
  }
  set clip(clip) {
    this.#clip = clip
    this.tracks = Object.entries(clip?.tracks ?? {}).flatMap(([path, track]) => {
      const target = path ? this.node.find(path) : this.node
      if (!target) throw new Error(`The clip of "${this.node.name}" moves "${path}", which is not there`)
      return Object.entries(track).map(([property, keys]) => [target, property as ClipProperty, keys])
    })
    this.play()
  }

  /** From the beginning. Time passes only while the node is active in the scene. */
  play() {
    this.isPlaying = !!this.#clip
    this.seek(0)
  }

  seek(seconds: number) {
    this.seconds = this.#clip?.loop ? seconds % this.#clip.seconds : seconds
    for (const [target, property, keys] of this.tracks) target[property] = valueAt(keys, this.seconds)
  }

  override update(seconds: number) {
    if (!this.isPlaying || !this.#clip) return
    this.seek(this.seconds + seconds)
    if (this.seconds < this.#clip.seconds) return
    this.isPlaying = false
    this.events.emit('finished')
  }
}

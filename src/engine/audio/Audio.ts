/** Plays sounds and knows them by id. Web Audio directly: it loops without a gap, and a library would weigh more. */
import type { SoundAsset } from '../assets/SoundAsset.ts'
import { guarded } from '../scene/guarded.ts'
import { createAudioContext } from './createAudioContext.ts'
import { Voice } from './Voice.ts'

/** Milliseconds. Enough for the touch that unlocks the sound to be heard itself. */
const LONGEST_WAIT = 300

interface PlayOptions {
  loop?: boolean
  /** 0 to 1. */
  volume?: number
  /** When a sound that does not loop is over, or was left out because sound is locked. Not after `stop`. */
  onEnd?(): void
}

class AudioPlayer {
  private context?: AudioContext
  private readonly voices = new Map<number, Voice>()
  private lastId = 0

  /** Until the first touch, and in the background, a loop waits; anything else is left out rather than come late. */
  play(sound: SoundAsset, { loop = false, volume = 1, onEnd }: PlayOptions = {}) {
    this.context ??= createAudioContext()
    const { context } = this
    const id = ++this.lastId
    const end = () => {
      if (!this.voices.has(id)) return
      this.stop(id)
      guarded(onEnd)
    }
    this.voices.set(id, new Voice(context, sound, { loop, volume, onEnd: end }))
    const isLocked = () => context.state !== 'running'
    if (!loop && isLocked()) setTimeout(() => isLocked() && end(), LONGEST_WAIT)
    return id
  }

  stop(id: number) {
    this.voices.get(id)?.stop()
    this.voices.delete(id)
  }

  stopAll() {
    for (const id of this.voices.keys()) this.stop(id)
  }

  pause(id: number) {
    this.voices.get(id)?.pause()
  }

  resume(id: number) {
    this.voices.get(id)?.resume()
  }

  setVolume(id: number, volume: number) {
    const voice = this.voices.get(id)
    if (voice) voice.volume = volume
  }
}

export const Audio = new AudioPlayer()

/** One sound while it plays or pauses. */
import type { SoundAsset } from '../assets/SoundAsset.ts'

/** Seconds in which a new volume is mostly reached: a leap would click. */
const GLIDE = 0.01

export interface VoiceOptions {
  loop: boolean
  volume: number
  onEnd(): void
}

export class Voice {
  private readonly gain: GainNode
  /**
   * Set while it plays, undefined while it pauses. A source node can be started only once, so
   * `resume` makes a new one, while `gain` stays and keeps the volume.
   */
  private source?: AudioBufferSourceNode
  /** Where in the sound it went on, and when by the context's clock. */
  private position: number
  private resumedAt = 0

  constructor(
    private readonly context: BaseAudioContext,
    private readonly sound: SoundAsset,
    private readonly options: VoiceOptions,
  ) {
    this.gain = new GainNode(context, { gain: options.volume })
    this.gain.connect(context.destination)
    this.position = options.loop ? this.circle.start : 0
    this.resume()
  }

  set volume(volume: number) {
    this.gain.gain.setTargetAtTime(volume, this.context.currentTime, GLIDE)
  }

  resume() {
    if (this.source) return
    const { start: loopStart, end: loopEnd } = this.circle
    const { loop, onEnd } = this.options
    this.source = new AudioBufferSourceNode(this.context, { buffer: this.sound.buffer, loop, loopStart, loopEnd })
    this.source.onended = onEnd
    this.source.connect(this.gain)
    this.source.start(0, this.position)
    this.resumedAt = this.context.currentTime
  }

  pause() {
    if (!this.source) return
    // Stopping a source also fires `ended`, which would pass for the sound's own end.
    this.source.onended = null
    this.source.stop()
    this.source.disconnect()
    this.source = undefined
    const { start, end } = this.circle
    const reached = this.position + this.context.currentTime - this.resumedAt
    // A loop may have gone round many times: with a circle from 1 to 3 and 6 reached, it goes on
    // at 1 + (5 % 2) = 2. The clock stands while the context is suspended, so that time does not
    // count.
    this.position = this.options.loop ? start + ((reached - start) % (end - start)) : reached
  }

  /**
   * `pause` silences the source without calling `onEnd`; then the gain lets go of the loudspeaker.
   */
  stop() {
    this.pause()
    this.gain.disconnect()
  }

  private get circle() {
    return this.sound.loop ?? { start: 0, end: this.sound.buffer.duration }
  }
}

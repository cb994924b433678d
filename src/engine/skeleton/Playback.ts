/** The clock of one running animation: it reports each event once a round, and the end of each round. */
import type { Clip } from './Clip.ts'

interface Options {
  loop: boolean
  onEvent: (name: string, text: string) => void
  onComplete: (() => void) | undefined
}

export class Playback {
  seconds = 0
  /** False once it has played to its end or was replaced; a listener may replace it in the middle of a step. */
  running = true
  onComplete: Options['onComplete']
  private nextEvent = 0

  constructor(
    readonly name: string,
    readonly clip: Clip,
    private readonly options: Options,
  ) {
    this.onComplete = options.onComplete
  }

  advance(seconds: number) {
    const length = this.clip.seconds
    this.seconds += seconds
    while (this.running) {
      this.reportEvents()
      if (!this.running || this.seconds < length) return
      this.endRound()
      this.onComplete?.()
    }
  }

  /** Jumps without reporting what lies between; events at that very time are still to come. */
  seek(seconds: number) {
    const { events, seconds: length } = this.clip
    const from = Math.max(0, seconds)
    this.seconds = this.repeats ? from % length : Math.min(from, length)
    this.nextEvent = events.filter(([time]) => time < this.seconds).length
    this.running ||= this.seconds < length
  }

  /** A loop of no length is a still picture. */
  private get repeats() {
    return this.options.loop && this.clip.seconds > 0
  }

  private reportEvents() {
    const { events } = this.clip
    while (this.running && this.nextEvent < events.length && events[this.nextEvent][0] <= this.seconds) {
      const event = events[this.nextEvent++]
      this.options.onEvent(event[1], event[2] ?? '')
    }
  }

  private endRound() {
    if (this.repeats) {
      this.seconds -= this.clip.seconds
      this.nextEvent = 0
    } else {
      this.seconds = this.clip.seconds
      this.running = false
    }
  }
}

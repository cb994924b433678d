/** A small key-frame animation of a component's elements, as written with <animate>. */
import type { TrackData } from '../shared/data.ts'
import type { View } from '../view/View.ts'
import { Frames } from './Frames.ts'

export interface PlayOptions {
  /** How often; -1 for ever. */
  times?: number
  /** Seconds before it begins. */
  delay?: number
  reversed?: boolean
  onEnd?: () => void
}

const EASES: Record<string, (t: number) => number> = {
  linear: t => t,
  in: t => t * t,
  out: t => 1 - (1 - t) * (1 - t),
  inOut: t => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t)),
  back: t => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
}

export class Transition {
  /** Seconds of one run. */
  readonly length: number

  private time = 0
  private options: PlayOptions = {}
  private readonly tracks: { view: View; track: TrackData }[]
  private readonly frames = new Frames(seconds => this.advance(seconds))

  constructor(
    private readonly component: View,
    tracks: TrackData[],
  ) {
    this.tracks = tracks.map(track => ({
      track,
      view: track.target.reduce<View>((view, index) => view.items[index], component),
    }))
    this.length = Math.max(...tracks.map(({ start, time }) => start + time))
  }

  get playing() {
    return this.frames.isRunning
  }

  /** Begins anew; the `onEnd` of a run that it interrupts is dropped. */
  play(options: PlayOptions = {}) {
    this.options = options
    this.time = -(options.delay ?? 0)
    this.show(0)
    this.frames.start()
  }

  /** Stays as it is, or jumps to its end. `onEnd` is not called. */
  stop(toEnd = false) {
    if (!this.playing) return
    this.frames.stop()
    if (toEnd) this.show(this.length)
  }

  private advance(seconds: number) {
    const { times = 1, onEnd } = this.options
    if (this.component.destroyed) return this.stop()
    // A closed window is kept for a long time; what it repeats for ever rests meanwhile.
    if (times < 0 && !this.component.shown) return

    this.time += seconds
    const hasEnded = times >= 0 && this.time >= this.length * times - 1e-9
    this.show(hasEnded ? this.length : Math.max(0, this.time) % this.length)
    if (!hasEnded) return

    this.stop()
    onEnd?.()
  }

  private show(time: number) {
    const moment = this.options.reversed ? this.length - time : time
    const touched = new Set<string>()

    for (const { view, track } of this.tracks) {
      // Of several tracks for the same property, the last one that has begun counts.
      const key = `${view.uid}${track.property}`
      if (view.destroyed || (moment < track.start && touched.has(key))) continue
      touched.add(key)
      setProperty(view, track.property, valueAt(track, moment))
    }
  }
}

function valueAt({ values, start, time, ease = 'linear' }: TrackData, moment: number) {
  const progress = Math.min(1, Math.max(0, (moment - start) / time))
  const position = EASES[ease](progress) * (values.length - 1)
  const index = Math.min(values.length - 2, Math.max(0, Math.floor(position)))
  return values[index] + (values[index + 1] - values[index]) * (position - index)
}

function setProperty(view: View, property: TrackData['property'], value: number) {
  if (property === 'x') view.moveBy(0, value)
  else if (property === 'y') view.moveBy(1, value)
  else if (property === 'scale') view.scale.set(value)
  else view[property === 'rotation' ? 'angle' : 'alpha'] = value
}

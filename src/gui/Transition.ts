/** A small key-frame animation of a component's elements, as written with <animate>. */
import { Ticker } from 'pixi.js'
import type { Component } from './Component.ts'
import type { TrackData } from './shared/data.ts'
import type { View } from './View.ts'

export interface PlayOptions {
  /** How often; -1 for ever. */
  times?: number
  /** Seconds before it begins. */
  delay?: number
  reversed?: boolean
  /**
   * Called after the last run, but not when `stop` ends the animation early.
   */
  onEnd?: () => void
}

const EASES: Record<string, (t: number) => number> = {
  linear: t => t,
  in: t => t * t,
  out: t => 1 - (1 - t) * (1 - t),
  inOut: t => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t)),
  // Overshoots before it settles: 0.6 gives about 1.1, and 1 gives exactly 1.
  back: t => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
}

export class Transition {
  /** Seconds of one run. */
  readonly length: number
  playing = false

  /**
   * Seconds since the start, counted on through all runs; negative during the delay.
   */
  private time = 0
  private options: PlayOptions = {}
  private readonly tracks: { view: View; track: TrackData }[]

  constructor(component: Component, tracks: TrackData[]) {
    // `target` is a path of indexes through `items`: [1, 0] is the first item of the second item,
    // an empty path the component itself.
    this.tracks = tracks.map(track => ({
      track,
      view: track.target.reduce<View>((view, index) => view.items[index], component),
    }))
    this.length = Math.max(...tracks.map(({ start, time }) => start + time))
  }

  play(options: PlayOptions = {}) {
    this.options = options
    this.time = -(options.delay ?? 0)
    for (const { view, track } of this.tracks) {
      // Done at each start, because the centre depends on the present size.
      if (track.property === 'scale' || track.property === 'rotation') view.aboutCentre()
    }

    // The first picture shows at once, even during a delay.
    this.show(0)
    if (!this.playing) Ticker.shared.add(this.advance, this)
    this.playing = true
  }

  /** Stays as it is, or jumps to its end. */
  stop(toEnd = false) {
    if (!this.playing) return
    this.playing = false
    Ticker.shared.remove(this.advance, this)
    // Reversed, the end is the moment 0.
    if (toEnd) this.show(this.length)
  }

  private advance(ticker: Ticker) {
    const { times = 1, onEnd } = this.options
    if (this.tracks.some(({ view }) => view.destroyed)) return this.stop()

    this.time += ticker.deltaMS / 1000
    const ended = times >= 0 && this.time >= this.length * times

    // With a length of 0.5, the time 1.2 is 0.2 into the third run. The end needs its own case, as
    // the remainder there would be 0, the beginning.
    this.show(ended ? this.length : Math.max(0, this.time) % this.length)
    if (!ended) return

    // Stopped before the call, so that `onEnd` may play it again.
    this.stop()
    onEnd?.()
  }

  private show(time: number) {
    const moment = this.options.reversed ? this.length - time : time
    const touched = new Set<string>()

    for (const { view, track } of this.tracks) {
      // Of several tracks for the same property, the last one that has begun counts.
      const key = `${view.uid}${track.property}`
      // The first track of a property applies even before its start and holds its first value;
      // later ones wait for theirs.
      if (moment < track.start && touched.has(key)) continue
      touched.add(key)
      setProperty(view, track.property, valueAt(track, moment))
    }
  }
}

function valueAt({ values, start, time, ease = 'linear' }: TrackData, moment: number) {
  const progress = Math.min(1, Math.max(0, (moment - start) / time))
  // Three values at progress 0.75 give 1.5, halfway between the second and the third. At least two
  // values are needed.
  const position = EASES[ease](progress) * (values.length - 1)
  // Held at the last pair, so that progress 1 and an overshoot still have a next value.
  const index = Math.min(values.length - 2, Math.max(0, Math.floor(position)))
  return values[index] + (values[index + 1] - values[index]) * (position - index)
}

function setProperty(view: View, property: TrackData['property'], value: number) {
  switch (property) {
    case 'x':
      // An offset from the place in the layout, so 0 is the element's own place.
      return view.moveBy(0, value)
    case 'y':
      return view.moveBy(1, value)
    case 'scale':
      return view.scale.set(value)
    case 'rotation':
      view.angle = value
      return
    case 'alpha':
      view.alpha = value
  }
}

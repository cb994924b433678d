/** The ways in which a value moves. */
import type { Keys } from '../../../src/engine/formats/Keys.ts'
import { valueAt } from '../../../src/engine/skeleton/valueAt.ts'
import type { Motion } from './Effect.ts'

export const keys =
  (...list: Keys): Motion =>
  seconds =>
    valueAt(list, seconds)

/** From one value to another, slowing down. */
export const glide = (from: number, to: number, seconds: number) => keys([0, from, 'out'], [seconds, to])

/** From nothing to a little too much, and back to `size`. */
export const pop = (seconds = 0.35, size = 1) =>
  keys([0, 0, 'out'], [seconds * 0.5, size * 1.2, 'smooth'], [seconds * 0.78, size * 0.95, 'smooth'], [seconds, size])

/** Quickly up to `peak`, slowly back to nothing. */
export const flare = (seconds: number, peak = 1) => keys([0, 0, 'out'], [seconds * 0.25, peak, 'smooth'], [seconds, 0])

/** Fades in, stays, and has faded out after `seconds`. */
export const visit = (seconds: number, fade = 0.15) => keys([0, 0], [fade, 1], [seconds - fade, 1], [seconds, 0])

/** From one value to the other and back, for ever. */
export const swing =
  (from: number, to: number, period: number): Motion =>
  seconds =>
    from + ((to - from) * (1 - Math.cos((2 * Math.PI * seconds) / period))) / 2

/** What a push at `start` does: three swings around `rest`, each smaller, over after `seconds`. */
export const wobble =
  (reach: number, { start = 0, seconds = 0.8, rest = 0 } = {}): Motion =>
  time => {
    const part = Math.min(1, Math.max(0, (time - start) / seconds))
    return rest + reach * Math.sin(part * 5 * Math.PI) * (1 - part) ** 2
  }

export const sum =
  (...motions: Motion[]): Motion =>
  seconds =>
    motions.reduce((total, motion) => total + motion(seconds), 0)

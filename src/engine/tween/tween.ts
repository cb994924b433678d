/** Changes numbers of a node, a view or any object over time: `tween(node).to(0.3, { y: 100 }).call(done).start()`. */
import type { Point } from '../geometry.ts'
import { type Action, BUSY, type Playing, repeated, sequence, timed, together } from './actions.ts'
import { Tweens } from './Tweens.ts'

type Numbers<Target> = { [Key in keyof Target as Target[Key] extends number ? Key : never]?: number }
type Movable = Point & { setPosition?(x: number, y: number): void }

export const tween = <Target extends object>(target: Target) => new Tween(target)

/** It ends by itself when its target is a node or a view that has been destroyed. */
export class Tween<Target extends object> {
  private actions: Action[] = []
  private playing?: Playing

  constructor(readonly target: Target) {}

  /** From the values that the target has when this step begins. */
  to(seconds: number, values: Numbers<Target>, easing?: Easing) {
    const target = this.target as Record<string, number>
    return this.step(seconds, easing, () => {
      const ways = Object.entries(values as Record<string, number>).map(([key, to]) => ({ key, from: target[key], to }))
      return share => {
        for (const { key, from, to } of ways) target[key] = from * (1 - share) + to * share
      }
    })
  }

  /** Along a cubic Bézier curve that begins where the target is. */
  bezierTo(this: Tween<Target & Movable>, seconds: number, [b, c, d]: [Point, Point, end: Point], easing?: Easing) {
    return this.step(seconds, easing, () => {
      const a = { x: this.target.x, y: this.target.y }
      return share => {
        const rest = 1 - share
        const along = (axis: 'x' | 'y') =>
          rest ** 3 * a[axis] + 3 * rest * share * (rest * b[axis] + share * c[axis]) + share ** 3 * d[axis]
        moveTo(this.target, along('x'), along('y'))
      }
    })
  }

  /** One parabola, `height` above the straight way to `end`; without an end it lands where it took off. */
  jump(this: Tween<Target & Movable>, seconds: number, height: number, end?: Point) {
    return this.step(seconds, 'linear', () => {
      const { x, y } = this.target
      const to = end ?? { x, y }
      return share =>
        moveTo(this.target, x + (to.x - x) * share, y + (to.y - y) * share + 4 * height * share * (1 - share))
    })
  }

  /** Calls back in every frame with the share of the way, 0 to 1. */
  during(seconds: number, onStep: (share: number) => void, easing?: Easing) {
    return this.step(seconds, easing, () => onStep)
  }

  wait(seconds: number) {
    return this.during(seconds, () => {})
  }

  call(callback: () => void) {
    return this.during(0, () => callback())
  }

  /** Plays tweens that were not started side by side, and goes on when the longest is done. */
  parallel(...tweens: Tween<object>[]) {
    this.actions.push(together(tweens.map(other => sequence(other.actions))))
    return this
  }

  /** Plays everything before this call so many times; for ever without a number. */
  repeat(times = Infinity) {
    this.actions = [repeated(sequence(this.actions), times)]
    return this
  }

  start() {
    const playing = sequence(this.actions)(() => this.playing !== playing || isGone(this.target))
    this.playing = playing
    Tweens.add(this)
    return this
  }

  stop() {
    this.playing = undefined
    Tweens.remove(this)
  }

  /** Jumps to the end: final values are set, callbacks run. */
  finish() {
    this.advance(Infinity)
  }

  /** For `Tweens`. One that throws is logged and stopped. */
  advance(seconds: number) {
    const { playing } = this
    // Its own callback may ask to finish it; it must not be entered twice.
    if (!playing || advancing.has(playing)) return
    advancing.add(playing)
    let isDone = true
    try {
      isDone = playing(seconds) !== BUSY || seconds === Infinity || isGone(this.target)
    } catch (error) {
      console.error(error)
    }
    advancing.delete(playing)
    if (isDone && this.playing === playing) this.stop()
  }

  private step(seconds: number, easing: Easing = 'linear', begin: () => (share: number) => void) {
    const ease = typeof easing === 'string' ? EASES[easing] : easing
    const action = timed(seconds, () => {
      const apply = begin()
      return time => apply(ease(time))
    })
    this.actions.push(action)
    return this
  }
}

const advancing = new WeakSet<Playing>()

const isGone = (target: { isValid?: boolean; destroyed?: boolean }) =>
  target.isValid === false || target.destroyed === true

function moveTo(target: Movable, x: number, y: number) {
  if (target.setPosition) target.setPosition(x, y)
  else Object.assign(target, { x, y })
}

/** The shapes of a movement: from the share of the time that has passed to the share of the way. */
const EASES = {
  linear: (time: number) => time,
  cubicOut: (time: number) => 1 - (1 - time) ** 3,
  quartInOut: (time: number) => (time < 0.5 ? 8 * time ** 4 : 1 - 8 * (1 - time) ** 4),
  circIn: (time: number) => 1 - Math.sqrt(1 - time ** 2),
  circOut: (time: number) => Math.sqrt(1 - (1 - time) ** 2),
}

/** One of these by name, or a function of the same kind. */
export type Easing = keyof typeof EASES | ((time: number) => number)

/** Counts from one number to another in even steps, such as the coins in a text. */
export interface ValueTween {
  from: number
  to: number
  seconds: number
  onStep(value: number): void
  onEnd?(): void
}

/** What runs on `target` is first ended with its final value. */
export function tweenValue(target: object, { from, to, seconds, onStep, onEnd }: ValueTween) {
  Tweens.finishAll(target)
  return tween(target)
    .during(seconds, share => onStep(from * (1 - share) + to * share))
    .call(() => onEnd?.())
    .start()
}

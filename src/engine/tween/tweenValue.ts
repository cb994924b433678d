/** Counts from one number to another in even steps, such as the coins in a text. */
import { Tweens } from './Tweens.ts'
import { tween } from './tween.ts'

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

/** What tweens are made of. Our own: they must end with their node and run on the engine's clock, and they are tiny. */

/** Plays `seconds` more. It answers the seconds left over when it is done, and `BUSY` until then. */
export type Playing = (seconds: number) => number
/** Begins when its turn has come. `isOver` tells that the tween was stopped, perhaps by its own callback. */
export type Action = (isOver: () => boolean) => Playing

export const BUSY = -1
/** Thirty frames of 1/30 s fall short of a second by a rounding error. */
const ROUNDING = 1e-9

/** `begin` notes where things are and answers what to do at each share of the time, 0 to 1. */
export function timed(duration: number, begin: () => (time: number) => void): Action {
  return () => {
    const apply = begin()
    let passed = 0
    return seconds => {
      passed += seconds
      const isDone = passed >= duration - ROUNDING
      apply(isDone ? 1 : passed / duration)
      return isDone ? Math.max(0, passed - duration) : BUSY
    }
  }
}

export function sequence(actions: Action[]): Action {
  return isOver => {
    let index = 0
    let current: Playing | undefined
    return seconds => {
      let left = seconds
      for (; index < actions.length; index++) {
        if (isOver()) return BUSY
        current ??= actions[index](isOver)
        left = current(left)
        if (left === BUSY) return BUSY
        current = undefined
      }
      return left
    }
  }
}

export function together(actions: Action[]): Action {
  return isOver => {
    const playing = new Set(actions.map(action => action(isOver)))
    return seconds => {
      let least = seconds
      for (const play of playing) {
        const left = play(seconds)
        if (left !== BUSY) playing.delete(play)
        least = Math.min(least, left)
      }
      return least
    }
  }
}

export function repeated(action: Action, times: number): Action {
  return isOver => {
    let rounds = 0
    let current: Playing | undefined
    return seconds => {
      let left = seconds
      while (rounds < times) {
        const before = current ? Number.NaN : left
        current ??= action(isOver)
        left = current(left)
        if (left === BUSY) return BUSY
        current = undefined
        rounds++
        // Endless rounds that take no time would never let the frame end.
        if (times === Infinity && left === before) return BUSY
      }
      return left
    }
  }
}

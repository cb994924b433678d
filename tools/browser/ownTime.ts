/**
 * Gives a page a time of its own, for tests: it never lags behind the real one, but runs ahead while the player only waits
 * for something to move. Playwright's own clock needs a call for each frame, which takes longer than the frame.
 */
import type { Page } from 'playwright-core'

declare global {
  /** In such a page: plays the next frame now, as if so many milliseconds had passed. */
  var runAhead: ((milliseconds: number) => void) | undefined
}

export function giveOwnTime(page: Page) {
  return page.addInitScript(() => {
    const FRAME_MS = 33
    const callbacks = new Map<number, FrameRequestCallback>()
    const [now, date] = [performance.now.bind(performance), Date.now]
    let [ahead, lastId, timer] = [0, 0, 0]

    performance.now = () => now() + ahead
    Date.now = () => date() + Math.round(ahead)
    // Before anybody reads it: a touch keeps the time at which it was made.
    const stamp = (event: Event) => Object.defineProperty(event, 'timeStamp', { value: event.timeStamp + ahead })
    addEventListener('pointerdown', stamp, true)

    const runFrame = () => {
      clearTimeout(timer)
      timer = 0
      const due = [...callbacks.values()]
      callbacks.clear()
      for (const callback of due) callback(performance.now())
    }
    globalThis.requestAnimationFrame = callback => {
      // Nobody sees the page, so its frames need not wait for the browser's.
      timer ||= setTimeout(runFrame, FRAME_MS) as unknown as number
      callbacks.set(++lastId, callback)
      return lastId
    }
    globalThis.cancelAnimationFrame = id => void callbacks.delete(id)
    globalThis.runAhead = milliseconds => {
      ahead += milliseconds
      runFrame()
    }
  })
}

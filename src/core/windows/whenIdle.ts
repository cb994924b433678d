/** Waits until the browser has nothing else to do. */

/** A busy phone is never idle, and Safari does not tell when it is. */
const LONGEST_WAIT_MS = 100

export function whenIdle() {
  return new Promise(resolve => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(resolve, { timeout: LONGEST_WAIT_MS })
    else setTimeout(resolve, LONGEST_WAIT_MS)
  })
}

/** Fetches code a few pieces at a time, whenever the browser has nothing else to do. */
import { Log } from '../Log.ts'
import type { Lazy } from './Lazy.ts'

const AT_ONCE = 6

export async function loadWhenIdle(all: Lazy[]) {
  const waiting = all.filter(code => !code.isLoaded)
  while (waiting.length > 0) {
    await whenIdle()
    const results = await Promise.allSettled(waiting.splice(0, AT_ONCE).map(code => code.load()))
    const failure = results.find(result => result.status === 'rejected')
    if (failure) return Log.w('Windows could not be fetched ahead; each comes when it is opened:', failure.reason)
  }
}

/** A busy phone is never idle, and Safari does not tell when it is. */
const LONGEST_WAIT_MS = 100

/** Waits until the browser has nothing else to do. */
export function whenIdle() {
  return new Promise(resolve => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(resolve, { timeout: LONGEST_WAIT_MS })
    else setTimeout(resolve, LONGEST_WAIT_MS)
  })
}

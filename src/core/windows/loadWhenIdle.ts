/** Fetches code a few pieces at a time, whenever the browser has nothing else to do. */
import { Input } from '../../engine/index.ts'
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
/** After a touch the map glides on, and the next touch may follow. */
const REST_MS = 1000

/** Waits until nobody touches the screen and the browser has nothing else to do. */
export async function whenIdle() {
  while (Input.restsFor < REST_MS) await new Promise(resolve => setTimeout(resolve, REST_MS - Input.restsFor))
  await new Promise(resolve => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(resolve, { timeout: LONGEST_WAIT_MS })
    else setTimeout(resolve, LONGEST_WAIT_MS)
  })
}

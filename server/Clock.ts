/** The only sources of time for the game's rules, so that tests can set them. */
import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { uptime } from 'node:os'

export interface Clock {
  /** Whole seconds since 1970, as the machine's clock is set. */
  now(): number
  /**
   * Milliseconds that nobody can set, counted on while the machine sleeps, and what they are counted from. Without them, a
   * clock that is put forth can't be told from a pause.
   */
  count?(): { from: string; passed: number }
}

/** Where the machine's start has a name, a restarted server goes on with the same count. */
const from = nameOfMachineStart() ?? randomUUID()

export const systemClock: Clock = {
  now: () => Math.floor(Date.now() / 1000),
  count: () => ({ from, passed: Math.round(uptime() * 1000) }),
}

function nameOfMachineStart() {
  try {
    return readFileSync('/proc/sys/kernel/random/boot_id', 'utf8').trim()
  } catch {
    return undefined
  }
}

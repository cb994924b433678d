/** The only source of time for the game's rules, so that tests can set it. */
export interface Clock {
  /** Whole seconds since 1970. */
  now(): number
}

export const systemClock: Clock = { now: () => Math.floor(Date.now() / 1000) }

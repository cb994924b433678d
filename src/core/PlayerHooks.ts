/** What the native services and the reports ask about the player. The features fill it in their `init`. */
export interface LoginFacts {
  roleId: number
  account: string
  /** These two as the login request carried them. */
  platform: string
  channel: number
  /** The entry of the last login. */
  server?: { name: string; reportAddress: string; qq?: { key: string; url: string } }
}

interface Hooks {
  login?: () => LoginFacts
  role?: () => { name: string; level: number; diamonds: number }
  ads?: {
    hasAdTicket(): boolean
    /** Sends the request in `frame` as paid for. */
    reqGameWatchAds(adType: number, frame: Uint8Array): void
  }
}

export const PlayerHooks: Hooks = {}

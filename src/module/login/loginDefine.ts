/** The words of the login. */
import type { EventType } from '../../core/Define.ts'

/** Why the login window opens. */
export enum LoginType {
  /** The first opening after the start. */
  login = 0,
  logout = 1,
  /** The platform has switched to another account. */
  switch = 2,
}

/** The end of a step. With an error, `errorCode` is the server's, 0 if it has not answered, none if the player gave up. */
export type Done = (error?: Error, errorCode?: number) => void

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.AccessGame]: { roleID: number; token: string }
  }
}

/** Everything that the store keeps, by kind. Records are plain JSON: no Map, Set, Date or class. */
import type { Role } from './Role.ts'

export interface Stored {
  /** By the name that the player types. */
  account: Account
  /** By role id. */
  role: Role
  /** By role id: the hash of the token of the latest login. */
  login: { tokenHash: string }
  /** By role id, once the player has given a real name. */
  identity: { birthday: string }
  /** One record, under `WORLD`. */
  world: World
}

export const WORLD = 0

interface Account {
  roleId: number
  password: PasswordHash
}

export interface PasswordHash {
  /** Kept with the hash, so that the cost of new ones can be raised. */
  cost: number
  salt: string
  hash: string
}

export interface World {
  /** When the server first ran on this folder. */
  openTime: number
  time?: {
    /** By how much the game's time leads the clock's. */
    lead: number
    /** A moment that it has not passed yet. */
    until: number
    /** The count that nobody can set, and what time it was in the game when that began, in milliseconds. */
    from?: string
    start?: number
  }
  /** Absent until the first account is made. */
  lastRoleId?: number
}

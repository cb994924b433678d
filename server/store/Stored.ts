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
  /** By how much the game's time leads the clock's, and a moment that it has not passed yet. */
  time?: { lead: number; until: number }
  /** Absent until the first account is made. */
  lastRoleId?: number
}

/** Tokens that open the game service. Only the hash of a role's latest one is stored. */
import { createHash, randomBytes } from 'node:crypto'
import type { Records } from '../store/Records.ts'

export const RoleTokens = {
  /** The role's earlier token is void from now on. */
  issue(records: Records, roleId: number): string {
    const token = randomBytes(32).toString('base64url')
    records.set('login', roleId, { tokenHash: hashOf(token) })
    return token
  },

  isValid(records: Records, roleId: number, token: string): boolean {
    return records.get('login', roleId)?.tokenHash === hashOf(token)
  },
}

/** A quick hash will do, since 256 random bits can't be guessed. */
const hashOf = (token: string) => createHash('sha256').update(token).digest('base64')

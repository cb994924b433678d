/** A role's ties to others. They lie beside the role, so that others can change them without opening it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Surroundings } from '../../game/Player.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** By role id. */
    circle: Circle
  }
}

export interface Circle {
  /** Oldest first, like all lists here. */
  friends: Friendship[]
  applicants: number[]
  blocked: number[]
  loans: Proto.Friend.RecordData[]
  /** Kept apart from the friendships, so that parting and meeting again renews nothing. */
  daily: { givenTo: number[]; collections: number; liked: number[] }
}

/** Each of the two has one, with the same intimacy. */
export interface Friendship {
  roleId: number
  intimacy: number
  /** Given by that friend, and not collected yet. */
  coins: number
}

/** For a role that is known to exist. */
export function circleOf({ records }: Surroundings, roleId: number): Circle {
  const stored = records.get('circle', roleId)
  if (stored) return stored
  const circle = {
    friends: [],
    applicants: [],
    blocked: [],
    loans: [],
    daily: { givenTo: [], collections: 0, liked: [] },
  }
  records.set('circle', roleId, circle)
  return circle
}

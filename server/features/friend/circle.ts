/** A role's ties to others, and the numbers that limit them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { setting } from '../../../tables/setting.ts'
import type { Surroundings } from '../../game/Player.ts'

declare module '../../store/Stored.ts' {
  interface Stored {
    /** By role id. */
    circle: Circle
  }
}

/** A role's ties to others. They lie beside the role, so that others can change them without opening it. */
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
export const circleOf = ({ records }: Surroundings, roleId: number): Circle =>
  records.ensure('circle', roleId, () => ({
    friends: [],
    applicants: [],
    blocked: [],
    loans: [],
    daily: { givenTo: [], collections: 0, liked: [] },
  }))

/** Whether either has blocked the other. */
export const areApart = (around: Surroundings, one: number, other: number) =>
  circleOf(around, one).blocked.includes(other) || circleOf(around, other).blocked.includes(one)

const [collectionsADay, giftsADay] = setting('coinGiftsADay')

/** The numbers of friendship: those of the settings, and the server's own where it is silent. */
export const FRIEND_RULES = {
  mostFriends: setting('mostFriends'),
  presents: setting('friendPresents'),
  collectionsADay,
  giftsADay,
  intimacyOfCoinGift: setting('intimacyPerCoinGift'),
  intimacyOfLoan: setting('intimacyPerLoan'),
  coinsOfLoan: setting('coinsPerLoan'),

  coinsOfGift: 100,
  loanSeconds: 24 * 3600,
  mostApplicants: 50,
  mostBlocked: 100,
  mostLoanRecords: 20,
  likesADay: 100,
  suggestions: 10,
  /** What fits into a message. */
  mostIntimacy: 2 ** 31 - 1,
}

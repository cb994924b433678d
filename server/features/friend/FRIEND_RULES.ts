/** The numbers of friendship: those of the `Global` table, and the server's own where it is silent. */
import { friendLimits } from '../../../rules/friend.ts'
import { Global, setting } from '../../../tables/data/settings.ts'

export const FRIEND_RULES = {
  ...friendLimits(Global),
  intimacyOfCoinGift: setting(93)[0],
  intimacyOfLoan: setting(96)[0],
  coinsOfLoan: setting(97)[0],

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

/** What client and server both know of lovers: the settings, and the numbers that messages carry. */

/** Rows of `Global`. */
export const LOVE_SETTING = {
  openingLevel: 102,
  rose: 103,
  divorcePrice: 104,
  intimacyOfDivorce: 105,
  restAfterDivorce: 106,
  buff: 107,
  intimacyToPropose: 109,
}

export enum SexType {
  none = 0,
  man = 1,
  woman = 2,
}

export enum LoveInviteType {
  normal = 1,
  /** No longer on offer. */
  broadcast = 2,
}

export enum LoveDivorceType {
  /** Costs diamonds and intimacy. */
  force = 1,
  /** Free, once the lover has been away for long. */
  miss = 2,
}

/** What client and server both know of lovers: the numbers that messages carry. */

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

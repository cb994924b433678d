/** The shop's own goods: how they are paid, and how much one purchase brings. */

/** `Mall.type` */
export enum MallPay {
  Advertisement = 1,
  Diamond = 2,
  /** A gift that is sold for money. */
  Recharge = 3,
}

/** By the level of the main house; the steps ascend. */
export function mallAmount({ num }: { num: readonly { level: number; num: number }[] }, houseLevel: number): number {
  return num.findLast(step => step.level <= houseLevel)?.num ?? 1
}

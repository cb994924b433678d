/** Why land can't be reclaimed yet, in the order of the tests. The numbers are also the codes of the refusal. */
export enum AreaLimitCode {
  none = 0,
  levelLimit = 1,
  goldLimit = 2,
  humanLimit = 3,
}

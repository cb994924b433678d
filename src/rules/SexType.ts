/** A player’s gender. */
export enum SexType {
  none = 0,
  man = 1,
  woman = 2,
}

/** Where a card is, as its record's `state` says. */
export enum CardState {
  Free = 0,
  onTruck = 2,
}

/** The state of a card that works in a building. */
export const IN_BUILDING = 1

/** How far an area is. One that is still locked usually has no record at all. */
export enum AreaStatus {
  lock = 0,
  unlocking = 1,
  finish = 2,
}

/** The priority of a window that opens by itself: the lower first. */
export enum WinAutoIndex {
  Other = 0,
  Rank = 1,
  Decoration = 2,
  Wonder = 3,
  Sign = 4,
}

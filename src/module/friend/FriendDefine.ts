/** The enumerations of the friends. */
export enum IntimacyState {
  /** The friend may still be given coins today. */
  notOperating = 0,
}

/** The pages of the friend window. */
export enum FriendTabIndex {
  friend = 0,
  add = 1,
}

/** The keys of the `Friend` red points that are no role ids. */
export enum FriendMark {
  lend = 2,
  collectAll = 3,
}

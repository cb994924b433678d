/** The keys of the `Friend` red points that are no role ids. */
export enum FriendMark {
  lend = 2,
  collectAll = 3,
}

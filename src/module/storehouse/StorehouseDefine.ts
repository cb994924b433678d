/** The tabs of the storehouse's window: all items, or those of one type. */
export enum TabType {
  All = 0,
  Type1 = 1,
  Type2 = 2,
}

/** The pages of the window that offers an extension. */
export enum StoreHouseAdType {
  forever = 0,
  temp = 1,
  autoForever = 2,
  autoTemp = 3,
}

/** The types of item as the storehouse names them, and the tabs of its window. */
export enum ItemType {
  All = 0,
  type1 = 1,
  type2 = 2,
}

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

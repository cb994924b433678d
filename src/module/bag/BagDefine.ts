/** The types of item as the bag names them, and the tabs of its window. */
export enum ItemType {
  All = 0,
  Currency = 1,
  Use = 2,
  Product = 3,
}

export enum TabType {
  All = 0,
  Type1 = 1,
  Type2 = 2,
}

/** How items are graded, found and shown. */
export enum ItemQuailty {
  White = 1,
  Green = 2,
  Blue = 3,
  Purple = 4,
  Orange = 5,
  Red = 6,
  Gold = 7,
  Nothing = 8,
}

export enum HeadFrameQuailty {
  White = 0,
  Green = 1,
  Blue = 2,
  Purple = 3,
  Orange = 4,
  Red = 5,
  Gold = 6,
}

/** The first element of an item's `get_jump`. */
export enum ItemJumpEnum {
  toBuild = 1,
  toTrain = 2,
  toTruck = 3,
}

/** What flies to its counter when it is gained. */
export enum GetEffectType {
  Exp = 1,
  Gold = 2,
  Diamond = 3,
  StoreHouse = 4,
  Bag = 5,
  ToTargetPos = 6,
  ToTargetOneByOne = 7,
}

export enum LackShowState {
  None = 0,
  Buy = 1,
  Get = 2,
  Produc = 3,
}

export enum LackState {
  Lack = 0,
  Full = 1,
  LackNoBt = 2,
  FullNoBt = 3,
  None = 4,
}

export enum CurrencyType {
  money = 1,
  diamond = 2,
}

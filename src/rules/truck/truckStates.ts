/** The numbers in the `state` fields of trucks, orders, slots and events, and the kinds of event. */
export enum TruckState {
  Free = 0,
  Transpoting = 1,
  /** Only in the placeholders that windows make for trucks not yet bought. */
  Lock = 10,
}

export enum TruckOrderState {
  UnTransport = 0,
  Transpoting = 1,
  WaittingEvent = 2,
  WaittingReward = 3,
}

/** Of one slot of an order. */
export enum OrderState {
  Empty = 0,
  Loader = 1,
}

export enum TruckEventState {
  Open = 0,
  Done = 1,
}

export enum TruckEventType {
  Goods = 1,
  Card = 2,
  Riddle = 3,
}

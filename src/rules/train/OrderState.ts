/** Whether a slot of a train's order has been loaded. */
export enum OrderState {
  Empty = 0,
  Loader = 1,
}

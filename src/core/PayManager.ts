/** Hands payments to the app. So far only its place in the start-up order exists. */
export const PayManager = {
  /** Nothing to reset until something can be paid. */
  init() {},
}

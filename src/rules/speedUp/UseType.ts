/** How a speed-up is paid: the `type` of its request. */
export enum UseType {
  Item = 1,
  AD = 2,
  Diamond = 3,
}

/** How offers that are sold for money can be bought on a server. */
export enum Purchases {
  off = 0,
  /** Nothing is charged: for a server that only one machine reaches. */
  free = 1,
  /** Through the payment service of the app around the page. */
  app = 2,
}

/** Where the materials that a job lacks come from: the `type` of `AddProductToQueue`. */
export enum MaterialSource {
  /** None may be missing. */
  Stock = 0,
  Diamonds = 1,
  Ad = 2,
}

/** What is sped up. The first five are also the `subtype` of the items that do it. */
export enum AccelerateType {
  /** Of items only: they serve every target. */
  Common = 1,
  /** Also the reclaiming of an area. */
  Building = 2,
  Produce = 3,
  Truck = 4,
  Train = 5,
  /** For the guide only, like `None`. */
  Area = 6,
  None = 7,
}

/** What a neighbour asks for: the `type` field of a `Helptaskcontent` row. */
export enum TaskTimeLimitType {
  truck = 1,
  train = 2,
  pedlar = 3,
  product = 4,
}

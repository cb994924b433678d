/** The types of the rows of `Ornament`. */
export enum DecorationType {
  Decoration = 1,
  wonder = 2,
}

/** A place or a vector. */
export interface Point {
  x: number
  y: number
}

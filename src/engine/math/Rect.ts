/** An upright rectangle; x and y are its corner with the smallest coordinates. */
export interface Rect {
  x: number
  y: number
  width: number
  height: number
}

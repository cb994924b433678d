/** A picture as bytes: RGBA, row by row, the colours not multiplied by alpha. */
export interface Pixels {
  data: Uint8ClampedArray<ArrayBuffer>
  width: number
  height: number
}

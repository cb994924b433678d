/** A turn of the mouse wheel. */
import type { Point } from '../geometry.ts'

export interface Wheel {
  /** Where the mouse is, in the world. */
  point: Point
  /** Page pixels, about 100 a notch; positive when the wheel is turned towards the player. */
  delta: number
}

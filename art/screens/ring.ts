/** Wooden ring with paper in the middle, as on the main screen. */
import * as kit from '../ui/index.ts'
import type { Drawing } from './Drawing.ts'

export const ring = (diameter: number): Drawing => ({
  svg: kit.round(diameter / 2, diameter / 2, diameter / 2),
  size: [diameter, diameter],
  bleed: [2, 2, 2, 8],
})

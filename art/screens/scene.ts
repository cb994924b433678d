/** A piece of the village's land with round corners, for the head of a window or a card. */
import { clip, ellipse, fade, g, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'

/** As wide as the big windows. */
export const BANNER: [number, number] = [634, 236]

interface Scene {
  size: [number, number]
  sky: [high: string, low: string]
  hills: [far: string, near: string]
  /** In front of the hills; the left half stays calm, for texts. */
  things: () => string
  frame?: string
}

export function scene({ size: [width, height], sky, hills: [far, near], things, frame = C.woodDim }: Scene): Drawing {
  const outline = `M22 0H${width - 22}q22 0 22 22V${height - 22}q0 22 -22 22H22q-22 0 -22 -22V22q0 -22 22 -22Z`
  const ridge = (rise: number, shape: string, colour: string) =>
    path(`M0 ${height - rise}${shape}V${height}H0Z`, colour)
  const land = () => [
    rect(0, 0, width, height, fade(...sky)),
    ridge(74, 'q100 -56 220 -8t230 -14t220 8', far),
    ridge(38, 'q170 -26 330 0t330 -8', near),
    things(),
  ]
  return {
    svg: () =>
      g(land(), { clipPath: clip(outline) }) +
      path(outline, 'none', { stroke: frame, strokeWidth: 4 }) +
      path(outline, 'none', { stroke: lit(frame, 0.5), strokeWidth: 1.4 }),
    size: [width, height],
    bleed: [3, 3, 3, 3],
  }
}

export const ground = (x: number, y: number, reach: number) => ellipse(x, y, reach, 9, C.shadow, { opacity: 0.2 })

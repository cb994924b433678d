/** Light and air over a drawing: soft spots, the light of an hour, haze. */
import { C } from '../palette.ts'
import { channels } from './colour.ts'
import { clip, grade, radial } from './paint.ts'
import { ellipse, g } from './shapes.ts'

/** The shadow at the foot of a thing, towards the right. */
export const foot = (rx: number, ry = rx * 0.42) => ellipse(rx * 0.35, 0, rx * 1.15, ry, C.shadow, { opacity: 0.25 })

/** Cuts a drawing off at an outline. */
export const within = (outline: string, kids: string | string[]) => g(kids, { clipPath: clip(outline) })

/**
 * A spot without an edge: a shadow at a foot, a glow, damp on a wall, mist. It costs far less to bake than something
 * blurred.
 */
export const blot = (x: number, y: number, rx: number, ry: number, colour: string, opacity = 0.4) =>
  ellipse(
    x,
    y,
    rx,
    ry,
    radial([
      [0, colour, opacity],
      [0.55, colour, opacity * 0.6],
      [1, colour, 0],
    ]),
  )

export interface Light {
  /** What the hour leaves of red, green and blue. */
  tint?: [red: number, green: number, blue: number]
  /** The colour in which far things dissolve, and how much of it lies before them. */
  haze?: [colour: string, share: number]
  /** 1 leaves the colours as they are, 0 is grey. */
  saturation?: number
}
/** How much of red, green and blue the eye takes for brightness. */
const BRIGHTNESS = [0.3, 0.59, 0.11]

/** A finished drawing in another light: at dusk, under frost, or far away. */
export function inLight(
  { tint = [1, 1, 1], haze: [haze, share] = ['#000000', 0], saturation = 1 }: Light,
  kids: string | string[],
) {
  const air = channels(haze)
  const row = (own: number) => {
    const parts = BRIGHTNESS.map((part, i) => part * (1 - saturation) + (i === own ? saturation : 0))
    return [...parts.map(part => part * tint[own] * (1 - share)), 0, (air[own] / 255) * share]
  }
  return g(kids, { filter: grade([...row(0), ...row(1), ...row(2), 0, 0, 0, 1, 0]) })
}

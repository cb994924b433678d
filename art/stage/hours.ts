/** The light of the two hours at which stories are told. */
import { circle, g, inLight, radial, tonedContour } from '../kit/index.ts'

export type Hour = 'day' | 'evening'

/** What dusk leaves of red, green and blue. */
const DUSK = {
  earth: [0.8, 0.66, 0.82],
  leaves: [0.5, 0.6, 0.76],
  house: [0.82, 0.66, 0.78],
  byTheLamp: [0.96, 0.76, 0.7],
} satisfies Record<string, [number, number, number]>

/** Near things in the light of the hour. All are drawn as by day. */
export const lighted = (hour: Hour, stuff: keyof typeof DUSK, kids: string | string[]) =>
  hour === 'day' ? g(kids) : inLight({ tint: DUSK[stuff], haze: ['#4a3f86', 0.09] }, kids)

/** Lamplight lies on things: it brightens them and covers nothing. */
export const shining = (kids: string | string[]) => g(kids, { style: 'mix-blend-mode:screen' })
export const lamplight = (x: number, y: number, reach: number, opacity: number) =>
  circle(
    x,
    y,
    reach,
    radial([
      [0, '#ffc870', opacity],
      [0.28, '#ff8a2c', opacity * 0.62],
      [0.6, '#ff8a2c', opacity * 0.2],
      [1, '#ff8a2c', 0],
    ]),
  )

export const SHADOW = '#5a4a78'

export const outlined = (kids: string | string[], width = 2.4) => g(kids, { filter: tonedContour(width, 1.2, 6) })

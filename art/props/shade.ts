/** Shadow and light that all small things share. */
import { across, dim, ellipse, lit } from '../kit/index.ts'
import { C } from '../palette.ts'

/** Shadow at a thing's foot, towards the right. */
export const foot = (rx: number, ry = rx * 0.42) => ellipse(rx * 0.35, 0, rx * 1.15, ry, C.shadow, { opacity: 0.25 })

/** Light over an upright round body. */
export const round = (colour: string) => across(lit(colour, 0.35), colour, dim(colour, 0.35), 0.45)

/** Light that all small things share. */
import { across, dim, lit } from '../kit/index.ts'

/** Light over an upright round body. */
export const round = (colour: string) => across(lit(colour, 0.35), colour, dim(colour, 0.35), 0.45)

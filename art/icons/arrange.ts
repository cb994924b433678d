/** Placing things. An icon is centred and scaled by itself, so only places inside it matter. */
import { g, turned } from '../kit/index.ts'

/** "10 20, 30 -5" are two places: lists of numbers stay readable where nested arrays do not. */
export const numbers = (list: string) => list.split(',').map(item => item.trim().split(/\s+/).map(Number))

/** Draws one thing for each item of such a list. */
export const each = (list: string, draw: (...values: number[]) => string) =>
  numbers(list)
    .map(values => draw(...values))
    .join('')

/** Leans a drawing, so that flat things look handled. */
export const tilt = (degrees: number, parts: string[]) => turned(degrees, g(parts))

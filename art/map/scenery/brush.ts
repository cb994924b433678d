/** Fills and shadows that the scenery drawings share. The light comes from the upper left. */
import { ellipse, grad } from '../../kit/index.ts'
import { C } from '../../palette.ts'

/** Soft shadow under a thing r pixels wide to each side. */
export const foot = (r: number) => ellipse(r * 0.4, 0, r * 1.1, r * 0.42, C.shadow, { opacity: 0.26 })

const spread = (colours: string[]) => colours.map((colour, i): [number, string] => [i / (colours.length - 1), colour])
/** From left to right: for round, upright things. */
export const across = (...colours: string[]) => grad(spread(colours), 0, 0, 1, 0)
/** From the upper left to the lower right: for rocks and roofs. */
export const slanted = (...colours: string[]) => grad(spread(colours), 0, 0, 1, 0.6)
export const downwards = (...colours: string[]) => grad(spread(colours))

export const WOOD = across(C.woodLit, C.wood, C.woodDim)
export const RED = across('#ff8a66', C.red, C.redDim)
export const ROCK = slanted('#e3dccf', C.stone, C.stoneDim)

/** What the years leave on things. All of it vanishes where they are shown small. */
import { at, circle, dim, each, line, lit, path, within } from '../../kit/index.ts'
import { grain } from '../../kit/materials.ts'
import { flat } from '../bodies/shade.ts'

/** Enamel or paint that has come off, with the iron under it. */
export const chip = (x: number, y: number, size: number, under = '#6b6070') =>
  at(
    x,
    y,
    path('M-5 -1C-4 -4 0 -2 2 -4C6 -2 4 1 5 3C2 5 -4 4 -5 -1Z', under, { stroke: lit(under, 0.6), strokeWidth: 1.2 }),
    size,
  )

/** Bright hairlines where fingers have rubbed. */
export const rubbed = (d: string) => line(d, '#fffdf5', 1.5, { opacity: 0.65 })

/** Brown spots, given as "x y radius, …", and a fold with a lit edge. */
export const aged = (spots: string, fold: string) =>
  each(spots, (x, y, radius) => circle(x, y, radius, '#c08a4c', { opacity: 0.26 })) +
  line(fold, '#a3743c', 1.4, { opacity: 0.45 }) +
  at(1.5, 1, line(fold, '#fffdf5', 1.3, { opacity: 0.5 }))

/** A shape cut from wood, with its grain. */
export const carved = (d: string, colour: string, seed: string, upright = false) =>
  path(d, flat(colour)) + within(d, at(-64, -64, grain(128, 128, colour, seed, { upright, gap: 8 })))

/** Something pressed or cut into a surface: dark above, lit below. */
export const engraved = (draw: (colour: string) => string, colour: string) =>
  at(1, 1.6, draw(lit(colour, 0.5))) + draw(dim(colour, 0.55))

/** Paint for icons: each form has light, its own colour and shade; the light comes from the upper left. */
import { dim, g, grad, grade, line, lit, radial, thick, tonedContour } from '../../kit/index.ts'

/** Light, the colour itself, shade: from the upper left corner of the shape's box towards (x, y). */
function tones(colour: string, light: number, shade: number, [x, y] = [0, 1]) {
  return grad(
    [
      [0, lit(colour, light)],
      [0.45, colour],
      [1, dim(colour, shade)],
    ],
    0,
    0,
    x,
    y,
  )
}

/** Upright round bodies: jars, bottles, poles. */
export const round = (colour: string) => tones(colour, 0.32, 0.28, [1, 0.15])
/** Round bodies that lie: rolls and sweets. */
export const lying = (colour: string) => tones(colour, 0.38, 0.23)
/** Flat things that face us. */
export const flat = (colour: string) => tones(colour, 0.25, 0.1, [0.3, 1])
/** Metal, lacquer, enamel. */
export const polished = (colour: string) => tones(colour, 0.6, 0.18, [0.75, 1])

/** Balls, buns and heaps. */
export const ball = (colour: string) =>
  radial(
    [
      [0, lit(colour, 0.55)],
      [0.55, colour],
      [1, dim(colour, 0.26)],
    ],
    0.36,
    0.3,
    0.75,
  )

/** A streak of light on something wet, glazed or polished. */
export const gloss = (d: string, width = 6, opacity = 0.5) => line(d, '#fffdf5', width, { opacity })

/** A hint inside a form: a darker tone of its own colour. */
export const crease = (d: string, colour: string, width = 2.4, opacity = 0.55) =>
  line(d, dim(colour, 0.45), width, { opacity })

/** Percent around a thing for what is added to it: a filter's field does not count the width of lines. */
const ROOM = 30
/**
 * One thing of an icon: it gets a shaded side, and a line in a darker tone of its own that keeps it apart from what lies
 * behind it, however small the icon is shown.
 */
export const solid = (drawing: string | string[], depth = 5) =>
  g(g(drawing, { filter: thick(depth, ROOM) }), { filter: tonedContour(2.4, 1.2, ROOM) })

/** The shape alone, without its shadow, in the brown of an empty shelf. */
export const silhouette = (drawing: string) =>
  g(drawing, { filter: grade([0, 0, 0, 0, 0.77, 0, 0, 0, 0, 0.63, 0, 0, 0, 0, 0.5, 0, 0, 0, 2, -0.9]) })

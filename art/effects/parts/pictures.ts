/** The three kinds of pictures in effects. `width` and `height` need only be large enough: empty borders are cut off. */
import { centred, type Picture } from '../../baking/Picture.ts'
import { contour, g } from '../../kit/index.ts'
import { C } from '../../palette.ts'

/** Things wider than this are baked less sharp, to save memory. */
const LARGE = 320

/** Sharp, as it is drawn. */
export const plain = (svg: string, width: number, height = width): Picture => ({
  svg,
  field: centred(width, height),
  scale: width > LARGE ? 1.2 : 1.5,
  trim: true,
})

/** With the line that every thing in the village has. */
export const thing = (svg: string, width: number, height = width) =>
  plain(g(svg, { filter: contour(2.6, C.ink, 1, 25) }), width, height)

/** Light has no detail to lose: it is baked small. */
export const haze = (svg: string, width: number, height = width): Picture => ({
  ...plain(svg, width, height),
  scale: 0.6,
})

/** Parts that move by themselves: smoke, flags, wheels. */

import type { Part } from '../house/motion.ts'
import { at, circle, dim, ellipse, fade, line, lit, path, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'

const PUFF = ellipse(0, 0, 12, 10, '#fffaf0') + ellipse(-6, 3, 8, 7, '#fffaf0') + ellipse(7, 3, 7, 6, '#fff3e2')

export const chimneySmoke = (copies = 4, pixels = 58): Part => ({
  name: 'smoke',
  svg: PUFF,
  motion: { kind: 'rise', seconds: 4, pixels, copies },
  contour: false,
})
/** Thinner and quicker than smoke. */
export const steam = (copies = 3): Part => ({
  ...chimneySmoke(copies, 34),
  name: 'steam',
  motion: { kind: 'rise', seconds: 2.4, pixels: 34, copies },
})

/** Small flag on its pole; the joint is the pole's foot. */
export const flag = (colour: string = C.red, height = 44): Part => ({
  name: 'flag',
  svg:
    line(`M0 2V${-height}`, C.woodDim, 4) +
    line(`M-.7 2V${-height}`, C.woodLit, 1.6) +
    at(
      1,
      4 - height,
      path('M0 -2C10 -7 17 2 30 -3L25 6L30 15C18 19 10 11 0 16Z', fade(lit(colour, 0.25), dim(colour, 0.15))),
    ) +
    circle(0, -height - 2, 3.2, C.gold),
  motion: { kind: 'sway', seconds: 2.4, degrees: 3 },
})

/** Paddle wheel of a mill, face on. */
export function paddleWheel(radius: number): Part {
  const turn = (i: number, svg: string) => turned(i * 36, svg)
  const paddle = path(`M-6 ${-radius - 7}H6V${5 - radius}H-6Z`, C.woodLit) + line(`M-6 ${-radius - 7}H6`, C.woodDim, 2)
  const ring = (r: number, colour: string, width: number) =>
    circle(0, 0, r, 'none', { stroke: colour, strokeWidth: width })
  return {
    name: 'wheel',
    svg: [
      repeat(10, i => turn(i, paddle)),
      ring(radius - 1, C.woodDim, 9),
      ring(radius - 1, C.woodLit, 4),
      repeat(10, i => turn(i, line(`M0 0V${4 - radius}`, C.wood, 3.6))),
      circle(0, 0, 7, C.woodDim),
      circle(-1, -1, 4, C.gold),
    ].join(''),
    motion: { kind: 'turn', seconds: 9 },
    plane: 'right',
  }
}

/** Four sails of a windmill. */
export function sails(length: number, colour: string = C.paper): Part {
  const sail =
    line(`M0 0V${-length}`, C.woodDim, 4) +
    path(`M2 -10H${length * 0.3}V${-length}H2Z`, colour) +
    line(`M2 ${-length * 0.4}H${length * 0.3}M2 ${-length * 0.7}H${length * 0.3}`, dim(colour, 0.25), 1.6)
  return {
    name: 'sails',
    svg: repeat(4, i => turned(i * 90 + 20, sail)) + circle(0, 0, 5, C.woodDim) + circle(-1, -1, 3, C.gold),
    motion: { kind: 'turn', seconds: 8 },
    plane: 'left',
  }
}

/** Paper windmill with coloured wings. */
export function pinwheel(radius: number, colours: string[] = [C.red, C.gold, C.sky, C.leafLit]): Part {
  const wing = (colour: string) =>
    path(`M0 0L0 ${-radius}Q${radius * 0.75} ${-radius * 0.95} ${radius * 0.6} ${-radius * 0.36}Z`, colour) +
    path(`M0 0L0 ${-radius}L${radius * 0.26} ${-radius * 0.56}Z`, lit(colour, 0.45))
  const wings = repeat(4, i => turned(i * 90, wing(colours[i % colours.length])))
  return { name: 'pinwheel', svg: wings + circle(0, 0, radius * 0.14, C.white), motion: { kind: 'turn', seconds: 3 } }
}

/** Clothes that are seen from near: threads, folds, stitches, embroidery. Coordinates are those of the trunk. */
import { at, blot, circle, dim, each, g, line, lit, path, rect, repeat, stitches, threads } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Body } from '../body.ts'
import type { Cut } from '../clothes.ts'
import type { Top } from '../look.ts'

// ---- folds -------------------------------------------------------------------------------------

/** Suits cloth of any colour. */
const SHADE = '#4a2f5c'
const fold = (d: string) => path(d, SHADE, { opacity: 0.17 })

/** Where cloth hangs from the armpits and gathers at the waist; long clothes also fall in folds. */
function trunkFolds({ shoulder, belly }: Body, length: number) {
  const armpits =
    `M${-shoulder} -42Q${12 - shoulder} -38 ${18 - shoulder} -25Q${9 - shoulder} -35 ${-shoulder} -38Z` +
    `M${shoulder} -42Q${shoulder - 10} -37 ${shoulder - 15} -23Q${shoulder - 7} -34 ${shoulder} -37.5Z`
  const waist =
    `M${-belly - 2} -18Q${11 - belly} -15 ${18 - belly} -5Q${8 - belly} -12.5 ${-belly - 2} -14Z` +
    `M${belly + 2} -20Q${belly - 11} -16 ${belly - 19} -5Q${belly - 8} -13.5 ${belly + 2} -15.5Z`
  const hem = `M-12 ${length}Q-10 6 -15 -4Q-16 8 -18 ${length}ZM14 ${length}Q13 8 17 -4Q19 8 20 ${length}Z`
  return fold(armpits + waist + (length ? hem : ''))
}

/** Crescents inside a bent elbow or knee at height y of a limb that is 2 w thick. */
function jointFolds(w: number, y: number) {
  const inner = `M${w} ${y - 5}Q${w * 0.1} ${y - 3} ${-w * 0.3} ${y + 2}Q${w * 0.3} ${y} ${w} ${y}Z`
  const outer = `M${-w} ${y - 2}Q${-w * 0.2} ${y + 2} ${w * 0.1} ${y + 6}Q${-w * 0.5} ${y + 4} ${-w} ${y + 3}Z`
  return fold(inner + outer)
}

/** Threads and folds on a sleeve or a trouser leg. */
export const limbCloth = (colour: string, w: number, joint: number, length: number) =>
  at(-w, 0, threads(2 * w, length, colour, 'limb')) + jointFolds(w, joint)

// ---- ornament ----------------------------------------------------------------------------------

const PETALS = [0, 1, 2, 3, 4].map(i => [Math.cos(i * 1.257 - 1.57), Math.sin(i * 1.257 - 1.57)])

/** An embroidered or printed flower between two leaves; its petals reach `r` far. */
const sprig = (x: number, y: number, r: number, petal: string, leaf: string = C.leafDim) =>
  at(
    x,
    y,
    path('M0 0Q-1.3 -.2 -1.9 .9Q-.7 1.3 0 0ZM0 0Q1.3 .1 1.7 1.2Q.4 1.3 0 0Z', leaf) +
      PETALS.map(([dx, dy]) => circle(dx * 0.62, dy * 0.62, 0.5, petal)).join('') +
      circle(0, 0, 0.36, C.gold),
    r,
  )

const pocket = (x: number, y: number, w: number, h: number, colour: string) =>
  at(
    x,
    y,
    path(`M0 0H${w}V${h - 3}Q${w} ${h} ${w - 3} ${h}H3Q0 ${h} 0 ${h - 3}Z`, lit(colour, 0.1), {
      stroke: dim(colour, 0.42),
      strokeWidth: 1,
    }) +
      stitches(`M1.8 2V${h - 2}H${w - 1.8}V2`, lit(colour, 0.55), 0.9) +
      line(`M0 0H${w}`, dim(colour, 0.35), 1.6),
  )

/** A square of other cloth, sewn on with love. */
export const patch = (x: number, y: number, size: number, colour: string) =>
  at(
    x,
    y,
    rect(0, 0, size, size, colour, 1.6) + stitches(`M1.3 1.3H${size - 1.3}V${size - 1.3}H1.3Z`, lit(colour, 0.75), 0.9),
    1,
    -8,
  )

const HEM = 'M-44 -1Q0 4 44 -1'

/** Round signs of luck, woven into the silk of a gown. */
const medallions = (colour: string, mid: number) => {
  const places = [
    [-14, -16],
    [mid + 10, -36],
    [mid + 12, -6],
    [-13, 12],
    [mid + 9, 20],
  ]
  const signs = places.map(
    ([x, y]) => `M${x - 5} ${y}a5 5 0 1 1 10 0a5 5 0 1 1 -10 0M${x - 2.6} ${y}h5.2M${x} ${y - 2.6}v5.2`,
  )
  return line(signs.join(''), lit(colour, 0.45), 1.1, { opacity: 0.55 })
}

/** What each kind of top gains from near. */
const DETAILS: Partial<Record<Top, (cut: Cut) => string>> = {
  jacket: ({ color, trim, mid }) =>
    pocket(mid - 25, -19, 14, 12, color) +
    pocket(mid + 10, -19, 13, 12, color) +
    stitches(`M${mid + 3} -58V4`, lit(color, 0.5)) +
    stitches(HEM, trim),
  crossed: ({ color, trim, mid }) =>
    [0, 1, 2].map(i => sprig(mid - i * 8, i * 10.5 - 54, 2.4, color, dim(color, 0.2))).join('') + stitches(HEM, trim),
  floral: ({ color, trim }) =>
    each('-17 -44, 13 -46, -2 -29, 21 -26, -18 -14, 8 -9', (x, y) => sprig(x, y, 4, lit(trim, 0.2), dim(color, 0.3))),
  shirt: ({ color, mid }) =>
    stitches(`M${mid - 4} -58V4M${mid + 4} -58V4`, dim(color, 0.35), 0.9) +
    pocket(mid + 6, -42, 10, 11, color) +
    sprig(mid + 11, -35, 2.6, C.pink),
  vest: ({ trim }) =>
    stitches('M-11.5 -62L-6.5 6M20.5 -62L21.5 6', lit(trim, 0.6), 1.2) + stitches('M-22 -15h8', lit(trim, 0.7)),
  gown: ({ color, mid }) => medallions(color, mid),
  sweater: ({ color }) =>
    line([-54, -48, -18, -12].map(y => `M-40 ${y}${'l3 3l3 -3'.repeat(14)}`).join(''), dim(color, 0.3), 1.1, {
      opacity: 0.5,
    }),
  uniform: ({ trim, mid }) => stitches(`M${mid - 13} -58V-24M${mid + 16} -58V-24${HEM}`, trim, 1),
  coat: ({ color, mid }) => stitches(`M${mid - 7} -36V24M${mid + 9} -36V24`, dim(color, 0.35), 1),
  singlet: ({ color }) =>
    line(
      repeat(8, i => `M${i * 6 - 20} -60V6`),
      dim(color, 0.25),
      0.8,
      { opacity: 0.4 },
    ),
}

// ---- trunk -------------------------------------------------------------------------------------

/** A top with its threads under it and its needlework on it. */
export const sewn = (top: Top, cut: Cut, plain: string) =>
  at(-36, -60, threads(72, 64 + cut.length, cut.color, 'trunk')) + plain + (DETAILS[top]?.(cut) ?? '')

/** Folds, and the shade of the head on the shoulders: over all that is worn. */
export const trunkShade = (body: Body, length: number) => g(trunkFolds(body, length) + blot(4, -56, 32, 19, SHADE, 0.4))

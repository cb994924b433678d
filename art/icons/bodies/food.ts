/** Apples, peaches and fish, alone or in dishes, glasses and jars. Each about its (0, 0), `size` px wide. */
import { at, circle, dim, ellipse, line, lit, path, radial } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { leaf } from './plants.ts'
import { ball, crease, flat, gloss } from './shade.ts'

/**
 * The body spans 92 units, from -46 to 46, hence the division: size 46 draws at half scale. Stalk
 * and leaf come before the body, which hides where they start.
 */
export const apple = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    line('M0 -24Q0 -38 7 -46', C.woodDim, 6) +
      leaf(4, -32, 34, -28) +
      path(
        'M0 -24C12 -36 46 -36 46 -2C46 28 24 48 10 46Q0 42 -10 46C-24 48 -46 28 -46 -2C-46 -36 -12 -36 0 -24Z',
        ball(C.red),
      ) +
      crease('M-10 -22Q0 -14 10 -22', C.red, 4) +
      gloss('M-33 2Q-33 -14 -22 -19', 7),
    size / 92,
  )

/** As on birthday pictures: its tip up, and pink where the sun was. */
export function peach(x: number, y: number, size: number) {
  // `ripe` also colours the groove, so the groove keeps the pink of the middle rather than the
  // yellow of the rim.
  const [ripe, skin] = ['#ff8a78', '#ffc27c']
  // `ball` only darkens one colour towards its rim; here the hue itself changes, from pale pink
  // through `ripe` at 0.6 to yellow at the edge.
  const skinned = radial(
    [
      [0, lit(ripe, 0.3)],
      [0.6, ripe],
      [1, skin],
    ],
    0.4,
    0.2,
    0.85,
  )
  // The angles -8 and 188 mirror each other, so both leaves rise slightly to either side. They
  // start under the body and are drawn first, leaving just their tips visible. The tips reach
  // about 51 units from the middle while the body ends near 44, so at size 46 the fruit is some 44
  // wide and the leaves stand out a little on both sides.
  return at(
    x,
    y,
    leaf(4, 40, 48, -8, C.leafDim) +
      leaf(-4, 40, 48, 188) +
      path('M6 -46C26 -34 46 -20 44 6C42 32 20 44 0 44C-20 44 -44 32 -44 6C-44 -16 -18 -30 6 -46Z', skinned) +
      crease('M6 -44C-6 -24 -8 10 4 42', ripe, 4, 0.4) +
      gloss('M-31 8Q-31 -8 -20 -16', 7),
    size / 92,
  )
}

/** In its shell, lying. */
export const peanut =
  path('M-54 0C-54 -24 -28 -32 -4 -18C10 -26 50 -28 54 0C50 28 10 26 -4 18C-28 32 -54 24 -54 0Z', ball('#e2ae6c')) +
  crease('M-42 -10H-10M8 -10H42M-46 4H46M-38 16H-14M12 15H38M-30 -20V20M-14 -16V16M18 -16V16M34 -16V16', '#e2ae6c', 3.4)

/** Swims to the left. */
export const fish = (x: number, y: number, size: number, colour: string = C.terra) =>
  at(
    x,
    y,
    path('M26 0Q44 -30 58 -26Q50 0 58 26Q44 30 26 0Z', flat(dim(colour, 0.12))) +
      path('M-14 -22Q4 -46 24 -32L22 -12Z', flat(dim(colour, 0.12))) +
      path('M-58 4C-44 -24 -8 -34 34 -4Q38 0 34 4C-6 34 -44 30 -58 4Z', flat(colour)) +
      path('M-56 6C-30 14 4 14 34 4C-6 34 -44 30 -56 6Z', lit(colour, 0.65)) +
      crease('M-24 -18Q-12 0 -24 20M-2 -12q8 8 0 16M14 -8q6 6 0 10', colour, 3.6) +
      circle(-38, -2, 6.5, C.white) +
      circle(-39, -2, 3.6, C.ink) +
      ellipse(-30, 10, 5, 3, C.pink),
    size / 116,
  )

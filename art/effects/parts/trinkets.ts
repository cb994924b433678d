/** The small things that fly about. */
import { flower, leaf } from '../../icons/bodies/plants.ts'
import { ball, flat, gloss, polished } from '../../icons/bodies/shade.ts'
import { circle, dim, g, lit, mix, type Pt, path, radial, rect, sized, soft } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { plain, thing } from './pictures.ts'

/** Bright inside and coloured at its edge, so that it shows on paper as well as in the dark. */
export function sparkle(colour: string = C.gold) {
  const shape = 'M0 -24Q4 -4 20 0Q4 4 0 24Q-4 4 -20 0Q-4 -4 0 -24Z'
  // The first stop lies at 0.3, so the core is pure white up to there.
  const light = radial([
    [0.3, C.white],
    [1, lit(colour, 0.6)],
  ])
  return plain(path(shape, light, { stroke: colour, strokeWidth: 3, strokeLinejoin: 'round' }), 56)
}

/**
 * Ten corners, 36 degrees apart, lie by turns at the full radius and at 0.54 of it: 20 and 10.8
 * for a starlet.
 */
export function starOutline(radius: number) {
  const corner = (i: number): Pt => {
    const reach = i % 2 ? radius * 0.54 : radius
    // Corner 0 is the upper tip, (0, -radius), because y points down.
    return [Math.sin((i * Math.PI) / 5) * reach, -Math.cos((i * Math.PI) / 5) * reach]
  }
  return soft(
    Array.from({ length: 10 }, (_, i) => corner(i)),
    radius * 0.2,
  )
}

export const starlet = () => thing(path(starOutline(20), polished(C.gold)), 56)

/** 200 wide. */
export const HEART = 'M0 88C-30 66 -100 24 -100 -32C-100 -92 -24 -104 0 -48C24 -104 100 -92 100 -32C100 24 30 66 0 88Z'

/**
 * At a fifth of its size the heart is 40 wide, which leaves room in the field of 56 for the ink
 * line.
 */
export const heart = (colour: string) =>
  thing(sized(0.2, path(HEART, ball(colour)) + gloss('M-72 -30Q-70 -56 -46 -58', 16, 0.8)), 56)

/**
 * The same billows twice: shaded ones behind, and white ones at 0.92 of the size, moved up and to
 * the left. The shade thus shows along the lower right, and the cloud has no ink line.
 */
export function puff() {
  const billows = (colour: string) =>
    circle(-24, 6, 20, colour) + circle(24, 8, 18, colour) + circle(0, 12, 20, colour) + circle(-2, -10, 25, colour)
  const sunny = g(billows(C.white), { transform: 'translate(-2 -4) scale(.92)' })
  return plain(billows(mix(C.paperDim, C.earthLit, 0.6)) + sunny, 100)
}

export const petal = (colour: string = C.pink) =>
  plain(path('M0 14C-16 4 -12 -14 -4 -14L0 -9L4 -14C12 -14 16 4 0 14Z', flat(colour)), 36)

export const blossom = (colour: string = C.pink) => thing(flower(0, 0, 17, colour), 48)

export const leaflet = () => thing(leaf(-16, 0, 32, 0), 48)

/**
 * One picture for each colour, as a list that `burst` can go through in turn. The darker piece
 * reaches down to 12 and the bright one only to 8, so a shaded lower edge remains.
 */
export const confetti = () =>
  [C.red, C.gold, C.sky, C.pink, C.jade, C.white].map(colour =>
    plain(rect(-7, -10, 14, 22, dim(colour, 0.25), 4) + rect(-7, -11, 14, 19, colour, 4), 28),
  )

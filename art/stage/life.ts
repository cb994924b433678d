/** Who and what is at home in the yard. */
import { ANIMALS, animal } from '../animals/index.ts'
import {
  across,
  at,
  blot,
  circle,
  dim,
  ellipse,
  fade,
  g,
  grad,
  line,
  lit,
  path,
  rect,
  repeat,
  rng,
} from '../kit/index.ts'
import { leaf } from '../nature/index.ts'
import { blossom } from './blossom.ts'
import { type Hour, lighted, outlined, SHADOW } from './hours.ts'

/**
 * Shadows are laid before the things that cast them. Poultry and tea take nearly the same place,
 * so the hour picks one of them. The fireflies are added outside `lighted`, because they give
 * light and must not be tinted by dusk.
 */
export const life = (hour: Hour) =>
  lighted(hour, 'earth', [
    outlined(catOnWall(146, 752), 2.2),
    blot(120, 846, 116, 12, SHADOW, 0.4) + outlined(bicycle(122, 848), 1.8),
    blot(796, 986, 120, 18, SHADOW, 0.42),
    outlined([jar(798, 974), flowerPot(738, 986, 0.9, '#f28fa0'), flowerPot(862, 1006, 1, '#f7b84a')], 2),
    hour === 'day' ? poultry() : tea(66, 992),
  ]) + (hour === 'evening' ? fireflies() : '')

function poultry() {
  const bird = (slug: string, x: number, y: number, step?: number) => {
    // The slug has to be one of those in ANIMALS: the `!` quiets the type checker but checks
    // nothing when the page is drawn.
    const which = ANIMALS.find(each => each.slug === slug)!
    // Compared with `undefined` and not tested for truth, so that a step of 0 would still be a
    // walk. The hen is given no step and stands idle; the chicks are caught at 0.3 and 0.6 of
    // their walk.
    return at(x, y, step === undefined ? animal(which, 'front', 'idle', 0) : animal(which, 'front', 'walk', step))
  }
  return bird('ji', 62, 990) + bird('chick', 122, 1004, 0.3) + bird('chick', 12, 1012, 0.6)
}

/** Sits with its back to us and watches the valley. */
const catOnWall = (x: number, y: number) =>
  at(
    x,
    y,
    line('M12 -6C30 -2 32 18 24 36C20 46 26 52 32 48', '#f0a04e', 8) +
      line('M25 40C21 46 26 52 32 48', '#a8643c', 8) +
      path('M-22 0C-26 -20 -16 -40 0 -42C16 -40 26 -20 22 0Q0 6 -22 0Z', fade('#f8b665', '#e08f42', 0, 0, 1, 1)) +
      path(
        'M-21 -52L-19 -74L-5 -66H5L19 -74L21 -52C22 -38 10 -34 0 -34C-10 -34 -22 -38 -21 -52Z',
        fade('#f8b665', '#e89a4a', 0, 0, 1, 1),
      ) +
      line(
        'M0 -64V-52M-7 -62V-54M7 -62V-54M-9 -28Q0 -24 9 -28M-12 -18Q0 -13 12 -18M-12 -8Q0 -3 12 -8',
        '#c0703a',
        3.4,
        {
          opacity: 0.75,
        },
      ),
    0.86,
  )

const FRAME = '#3f9a92'
const IRON = '#4d4a66'
const LEATHER = '#8a5840'
/**
 * Wheels lie under the frame, and the basket over the handlebar. The frame's ends at -58 and 62,
 * 42 up, are the hubs of the two wheels, so a wheel cannot be moved without the FRAME lines.
 */
const bicycle = (x: number, y: number) =>
  at(
    x,
    y,
    wheel(-58) +
      wheel(62) +
      line('M-96 -56Q-58 -100 -20 -56M24 -56Q62 -100 100 -52', '#8fa0a8', 5) +
      line('M-58 -42L-22 -92L44 -96M-58 -42L0 -40L44 -88M0 -40L-26 -100M62 -42L42 -112', FRAME, 7) +
      line('M-24 -94L42 -98M-1 -42L-25 -98', lit(FRAME, 0.5), 2.2) +
      line('M42 -112L36 -122L20 -124', IRON, 5) +
      line('M22 -124L12 -123', LEATHER, 7) +
      path('M-46 -108Q-28 -114 -8 -106Q-12 -98 -26 -98Q-42 -98 -46 -108Z', LEATHER) +
      line('M-88 -88H-38M-84 -88L-60 -48', '#6d6a86', 4) +
      circle(0, -40, 9, '#d9d5dc', { stroke: '#6d6a86', strokeWidth: 3 }) +
      line('M0 -40L10 -24M6 -23H16', IRON, 4) +
      basketOfFlowers(),
    0.86,
  )
function wheel(x: number) {
  // Ten steps of 0.628 make a full turn. The spokes are 33 long and so end just inside the rim of
  // 34, which in turn lies within the tyre of 38.
  const spokes = repeat(
    10,
    i => `M0 0L${(Math.cos(i * 0.628) * 33).toFixed(1)} ${(Math.sin(i * 0.628) * 33).toFixed(1)}`,
  )
  const tyre = circle(0, 0, 38, 'none', { stroke: IRON, strokeWidth: 6 })
  const rim = circle(0, 0, 34, 'none', { stroke: '#d9d5dc', strokeWidth: 2.4 })
  // With a radius of 38 and half a stroke of 3 the tyre reaches 41 down from the hub, so a hub 42
  // up sets it on the ground.
  return at(x, -42, tyre + rim + line(spokes, '#a9a3b4', 1.3, { opacity: 0.8 }) + circle(0, 0, 5, '#6d6a86'))
}
function basketOfFlowers() {
  const round = (i: number) =>
    circle(0, 0, 8, ['#ffd34d', '#fff3d8', '#f8a3a0', '#ffc23d'][i % 4]) + circle(0, 0, 3, '#d98a2a')
  // Flowers run in steps of 7 and at three heights: for i = 5 the flower is at 89, -142, in the
  // second colour. The lowest ones just touch the basket's rim at -120, and the basket is painted
  // over the stems.
  return (
    repeat(8, i => at(54 + i * 7, -128 - (i % 3) * 7, round(i))) +
    line('M52 -118l-4 -12M100 -116l8 -14M76 -120l2 -12', '#5b9450', 5) +
    path('M46 -120H108L100 -82H54Z', fade('#e0b07a', '#bf8753')) +
    line('M52 -110H105M54 -99H102M62 -118L66 -84M77 -118V-84M92 -118L88 -84', '#94643f', 2, { opacity: 0.7 })
  )
}

const CLAY = '#a8694c'
function jar(x: number, y: number) {
  const belly =
    'M-26 -74H26C24 -66 42 -52 40 -30C38 -10 26 0 18 2Q0 6 -18 2C-26 0 -38 -10 -40 -30C-42 -52 -24 -66 -26 -74Z'
  // Runs straight across, brightest at 0.3 and darkest at the right edge, which makes the flat
  // outline look round.
  const round = grad(
    [
      [0, lit(CLAY, 0.3)],
      [0.3, lit(CLAY, 0.42)],
      [0.6, CLAY],
      [1, dim(CLAY, 0.36)],
    ],
    0,
    0,
    1,
    0,
  )
  // A dark opening first, then the rim as a ring without filling, 1 higher; a filled rim would
  // close the jar.
  const mouth =
    ellipse(0, -75, 28, 8, dim(CLAY, 0.4)) + ellipse(0, -76, 28, 8, 'none', { stroke: lit(CLAY, 0.35), strokeWidth: 4 })
  return at(
    x,
    y,
    path(belly, round) + mouth + line('M-37 -42Q0 -32 37 -42', dim(CLAY, 0.35), 3, { opacity: 0.6 }),
    1.05,
  )
}
function flowerPot(x: number, y: number, size: number, colour: string) {
  // The tips go down from -166 to -16 in steps of 15, and so fan out from the shared root at 0,
  // -34.
  const leaves = repeat(11, i => path(leaf(0, -34, 34, -166 + i * 15), i % 2 ? '#5fa851' : '#84c05a'))
  const blossoms = repeat(7, i => {
    // The angles go from -2.75 to -0.35, all pointing upwards, and every second blossom stands
    // further out. For i = 3 the angle is -1.55 and the blossom sits at about 1, -78.
    const [angle, further] = [-2.75 + i * 0.4, i % 2]
    return at(
      Math.cos(angle) * (26 + further * 12),
      -42 + Math.sin(angle) * (22 + further * 14),
      blossom(6, [lit(colour, 0.3), colour], '#ffd970'),
    )
  })
  // Painted last, so that the pot hides where leaves and blossoms begin.
  const pot =
    path('M-24 -34H24L17 0Q0 6 -17 0Z', across('#f0a87c', '#d98360', '#a9573f')) +
    rect(-27, -40, 54, 11, fade('#f2b08a', '#cf7a58'), 4)
  return at(x, y, leaves + blossoms + pot, size)
}

/** A stool with tea for two. */
function tea(x: number, y: number) {
  const stool =
    path('M-44 -50L-50 0H-40L-32 -50ZM44 -50L50 0H40L32 -50Z', '#94643f') +
    line('M-42 -20H42', '#84543b', 6) +
    path('M-56 -58H56L52 -44H-52Z', fade('#c98f5c', '#a8734c')) +
    ellipse(0, -58, 56, 10, '#e0ae78')
  // The tea things stand on their own 0, 0, so they are moved up 58 to the middle of the seat. The
  // shadow stays outside `outlined`, since a contour would give it a hard edge.
  return blot(x + 6, y, 70, 15, SHADOW, 0.42) + outlined(at(x, y, stool + at(0, -58, teaThings())), 2)
}
/** A pot and a cup of porcelain; they stand on (0, 0). */
export const teaThings = () =>
  path('M-30 -4C-36 -26 -26 -38 -8 -38C10 -38 20 -26 14 -4Q-8 2 -30 -4Z', fade('#f6f1e6', '#c7d6dc')) +
  line('M13 -18Q24 -24 28 -36M-30 -28C-46 -30 -46 -8 -31 -12', '#dde6e6', 6) +
  ellipse(-8, -38, 12, 4, '#7fa8c0') +
  circle(-8, -43, 4, '#7fa8c0') +
  path('M-18 -20q10 -8 20 0q-10 8 -20 0', '#7fa8c0') +
  path('M28 -12H46L43 0Q37 3 31 0Z', '#f6f1e6') +
  ellipse(37, -12, 9, 3, '#c98f4c')

function fireflies() {
  const random = rng('fireflies')
  return repeat(22, i => {
    // Odd ones fly left of 210 and even ones right of 560, which keeps the middle of the picture
    // free.
    const x = i % 2 ? random.range(-180, 210) : random.range(560, 960)
    // One size serves both glow and body, so a larger firefly shines further.
    const [y, size] = [random.range(780, 1330), random.range(0.6, 1.15)]
    return blot(x, y, 15 * size, 15 * size, '#e8f58a', 0.9) + circle(x, y, 2.6 * size, '#fffee0')
  })
}

/** They drift from the old tree over everything. */
export function petals(hour: Hour) {
  const random = rng('petals')
  const petal = () => path('M0 -6C6 -6 7 3 0 7C-7 3 -6 -6 0 -6Z', random.pick(['#ffd9dc', '#fff1ee', '#ffc6cd']))
  // Arguments are worked out from left to right, so a petal draws its place, then its colour
  // inside `petal()`, then size and turn. Reordering these calls gives other petals from the same
  // seed.
  const falling = repeat(hour === 'day' ? 26 : 9, () =>
    at(random.range(60, 700), random.range(240, 1300), petal(), random.range(0.6, 1.2), random.range(0, 180)),
  )
  return g(falling, { opacity: hour === 'day' ? 0.95 : 0.7 })
}

/** Pastry shop: bamboo steamers stacked higher than the door. */
import { aslant, at, dim, ellipse, foot, line, lit, path, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, drum, hoops, sack, steam } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

const ORANGE = '#f09a56'
const BAMBOO = '#ecc98c'
/**
 * The step from one basket to the next. The drum itself is given 2 less, which sets the tiers
 * apart.
 */
const TIER = 13

/**
 * The y axis of the picture points down, so a height `z` becomes `-z`.
 */
const basket = (z: number) => at(0, -z, drum(24, TIER - 2, BAMBOO) + hoops(24, [2, TIER - 4], dim(BAMBOO, 0.32), 2.2))

/** The woven lid, a shallow dome with a grip. */
const lid =
  path(
    'M-25 0C-23 -13 -9 -17 0 -17C9 -17 23 -13 25 0C16 11 -16 11 -25 0Z',
    aslant(lit(BAMBOO, 0.4), BAMBOO, dim(BAMBOO, 0.3)),
  ) +
  line('M-18 -8C-6 0 8 0 19 -8M-10 -14C-2 -8 4 -8 11 -14M-12 5L6 -16M12 5L-6 -16', dim(BAMBOO, 0.3), 1.4, {
    opacity: 0.6,
  }) +
  ellipse(0, -18, 5, 4, C.wood)

/**
 * Drawn from the ground up, since later shapes cover earlier ones. The baskets begin at 18, the
 * figure given to the brick drum, and the lid follows the last: with 2 tiers at 18 + 2 * 13 = 44,
 * with 5 at 83.
 */
const steamers = (tiers: number) =>
  foot(30, 13) +
  drum(27, 18, C.brick) +
  path('M-13 5V-5C-13 -13 3 -12 3 -4V8Z', '#5b3038') +
  path('M-10 5C-11 0 -7 -2 -6 -7C-2 -3 0 1 -1 7Z', '#ffb04a') +
  repeat(tiers, i => basket(18 + i * TIER)) +
  at(0, -18 - tiers * TIER, lid)

export function bakery(level: Level): Art {
  // Sets the height of the stack and of the steam alike: the steam starts at 38 + tiers * TIER, 20
  // above the base of the lid.
  const tiers = by(level, 2, 3, 4, 4, 5)
  const house = body(level, {
    box: [0.2, 0.2, 1.35, by(level, 1.3, 1.45)],
    colour: ORANGE,
    ridge: 'y',
    wall: by(level, 'mud', 'brick'),
    rise: by(level, 36, 40, 44),
    chimney: [0.62, 0.4],
    ground: [onL(0.5, 'shop', { w: 58, color: ORANGE }), onR(0.45, 'door', { color: C.wood })],
    upper: [onL(0.26, 'window'), onL(0.74, 'window'), onR(0.3, 'window'), onR(0.72, 'window')],
  })
  // Steamers and steam are separate entries with the same place, 1.62 and 1.4, so moving one means
  // moving the other.
  return grown(level, {
    size: [2, 2],
    seed: 33,
    volumes: [house],
    things: [
      [1, 1.62, 1.4, steamers(tiers)],
      [1, 0.4, 1.8, sack()],
      roofSign(house, '点', ORANGE, 0.7),
      [1, 0.68, 1.88, sack(0.8, '#f6e3bd')],
      [2, 1.3, 1.9, banner('点', '#e07f3c', 0.85)],
    ],
    moving: [[1, 1.62, 1.4, 38 + tiers * TIER, steam()]],
  })
}

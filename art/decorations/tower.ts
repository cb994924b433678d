/** Pagodas: tiers on a terrace, each smaller than the one below. */

import { onL, onR } from '../buildings/growth.ts'
import type { Opening, Prop, Volume } from '../house/index.ts'
import { at } from '../kit/index.ts'
import { C } from '../palette.ts'
import { lantern } from '../props/index.ts'

export const square = (x: number, y: number, half: number): Volume['box'] => [x - half, y - half, x + half, y + half]

interface Tower {
  /** Middle of the plot, in tiles. */
  middle: number
  /** Half the width of the lowest tier, and how much each next one loses. */
  half: number
  shrink: number
  /** Height of the walls of one tier. */
  storey: number
  /** Roofs from below. */
  colours: string[]
  tint?: string
  base?: number
  openings?: (tier: number) => Opening[]
}

const TIER_ROOF = 14
const usual = (tier: number) =>
  tier
    ? [onL(0.28, 'window'), onL(0.72, 'window'), onR(0.28, 'window'), onR(0.72, 'window')]
    : [onL(0.5, 'door', { w: 34 }), onL(0.16, 'moon'), onL(0.84, 'moon'), onR(0.25, 'moon'), onR(0.75, 'moon')]

export const tower = ({ middle, half, shrink, storey, colours, tint, base = 20, openings = usual }: Tower): Volume[] =>
  colours.map((roofColor, tier) => {
    const top = tier === colours.length - 1
    return {
      box: square(middle, middle, half - tier * shrink),
      z: base + tier * (storey + TIER_ROOF),
      on: tier ? undefined : 'terrace',
      height: storey,
      tint,
      trim: C.red,
      roof: 'hip',
      peak: top,
      rise: top ? 50 : 24,
      curl: 13,
      roofColor,
      open: openings(tier),
    }
  })

/** Lanterns that hang from the corners of every tier. */
export const cornerLanterns = (tiers: Volume[], scale: number): Prop[] =>
  tiers.flatMap(({ box: [x0, y0, x1, y1], z = 0, height = 0 }): Prop[] => {
    const hung = at(0, 14 - z - height, lantern(scale))
    const out = 0.14
    return [
      [x0 - out, y1 + out, hung],
      [x1 + out, y0 - out, hung],
      [x1 + out, y1 + out, hung],
    ]
  })

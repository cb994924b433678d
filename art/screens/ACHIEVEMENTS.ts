/** The medals: one for each chain of achievements, with what it counts on its enamel. */
import { good } from '../icons/index.ts'
import { at, circle, contour, dim, fade, flip, g, lit, path, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

/** By chain: the colour of ribbon and enamel, and the icon. */
const CHAINS: Record<number, [colour: string, icon: string]> = {
  10100: [C.sky, 'hurry-any-1'],
  10200: [C.terra, 'teabooth'],
  10300: [C.terra, 'coin'],
  10400: [C.leaf, 'rice'],
  10500: [C.leaf, 'wheat'],
  10600: [C.leaf, 'eggs'],
  10700: [C.leaf, 'apples'],
  10800: [C.jade, 'milledrice'],
  10900: [C.jade, 'tofu'],
  11000: [C.slate, 'build'],
  11100: [C.terra, 'truck-2'],
  11200: [C.terra, 'train'],
  11300: [C.plum, 'recruiting'],
  11400: [C.plum, 'talents'],
  11500: [C.slate, 'wasteland'],
  11600: [C.red, 'honour'],
  11700: [C.slate, 'house'],
  11800: [C.terra, 'truck-5'],
  11900: [C.leaf, 'fruittree'],
  12000: [C.red, 'signin'],
  12100: [C.plum, 'friends'],
  12200: [C.slate, 'head-1'],
  12300: [C.jade, '红灯笼架'],
  13000: [C.red, 'tasks'],
  13100: [C.plum, 'gift-hands'],
}

const TEETH = 20

function medal([colour, icon]: (typeof CHAINS)[number]): Drawing {
  const tail = path('M4 18L30 10L40 54L25 47L14 58Z', fade(dim(colour, 0.25), colour))
  const teeth = repeat(TEETH, i => {
    const angle = (2 * Math.PI * i) / TEETH
    return circle(39 * Math.cos(angle), 39 * Math.sin(angle), 6.4, C.gold)
  })
  const rim = circle(0, 0, 41, fade(lit(C.gold, 0.6), dim(C.gold, 0.12)))
  const face = circle(0, 0, 34, dim(C.gold, 0.32)) + circle(0, 0, 32, fade(lit(colour, 0.75), lit(colour, 0.35)))
  const outlined = (svg: string) => g(svg, { filter: contour(2, C.ink, 1) })
  return {
    svg: () => at(48, 47, outlined(tail + flip(tail)) + outlined(teeth + rim + face) + good(icon, 0, 0, 50)),
    size: [96, 108],
    bleed: [2, 2, 2, 2],
  }
}

export const ACHIEVEMENTS: Drawings = Object.fromEntries(
  Object.entries(CHAINS).map(([chain, look]) => [`medal-${chain}`, medal(look)]),
)

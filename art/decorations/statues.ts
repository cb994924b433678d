/** Statues of stone, bronze and gold, on pedestals. */

import type { Part } from '../house/motion.ts'
import { aslant, at, circle, dim, ellipse, fade, foot, line, lit, mirrored, path, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { slab } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/**
 * The plain tone of the lion. Its lighter and darker parts are worked out from this one, so
 * changing it recolours mane, face and paws together.
 */
const STONE = '#d3ccd0'
const BRONZE = '#b98a4c'

/**
 * Runs from a light tone through the colour itself to a dark one, which gives a flat outline some
 * roundness. The stone lion and the carp use it as well.
 */
const metal = (colour: string) => aslant(lit(colour, 0.55), colour, dim(colour, 0.35), 0.45)
/**
 * Two slabs share the height, 35 parts in a hundred below and 65 above, so a height of 20 gives 7
 * and 13. The upper one is 0.86 as wide and is set back by w * 4 to leave a ledge in front. The
 * shift by w * 37 brings the block forward, so that a statue drawn round the origin stands on its
 * middle. Each statue chooses its own lift, which has to be looked at again when the height
 * changes.
 */
const pedestal = (w: number, height: number, colour = '#e3dacb') =>
  foot(w * 62, w * 27) +
  at(
    0,
    w * 37,
    slab(w, w, height * 0.35, dim(colour, 0.1)) +
      at(0, -height * 0.35 - w * 4, slab(w * 0.86, w * 0.86, height * 0.65, colour)),
  )

/** Sitting lion with curls, one paw on a ball. */
const lion =
  pedestal(0.62, 20) +
  at(
    0,
    -14,
    path('M-20 4C-24 -16 -14 -32 2 -34C20 -34 26 -14 24 4Z', metal(STONE)) +
      path('M-14 4V-14H-6V4ZM8 4V-12H17V4Z', lit(STONE, 0.35)) +
      circle(13, 0, 7, metal(C.gold)) +
      repeat(10, i =>
        circle(
          -1 + Math.cos(i * 0.628) * 17,
          -42 + Math.sin(i * 0.628) * 16,
          6.4,
          i % 2 ? dim(STONE, 0.12) : lit(STONE, 0.2),
        ),
      ) +
      circle(0, -42, 15, lit(STONE, 0.4)) +
      circle(-5, -45, 2.4, C.ink) +
      circle(6, -45, 2.4, C.ink) +
      ellipse(0.6, -38, 4.4, 3, dim(STONE, 0.35)) +
      path('M-8 -34Q0 -27 9 -34L6 -30Q0 -26 -5 -30Z', C.redDim) +
      line('M-10 -51L-3 -49M11 -51L4 -49', dim(STONE, 0.4), 2.6) +
      path('M-12 -26C-4 -20 6 -20 14 -26L13 -21C6 -15 -4 -15 -11 -21Z', C.red) +
      circle(1, -17, 3.4, C.gold),
  )

/** Carp that leaps out of a wave. */
const CARP = '#ef7a52'
/**
 * The wave is painted first and the fish over it, so the body seems to rise out of the water. The
 * six scales go up in steps of 6, from -16 to -46, and swap between -4 and 4 so that they do not
 * form one straight row.
 */
const carp =
  pedestal(0.6, 14) +
  at(
    0,
    -12,
    path('M-30 2C-26 -14 -12 -10 -10 -2C-8 -16 10 -18 12 -4C16 -14 30 -8 30 2C18 10 -18 10 -30 2Z', '#7cc6d6') +
      path('M-26 0C-22 -8 -14 -6 -12 0M-4 -2C0 -10 8 -8 10 0', 'none', { stroke: C.white, strokeWidth: 2.6 }) +
      path('M-8 0C-24 -22 -14 -56 14 -66C24 -66 30 -58 26 -50C16 -34 18 -14 6 0Z', metal(CARP)) +
      path('M-8 0C-16 -12 -16 -26 -12 -36C-4 -24 0 -10 6 0Z', '#fff3dc') +
      path('M-18 -32L-34 -40L-22 -46ZM18 -36L32 -30L26 -42Z', dim(CARP, 0.1)) +
      path('M2 -56C-8 -58 -14 -52 -16 -44Z', dim(CARP, 0.2)) +
      circle(18, -57, 3.6, C.white) +
      circle(19, -57, 2, C.ink) +
      line('M25 -54C32 -54 32 -60 36 -58', CARP, 2.4) +
      repeat(6, i =>
        path(`M${-4 + (i % 2) * 8} ${-16 - i * 6}q5 -5 8 1`, 'none', { stroke: lit(CARP, 0.5), strokeWidth: 2 }),
      ),
  )

/** Buffalo lying down; its back is bright from many hands. */
const buffalo =
  pedestal(0.8, 12) +
  at(
    0,
    -10,
    ellipse(2, 0, 40, 9, dim(BRONZE, 0.45), { opacity: 0.4 }) +
      path('M-38 -4C-42 -28 -22 -42 2 -38C20 -38 34 -28 34 -8C34 4 -32 8 -38 -4Z', metal(BRONZE)) +
      path('M-26 -32C-14 -40 4 -40 14 -34C4 -32 -12 -30 -26 -32Z', '#ffe9a8', { opacity: 0.9 }) +
      path('M-10 2C-6 -8 10 -8 16 2ZM-36 2C-32 -6 -20 -6 -16 2Z', lit(BRONZE, 0.2)) +
      line('M-38 -12C-48 -10 -46 4 -40 4', BRONZE, 4) +
      path('M20 -24C22 -36 40 -36 44 -24C46 -14 42 -6 34 -6C26 -6 20 -12 20 -24Z', metal(lit(BRONZE, 0.1))) +
      line('M22 -30C10 -34 8 -46 16 -50M42 -31C54 -34 56 -46 48 -50', dim(BRONZE, 0.3), 6) +
      circle(28, -22, 2.2, C.ink) +
      circle(38, -22, 2.2, C.ink) +
      ellipse(34, -12, 7, 4.4, lit(BRONZE, 0.4)) +
      circle(31.4, -12, 1.2, C.ink) +
      circle(36.6, -12, 1.2, C.ink),
  )

/**
 * The half-clear darker band starts and ends on the same two tips as the gold outline, (-42, -20)
 * and (42, -20). If the tips move, both paths must change, or the shade will stick out past the
 * metal.
 */
const ingot =
  pedestal(0.66, 16, '#e86a52') +
  at(
    0,
    -18,
    path(
      'M-42 -20C-34 -4 -24 4 0 4C24 4 34 -4 42 -20C30 -16 22 -18 18 -20C16 -38 -16 -38 -18 -20C-22 -18 -30 -16 -42 -20Z',
      metal(C.gold),
    ) +
      path('M-42 -20C-30 -14 -24 -12 0 -12C24 -12 30 -14 42 -20C34 -6 24 -2 0 -2C-24 -2 -34 -6 -42 -20Z', C.goldDim, {
        opacity: 0.55,
      }) +
      ellipse(-6, -27, 6, 4, '#fffbd6', { opacity: 0.9 }) +
      path('M30 -40L33 -33L40 -30L33 -27L30 -20L27 -27L20 -30L27 -33Z', '#fffbd6'),
  )

/** The cat's raised paw beckons. */
const paw: Part = {
  name: 'paw',
  svg: path('M-6 4C-9 -10 -8 -24 0 -26C9 -24 9 -10 6 4Z', fade('#ffffff', '#f1e4d4')) + circle(0, -19, 3, C.pink),
  motion: { kind: 'sway', seconds: 1.4, degrees: 16 },
}
/**
 * Drawn without the raised paw, which is a moving part of its own and is added in the list below.
 * The head comes after body and ears, so it covers the lower ends of the ears; collar and coin
 * come after the head.
 */
const cat =
  pedestal(0.62, 14, '#e86a52') +
  at(
    0,
    -14,
    path(
      'M-22 2C-30 -18 -20 -34 0 -34C20 -34 30 -18 22 2C12 8 -12 8 -22 2Z',
      aslant('#ffffff', '#fff8ec', '#d9c8cf', 0.55),
    ) +
      path('M-20 -52L-22 -74L-6 -64ZM20 -52L22 -74L6 -64Z', C.white) +
      path('M-17 -58L-18 -68L-10 -62ZM17 -58L18 -68L10 -62Z', C.pink) +
      ellipse(0, -48, 23, 19, aslant('#ffffff', '#fff8ec', '#e3d3d6', 0.6)) +
      path('M-12 -50q4 -6 8 0M4 -50q4 -6 8 0', 'none', { stroke: C.ink, strokeWidth: 2.6 }) +
      ellipse(0, -43, 2.6, 2, C.pink) +
      path('M-5 -40Q-2.5 -37 0 -40Q2.5 -37 5 -40', 'none', { stroke: C.ink, strokeWidth: 1.8 }) +
      ellipse(-14, -42, 4, 2.6, C.pink, { opacity: 0.7 }) +
      ellipse(14, -42, 4, 2.6, C.pink, { opacity: 0.7 }) +
      path('M-18 -32C-8 -26 8 -26 18 -32L17 -27C8 -20 -8 -20 -17 -27Z', C.red) +
      circle(0, -23, 4.4, C.gold) +
      ellipse(-4, -8, 11, 14, C.gold) +
      ellipse(-4, -8, 11, 14, 'none', { stroke: C.goldDim, strokeWidth: 2 }) +
      text('财', -4, -3, 14, C.redDim, { face: 'heavy', anchor: 'middle' }),
  )

/** Golden bird with a long tail, on a terrace. */
function phoenix() {
  // The feather is drawn hanging straight down from the origin and then turned about that point,
  // so all of them spread from one root at (-10, -66). A larger angle swings it farther to the
  // left. The curve grows with the length, but the eye stays 12 short of the tip: at length 74 it
  // sits at 62.
  const feather = (angle: number, length: number, colour: string) =>
    at(
      -10,
      -66,
      path(
        `M0 0C-10 ${length * 0.4} -8 ${length * 0.8} 0 ${length}C8 ${length * 0.8} 10 ${length * 0.4} 0 0Z`,
        colour,
      ) +
        circle(0, length - 12, 5, C.jade) +
        circle(0, length - 12, 2.4, C.gold),
      1,
      angle,
    )
  // Drawn once for the right side, a few units away from the middle line; -1 flips it over to the
  // left. Both wings therefore keep the same shape, though the gradient is flipped along with it.
  const wing = (side: 1 | -1) =>
    mirrored(
      side,
      path(
        'M6 -84C20 -112 50 -126 74 -122C68 -110 66 -104 56 -98C60 -92 52 -84 42 -82C42 -74 28 -66 8 -68Z',
        fade('#ffe08a', '#f2793c', 0, 0, 1, 1),
      ) + line('M20 -84C32 -100 48 -110 62 -114M20 -76C30 -86 42 -92 50 -94', '#fff3b8', 2.6),
    )
  // The order is the depth: shadow, terrace slabs from the widest to the narrowest, tail, wings,
  // and last the body, which covers the roots of the feathers and wings. In the tail a later
  // feather lies over an earlier one, so the one at 74 degrees is on top although it is the
  // shortest.
  return (
    ellipse(10, 16, 92, 40, C.shadow, { opacity: 0.18 }) +
    at(-34, 84, slab(1.8, 2.7, 13, '#e3dacb')) +
    at(-24, 46, slab(1.25, 1.9, 13, '#efe6d8')) +
    at(0, 12, slab(0.6, 0.6, 20, C.jade)) +
    at(0, -8, slab(0.5, 0.5, 5, C.gold)) +
    at(
      0,
      16,
      [feather(58, 74, '#f2793c'), feather(40, 86, C.red), feather(22, 90, '#f5a13b'), feather(74, 58, C.gold)].join(
        '',
      ) +
        wing(-1) +
        wing(1) +
        path(
          'M-16 -58C-18 -78 -8 -94 2 -96C-2 -112 6 -126 18 -126C28 -126 32 -118 30 -112L40 -108L29 -105C26 -96 22 -92 20 -84C18 -66 4 -50 -16 -58Z',
          metal('#f5b04a'),
        ) +
        circle(21, -115, 3, C.ink) +
        line(
          'M14 -124C8 -136 2 -138 -2 -136M17 -126C14 -140 10 -146 4 -146M21 -126C22 -140 20 -146 16 -150',
          C.red,
          3.4,
        ) +
        line('M-2 -56V-42M6 -58V-42', C.goldDim, 4),
    )
  )
}

export const STATUES: Decorations = {
  石狮子: () => piece(lion),
  石雕锦鲤: () => piece(carp),
  铜水牛: () => piece(buffalo),
  金元宝: () => piece(ingot),
  // 0.64 and 0.36 add up to 1, just as 0.5 and 0.5 do, so the joint moves sideways to the cat's
  // shoulder without coming nearer or going back. The paw is drawn upwards from its own origin and
  // so sways about its lower end.
  招财猫: () => piece(cat, 1, 1, [[0.64, 0.36, 48, paw]]),
  // The lowest slab of 1.8 by 2.7 tiles needs this plot of 2 by 3; a wider terrace would need a
  // larger one.
  凤凰台: () => piece(phoenix(), 2, 3),
}

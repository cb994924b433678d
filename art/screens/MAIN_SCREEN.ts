/** What only the main screen shows: its small rings, the marks on its buttons, and the icons of offers and tools. */

import { good, icon } from '../icons/index.ts'
import { at, circle, contour, fade, g, line, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { ring } from './ring.ts'

const OFFERS = ['gift-herbs', 'gift-home', 'gift-hands', 'rarebuilding', 'wonder', 'debug']

const iconOf = (svg: () => string): Drawing => ({ svg, size: [64, 64], bleed: [3, 3, 3, 3] })

/** Quieter than a button with a picture: it only folds others away. */
const fold = (degrees: number): Drawing => ({
  svg:
    circle(24, 24, 23, C.ink, { opacity: 0.55 }) +
    g(line('M-9 4L0 -5L9 4', C.white, 5.5), { transform: `translate(24 24) rotate(${degrees})` }),
  size: [48, 48],
})

/** Four tiles of the ground plan. */
const tiles = () => {
  const tile = (x: number, y: number, color: string) => at(x, y, path('M-27 0L0 -19L27 0L0 19Z', color))
  return icon(
    32,
    32,
    64,
    g([tile(0, -22, C.grass), tile(-31, 0, C.gold), tile(31, 0, '#6fb6e8'), tile(0, 22, C.grass)]),
  )
}

const padlock =
  line('M6.5 15V9.5A6.5 6.5 0 0 1 19.5 9.5V15', '#eadfd2', 4) +
  rect(1, 13, 24, 18, fade('#ffe08a', '#e5a447'), 5) +
  line('M13 19.5v5', C.ink, 4)

const pointer = path('M22 2L42 30Q22 24 2 30Z', fade('#ffe07a', '#f59c3c'))

export const MAIN_SCREEN: Drawings = {
  ...Object.fromEntries(OFFERS.map(name => [`icon-${name}`, iconOf(() => good(name, 32, 32, 64))])),
  'icon-tiles': iconOf(tiles),
  'ring-60': ring(60),
  'ring-74': ring(74),
  padlock: { svg: g(padlock, { filter: contour(2.5, C.ink, 1) }), size: [26, 32], bleed: [4, 4, 4, 4] },
  'fold-up': fold(0),
  'fold-right': fold(90),
  'fold-down': fold(180),
  'fold-left': fold(270),
  'way-home': { svg: g(pointer, { filter: contour(3, C.ink, 1) }), size: [44, 32], bleed: [4, 4, 4, 4] },
}

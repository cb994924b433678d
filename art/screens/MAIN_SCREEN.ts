/** What only the main screen shows: its small rings, the marks on its buttons, and the icons of offers and tools. */

import { good } from '../icons/index.ts'
import { circle, contour, fade, g, line, path, radial, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { ring } from './ring.ts'

const OFFERS = ['gift-herbs', 'gift-home', 'gift-hands', 'rarebuilding', 'wonder', 'tiles', 'debug']

const iconOf = (slug: string): Drawing => ({ svg: () => good(slug, 32, 32, 64), size: [64, 64], bleed: [3, 3, 3, 3] })

/** Quieter than a button with a picture: it only folds others away. */
const fold = (degrees: number): Drawing => ({
  svg:
    circle(24, 24, 23, C.ink, { opacity: 0.55 }) +
    g(line('M-9 4L0 -5L9 4', C.white, 5.5), { transform: `translate(24 24) rotate(${degrees})` }),
  size: [48, 48],
})

const padlock =
  line('M6.5 15V9.5A6.5 6.5 0 0 1 19.5 9.5V15', '#eadfd2', 4) +
  rect(1, 13, 24, 18, fade('#ffe08a', '#e5a447'), 5) +
  line('M13 19.5v5', C.ink, 4)

const pointer = path('M22 2L42 30Q22 24 2 30Z', fade('#ffe07a', '#f59c3c'))

/** Around a ring that has something to give. */
const halo = radial([
  [0.84, '#fff0a0'],
  [1, '#ffd75e', 0.1],
])

export const MAIN_SCREEN: Drawings = {
  ...Object.fromEntries(OFFERS.map(name => [`icon-${name}`, iconOf(name)])),
  'ring-60': ring(60),
  'ring-74': ring(74),
  'ring-light': { svg: circle(54, 54, 54, halo), size: [108, 108] },
  padlock: { svg: g(padlock, { filter: contour(2.5, C.ink, 1) }), size: [26, 32], bleed: [4, 4, 4, 4] },
  'fold-up': fold(0),
  'fold-right': fold(90),
  'fold-down': fold(180),
  'fold-left': fold(270),
  'way-home': { svg: g(pointer, { filter: contour(3, C.ink, 1) }), size: [44, 32], bleed: [4, 4, 4, 4] },
}

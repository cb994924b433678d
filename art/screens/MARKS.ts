/** Signs and small round buttons. */

import { at, circle, contour, fade, flip, g, line, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import * as kit from '../ui/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { ring } from './ring.ts'

const BROWN = '#7b432c'
const TICK = 'M6 20L17 31L36 7'
const BACK = 'M5 -10L-6 0L5 10'

/** Small round button with a sign on it. */
const roundButton = (sign: string): Drawing => ({
  svg:
    circle(29, 31, 29, C.ink) +
    circle(29, 31, 26, '#cf8d3e') +
    circle(29, 28.5, 25, fade('#ffe6a6', '#f8c566')) +
    at(29, 29, sign),
  size: [58, 60],
})

const lock =
  path('M-11 -4V-13A11 11 0 0 1 11 -13V-4', 'none', { stroke: '#9b7d6c', strokeWidth: 6 }) +
  rect(-17, -6, 34, 27, '#b5957f', 8) +
  circle(0, 6, 4.4, '#7d5f52') +
  rect(-1.8, 6, 3.6, 8, '#7d5f52', 1.6)

const arrowUp = path('M0 -36L30 2H13V34H-13V2H-30Z', fade('#ffe07a', '#f59c3c'))

export const MARKS: Drawings = {
  close: { svg: kit.close(33, 33), size: [66, 66], bleed: [1, 1, 1, 5] },
  'round-minus': roundButton(line('M-10 0h20', BROWN, 6)),
  'round-plus': roundButton(line('M-10 0h20M0 -10v20', BROWN, 6)),
  'round-left': roundButton(line(BACK, BROWN, 6.5)),
  'round-right': roundButton(flip(line(BACK, BROWN, 6.5))),
  'round-add': {
    svg:
      circle(20, 20, 20, C.ink) +
      circle(20, 20, 17.4, fade('#b5e86a', '#6fbb3d')) +
      line('M12 20h16M20 12v16', C.white, 5.4),
    size: [40, 40],
  },
  'ring-88': ring(88),
  'ring-106': ring(106),
  'head-frame': {
    svg: circle(48, 48, 48, C.ink) + circle(48, 48, 45, fade('#ffe08a', '#d98c3a')),
    size: [96, 96],
    bleed: [1, 1, 1, 1],
  },
  badge: { svg: circle(12, 12, 12, C.white) + circle(12, 12, 9, fade('#ff7a5e', '#e23b3b')), size: [24, 24] },
  'badge-number': {
    svg: rect(0, 0, 32, 32, C.white, 16) + rect(3, 3, 26, 26, fade('#ff7a5e', '#e23b3b'), 13),
    size: [32, 32],
    cuts: [15, 0, 15, 0],
  },
  shade: { svg: circle(80, 80, 80, '#3d2a44', { opacity: 0.55 }), size: [160, 160] },
  lock: { svg: at(18, 25, lock), size: [36, 48] },
  'plus-mark': { svg: line('M4 14h20M14 4v20', '#b58b5f', 6), size: [28, 28] },
  tick: { svg: line(TICK, '#3c6f2c', 11) + line(TICK, '#8fd04e', 6), size: [42, 38] },
  'arrow-up': { svg: g(at(32, 38, arrowUp), { filter: contour(3, C.ink, 1) }), size: [64, 76], bleed: [4, 4, 4, 4] },
  'ad-mark': { svg: rect(0, 0, 42, 33, C.white, 7) + path('M15 8L29 16.5L15 25Z', '#5264c4'), size: [42, 33] },
}

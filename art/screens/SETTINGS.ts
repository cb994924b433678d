/** The settings: switches, a pencil, dice for names, and the bell of the reminders. */
import { at, circle, contour, fade, g, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { noticeBoard } from './noticeBoard.ts'

/** The knob's place says it as well as the colour does. */
const lever = (isOn: boolean): Drawing => ({
  svg:
    rect(0, 0, 128, 60, C.ink, 30) +
    rect(3, 3, 122, 54, isOn ? fade('#7fb84a', '#93cf58') : fade('#a98672', '#bb9a85'), 27) +
    at(isOn ? 97 : 31, 30, circle(0, 2, 24, C.ink) + circle(0, 0, 23, fade(C.white, C.paperDim))),
  size: [128, 60],
})

const pencil = g(
  rect(-7, -26, 14, 36, fade(lit(C.gold, 0.3), C.gold)) +
    rect(-7, -34, 14, 9, C.pink, 3) +
    path('M-7 10H7L0 26Z', C.paperDim) +
    path('M-3 19H3L0 26Z', C.ink),
  { transform: 'rotate(38)' },
)

const dot = (x: number, y: number) => circle(x, y, 4.5, C.red)
const die =
  path('M4 20L34 6L62 18L32 33Z', lit(C.white, 0.4)) +
  path('M4 20L32 33V64L6 50Z', C.white) +
  path('M32 33L62 18L60 48L32 64Z', C.paperDim) +
  dot(33, 19) +
  [dot(12, 33), dot(24, 51)].join('') +
  [dot(40, 39), dot(47, 41), dot(54, 43)].join('')

const bell =
  path('M60 14Q92 18 94 60Q94 84 108 96H12Q26 84 26 60Q28 18 60 14Z', fade(lit(C.gold, 0.35), C.goldDim)) +
  path('M44 34Q38 50 40 74', 'none', { stroke: lit(C.gold, 0.7), strokeWidth: 7, strokeLinecap: 'round' }) +
  rect(8, 90, 104, 14, C.gold, 7) +
  circle(60, 112, 11, C.goldDim) +
  circle(60, 12, 8, C.red) +
  line('M8 40Q2 54 6 68M112 40Q118 54 114 68', C.red, 5)

const outlined = (svg: string, size: [number, number]): Drawing => ({
  svg: g(svg, { filter: contour(2.5, C.ink, 1) }),
  size,
})

export const SETTINGS: Drawings = {
  'notice-board': noticeBoard,
  'switch-on': lever(true),
  'switch-off': lever(false),
  pencil: outlined(at(30, 32, pencil), [60, 64]),
  dice: outlined(die, [66, 70]),
  bell: outlined(bell, [120, 126]),
}

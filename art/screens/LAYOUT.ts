/** The round buttons of the layout editor, and its warning sign. */
import { at, circle, ellipse, fade, line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const BROWN = '#7b432c'
/** Light, face and rim. */
const GREEN = ['#b5e86a', '#6fbb3d', '#4a8c33']
const RED = ['#ff9576', '#e8504a', '#a8353a']
const STRAW = ['#ffe6a6', '#f8c566', '#cf8d3e']

const button = ([light, face, rim]: string[], sign: string): Drawing => ({
  svg:
    circle(48, 52, 48, C.ink) +
    circle(48, 52, 44, rim) +
    circle(48, 47.5, 42, fade(light, face)) +
    ellipse(48, 22, 24, 10, C.white, { opacity: 0.35 }) +
    at(48, 49, sign),
  size: [96, 100],
})

const onColour = (strokes: string, [, , rim]: string[]) => line(strokes, rim, 17) + line(strokes, C.white, 10)
const TURN = 'M-21 -4A22 22 0 0 1 19 -11M21 -24V-9H6M21 4A22 22 0 0 1 -19 11M-21 24V9H-6'
const INTO_BOX = 'M-22 2V21H22V2M0 -23V7M-11 -4L0 7L11 -4'
const HOUSE = 'M-24 -1L0 -22L24 -1M-17 -6V20H17V-6M0 20V7'
const PLATE = 'M0 -17L28 0L0 17L-28 0ZM-14 -8.5L14 8.5M14 -8.5L-14 8.5'

export const LAYOUT: Drawings = {
  'op-yes': button(GREEN, onColour('M-19 1L-6 15L20 -14', GREEN)),
  'op-no': button(RED, onColour('M-15 -15L15 15M15 -15L-15 15', RED)),
  'op-turn': button(STRAW, line(TURN, BROWN, 6.5)),
  'op-store': button(STRAW, line(INTO_BOX, BROWN, 7)),
  'view-houses': button(STRAW, line(HOUSE, BROWN, 6.5)),
  'view-plates': button(STRAW, line(PLATE, BROWN, 5.5)),
  warning: {
    svg:
      path('M20 5L36 33H4Z', '#ffd24d', { stroke: '#ffd24d', strokeWidth: 7, strokeLinejoin: 'round' }) +
      line('M20 13V23M20 30v0.1', C.ink, 5),
    size: [40, 38],
  },
}

/** The signs of the room inside the main house. */
import { icon, raw } from '../icons/index.ts'
import { at, circle, fade, path, rect, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { heart } from '../prefabs/signs.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const sign = (drawing: () => string): Drawing => ({
  svg: () => icon(34, 34, 68, drawing()),
  size: [68, 68],
  bleed: [3, 3, 3, 3],
})

/** A token with a little house on it. */
const token = () =>
  circle(0, 0, 54, '#8f6ac0') +
  circle(0, -3, 50, fade('#d9bdf5', '#a982da')) +
  circle(0, -3, 38, fade('#b792e4', '#c9a8ee')) +
  path('M-28 -4L0 -29L28 -4L21 2V20H-21V2Z', C.paper) +
  rect(-6, 2, 12, 18, '#8f6ac0', 3)

const question: Drawing = {
  svg:
    circle(16, 16, 16, C.ink) +
    circle(16, 16, 13.4, fade('#ffe6a6', '#f8c566')) +
    path('M11.5 12.5A4.6 4.6 0 1 1 17.5 16.6Q16 17.2 16 19.4', 'none', {
      stroke: '#7b432c',
      strokeWidth: 3.2,
      strokeLinecap: 'round',
    }) +
    circle(16, 23.4, 2, '#7b432c'),
  size: [32, 32],
}

export const ROOM: Drawings = {
  'room-store': sign(() => raw('shopping-bags', 0, 0, 112)),
  'room-plan': sign(() => raw('couch-and-lamp', 0, 0, 112)),
  'room-visit': sign(() => raw('waving-hand', 0, 0, 112)),
  'room-lover': sign(() => raw('two-hearts', 0, 0, 112)),
  cozy: sign(() => at(0, 2, sized(2.6, heart()))),
  points: sign(token),
  question,
}

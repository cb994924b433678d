import { circle, fade, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

/** The back wall of the cabinet with the board on which three things stand. */
const shelf: Drawing = {
  svg:
    rect(0, 0, 634, 250, '#8a5237') +
    rect(8, 0, 618, 196, fade('#c88a58', '#dba56f')) +
    line('M214 0V196M420 0V196', '#b5784a', 3, { opacity: 0.5 }) +
    rect(8, 0, 618, 14, '#6f3f2c', 0, { opacity: 0.28 }) +
    rect(0, 190, 634, 12, '#f0c48c') +
    rect(0, 202, 634, 44, fade('#fff0cf', '#f7dcab')) +
    rect(0, 246, 634, 4, '#6f3f2c'),
  size: [634, 250],
}

/** A round board with a cloth, on which one thing is shown. */
const stand: Drawing = {
  svg:
    circle(0, 0, 1, 'none') +
    path('M20 44a170 28 0 0 1 340 0v14a170 28 0 0 1 -340 0Z', C.woodDim) +
    path('M20 44a170 28 0 0 1 340 0a170 28 0 0 1 -340 0Z', fade(lit(C.wood, 0.35), C.wood)) +
    path('M52 42a138 20 0 0 1 276 0a138 20 0 0 1 -276 0Z', '#e5604a') +
    path('M66 40a124 16 0 0 1 248 0a124 16 0 0 1 -248 0Z', '#f08a6a'),
  size: [380, 90],
}

const more = (d: string): Drawing => ({ svg: line(d, C.wood, 6), size: [24, 44] })

export const STORIES: Drawings = {
  shelf,
  stand,
  'more-left': more('M17 8L7 22L17 36'),
  'more-right': more('M7 8L17 22L7 36'),
  'milestone-glow': {
    svg: circle(40, 40, 39, '#ffd34d', { opacity: 0.45 }) + circle(40, 40, 33, '#fff0a8'),
    size: [80, 80],
  },
  badge: { svg: circle(30, 30, 29, C.ink) + circle(30, 30, 26, fade('#fff6de', '#ffd978')), size: [60, 60] },
}

/** The pictures of a building's window: the frame around the view, and the places that products are dropped into. */
import { fade, line, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const [WIDTH, HEIGHT] = [92, 124]

const dashedPlace = (ground: string, stroke: string, strokeWidth: number): Drawing => ({
  svg:
    rect(2, 2, WIDTH - 4, HEIGHT - 4, ground, 16) +
    rect(3, 3, WIDTH - 6, HEIGHT - 6, 'none', 15, { stroke, strokeWidth, strokeDasharray: '12 7.1' }),
  size: [WIDTH, HEIGHT],
})

export const BUILDING: Drawings = {
  'view-frame': {
    svg:
      rect(5, 5, 54, 54, 'none', 17, { stroke: C.shadow, strokeWidth: 5, opacity: 0.16 }) +
      rect(2, 2, 60, 60, 'none', 20, { stroke: '#8d5638', strokeWidth: 4 }),
    size: [64, 64],
    cuts: [26, 26, 26, 26],
  },
  'drop-place': dashedPlace('#f7e6c2', '#c99f6c', 3),
  'drop-target': dashedPlace(fade('#f4fcd9', '#cdee9b'), '#5fae3a', 5),
  'drop-arrow': {
    svg: path('M13 0H27V16H38L20 36L2 16H13Z', '#b58b5f', { opacity: 0.75 }) + line('M3 40v7H37v-7', '#b58b5f', 5),
    size: [40, 50],
  },
}

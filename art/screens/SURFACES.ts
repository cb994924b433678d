/** What stands behind texts and other pictures: windows, buttons, cells, bubbles. Most of it stretches. */
import { at, blur, circle, fade, flip, line, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import * as kit from '../ui/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const buttons: Drawings = Object.fromEntries(
  kit.BUTTONS.map((kind): [string, Drawing] => [
    `button-${kind}`,
    { svg: kit.button(0, 0, 76, 84, kind), size: [76, 84], cuts: [34, 0, 34, 0] },
  ]),
)

/** The shadow is larger than the panel that casts it. */
const shadow = {
  size: [84, 84],
  bleed: [18, 18, 18, 18],
  cuts: [36, 36, 36, 36],
  svg: rect(0, 0, 84, 84, C.shadow, 34, { opacity: 0.3, filter: blur(5) }),
} satisfies Drawing

const eave = (width: number): Drawing => ({
  svg: at(4, 18, kit.eave(0, 0, width - 8)),
  size: [width, 64],
  bleed: [16, 6, 16, 24],
})

const place = (ground: string): Drawing => ({
  svg: rect(0, 0, 40, 40, '#c99f6c', 12) + rect(2, 2, 36, 35, ground, 10),
  size: [40, 40],
  cuts: [16, 16, 16, 16],
})

/** A speech bubble with its tail on the left. */
const saying = (edge: string, paper: string) =>
  rect(12, 0, 60, 60, edge, 20) +
  rect(13.5, 1.5, 57, 57, paper, 18.5) +
  path('M14 22L0 16L14 36Z', edge) +
  path('M16 24L4 18.6L16 33Z', paper)

const cells: Drawings = Object.fromEntries(
  kit.QUALITY.map((_, quality): [string, Drawing] => [
    `cell-${quality}`,
    { svg: kit.cell(quality), size: [116, 116], bleed: [0, 0, 0, 4] },
  ]),
)

export const SURFACES: Drawings = {
  ...buttons,
  ...cells,
  panel: { svg: kit.panel(0, 0, 100, 110), size: [100, 110], cuts: [42, 40, 42, 46] },
  'panel-shadow': shadow,
  'eave-690': eave(690),
  'eave-600': eave(600),
  // Its middle is as narrow as the shortest name needs: squeezed, it would show its seams.
  plaque: { svg: kit.plaque(50, 35, '', 100), size: [100, 70], cuts: [36, 0, 36, 0], bleed: [5, 5, 5, 5] },
  card: { svg: kit.card(0, 0, 60, 60), size: [60, 63], cuts: [24, 24, 24, 26] },
  inset: { svg: kit.inset(0, 0, 52, 52), size: [52, 52], cuts: [22, 22, 22, 22] },
  sheet: {
    svg: rect(0, 0, 52, 56, '#d9b783', 18) + rect(2, 2, 48, 49, '#fffaf0', 16),
    size: [52, 56],
    cuts: [22, 22, 22, 26],
  },
  letter: {
    svg:
      rect(0, 0, 64, 67, '#d98a86', 18) +
      rect(0, 0, 64, 64, C.pink, 18) +
      rect(5, 5, 54, 54, '#fffaf0', 14) +
      rect(9, 9, 46, 46, 'none', 10, { stroke: '#f6c9c0', strokeWidth: 2 }),
    size: [64, 67],
    cuts: [24, 24, 24, 27],
  },
  'tab-on': { svg: kit.tab(0, 0, 72, true), size: [72, 64], cuts: [30, 0, 30, 0] },
  'tab-off': { svg: kit.tab(0, 0, 72, false), size: [72, 56], cuts: [30, 0, 30, 0] },
  track: { svg: kit.track(0, 0, 44), size: [44, 34], cuts: [18, 0, 18, 0] },
  fill: { svg: kit.fill(0, 0, 32), size: [32, 24], cuts: [14, 0, 14, 0] },
  pill: { svg: kit.pill(0, 0, 60), size: [60, 48], cuts: [26, 0, 26, 0] },
  bubble: { svg: kit.bubbleBody(0, 0, 72, 72), size: [72, 77], cuts: [30, 30, 30, 35] },
  field: {
    svg: rect(0, 0, 48, 56, '#d9b783', 16) + rect(1, 3, 46, 53, '#fffaf0', 15),
    size: [48, 56],
    cuts: [20, 20, 20, 20],
  },
  slot: place('#e8cd9d'),
  'slot-full': place('#fff6e1'),
  chosen: {
    svg: rect(2, 2, 56, 56, '#ffd978', 22) + rect(2, 2, 56, 56, 'none', 22, { stroke: C.terra, strokeWidth: 4 }),
    size: [60, 60],
    cuts: [26, 26, 26, 26],
  },
  board: {
    svg: kit.card(0, 0, 60, 60, '#fff3d8') + rect(0, 0, 60, 60, 'none', 20, { stroke: C.ink, strokeWidth: 3 }),
    size: [60, 60],
    cuts: [24, 24, 24, 26],
    bleed: [2, 2, 2, 4],
  },
  plank: {
    svg:
      rect(0, 0, 60, 106, C.ink) +
      rect(0, 3, 60, 103, fade('#dca468', '#a8683f')) +
      rect(0, 3, 60, 5, '#f6cd92') +
      line('M0 38H60M0 72H60', '#8d5638', 2.4, { opacity: 0.4 }),
    size: [60, 106],
    cuts: [8, 40, 8, 20],
  },
  'name-strip': {
    svg: rect(0, 0, 80, 74, C.ink, 24) + rect(3, 3, 74, 68, fade('#7d5245', '#966655'), 21),
    size: [80, 74],
    cuts: [30, 0, 30, 0],
  },
  level: {
    svg: circle(20, 20, 20, C.ink) + circle(20, 20, 17, fade('#8fd04e', '#5fae3a')),
    size: [40, 40],
    cuts: [19, 0, 19, 0],
  },
  'chat-left': { svg: saying('#d9b783', '#fffaf0'), size: [72, 60], cuts: [34, 40, 26, 18] },
  'chat-right': { svg: at(72, 0, flip(saying('#9cc46a', '#e4f6c4'))), size: [72, 60], cuts: [26, 40, 34, 18] },
  'bubble-tail': { svg: kit.bubbleTail(0, 3), size: [36, 28], bleed: [0, 2, 0, 2] },
  'fill-gold': { svg: kit.fill(0, 0, 32, 24, C.gold), size: [32, 24], cuts: [14, 0, 14, 0] },
  paper: { svg: rect(0, 0, 8, 8, C.paper), size: [8, 8], cuts: [2, 2, 2, 2] },
}

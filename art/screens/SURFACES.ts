/** What stands behind texts and other pictures: windows, buttons, cells, bubbles. Most of it stretches. */
import { at, circle, fade, flip, line, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import * as kit from '../ui/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'

/** The kit says itself where its pieces may be stretched. */
const pieces: Drawings = Object.fromEntries(
  Object.entries(kit.PIECES).map(([name, [width, height, cuts, svg]]): [string, Drawing] => [
    name,
    { svg, size: [width, height], cuts: [...cuts] },
  ]),
)

/** The shadow is larger than the panel that casts it. */
const shadow = {
  size: [84, 84],
  bleed: [18, 18, 18, 18],
  cuts: [36, 36, 36, 36],
  svg: at(-18, -18, kit.PIECES['panel-shadow'][3]),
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
    { svg: kit.cell(0, 0, quality), size: [116, 116], bleed: [0, 0, 0, 4] },
  ]),
)

export const SURFACES: Drawings = {
  ...pieces,
  ...cells,
  'panel-shadow': shadow,
  'eave-690': eave(690),
  'eave-600': eave(600),
  plaque: { svg: kit.plaque(110, 35, ''), size: [220, 70], cuts: [50, 0, 50, 0], bleed: [5, 5, 5, 5] },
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
    svg: kit.card(0, 0, 60, 60, '#fff3d8') + rect(0, 0, 60, 60, 'none', 20, { stroke: kit.INK, strokeWidth: 3 }),
    size: [60, 60],
    cuts: [24, 24, 24, 26],
    bleed: [2, 2, 2, 4],
  },
  plank: {
    svg:
      rect(0, 0, 60, 106, kit.INK) +
      rect(0, 3, 60, 103, fade('#dca468', '#a8683f')) +
      rect(0, 3, 60, 5, '#f6cd92') +
      line('M0 38H60M0 72H60', '#8d5638', 2.4, { opacity: 0.4 }),
    size: [60, 106],
    cuts: [8, 40, 8, 20],
  },
  'name-strip': {
    svg: rect(0, 0, 80, 74, kit.INK, 24) + rect(3, 3, 74, 68, fade('#7d5245', '#966655'), 21),
    size: [80, 74],
    cuts: [30, 0, 30, 0],
  },
  level: {
    svg: circle(20, 20, 20, kit.INK) + circle(20, 20, 17, fade('#8fd04e', '#5fae3a')),
    size: [40, 40],
    cuts: [19, 0, 19, 0],
  },
  'chat-left': { svg: saying('#d9b783', '#fffaf0'), size: [72, 60], cuts: [34, 40, 26, 18] },
  'chat-right': { svg: at(72, 0, flip(saying('#9cc46a', '#e4f6c4'))), size: [72, 60], cuts: [26, 40, 34, 18] },
  'bubble-tail': { svg: kit.bubbleTail(0, 3), size: [36, 28], bleed: [0, 2, 0, 2] },
  'fill-gold': { svg: kit.fill(0, 0, 32, 24, C.gold), size: [32, 24], cuts: [14, 0, 14, 0] },
  paper: { svg: rect(0, 0, 8, 8, C.paper), size: [8, 8], cuts: [2, 2, 2, 2] },
}

/** Frames of the villagers' cards. They stretch, so that one frame fits every size; portrait and name lie in it. */
import { at, dim, el, fade, g, path, rect, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { board, CARD, ornaments, RARITY, type Rarity } from '../people/cards/frame.ts'
import type { Drawing, Drawings } from './Drawing.ts'

/** Of the size at which the kit draws cards. */
const SCALE = 0.5
const WINDOW = 'M14 36Q14 14 36 14H264Q286 14 286 36V340H14Z'
const CORNERS = 'M-20 -20H80V120H-20ZM220 -20H320V120H220Z'

/** 24 wide; a card has one for each step of its training. */
export const cardStar = path(
  'M12 2L15.3 8.3L22.3 9.5L17.3 14.6L18.4 21.6L12 18.5L5.6 21.6L6.7 14.6L1.7 9.5L8.7 8.3Z',
  C.gold,
  { stroke: '#b86f14', strokeWidth: 2, strokeLinejoin: 'round' },
)
const hole = el(
  'mask',
  { id: 'card-window' },
  rect(-20, -20, CARD.width + 40, CARD.height + 60, '#fff') + path(WINDOW, '#000'),
)

const plate = (colour: string) => rect(14, 322, 272, 78, dim(colour, 0.36), 18) + rect(14, 322, 272, 73, C.paper, 18)

const frame = (rarity: Rarity): Drawing => ({
  svg:
    hole +
    at(
      0,
      0,
      [
        g(board(rarity), { mask: 'url(#card-window)' }),
        within(CORNERS, ornaments(rarity)),
        plate(RARITY[rarity].color),
      ].join(''),
      SCALE,
    ),
  size: [CARD.width * SCALE, CARD.height * SCALE],
  cuts: [34, 50, 34, 51],
  bleed: [2, 4, 2, 6],
})

export const CARDS: Drawings = {
  'card-sky': { svg: rect(0, 0, 140, 170, fade('#a8def0', '#fff2cf'), 10), size: [140, 170] },
  'card-star': {
    svg: cardStar,
    size: [24, 24],
  },
  'card-good': frame('good'),
  'card-rare': frame('rare'),
  'card-legendary': frame('legendary'),
  'card-crown': {
    svg: at(30, 18, within('M-56 -40H56V40H-56Z', at(-150, 0, ornaments('legendary'))), SCALE),
    size: [60, 30],
    bleed: [2, 2, 2, 2],
  },
}

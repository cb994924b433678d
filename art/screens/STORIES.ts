import { crease } from '../icons/bodies/shade.ts'
import { at, blot, circle, dim, each, fade, g, line, lit, path, rect, repeat, turned, within } from '../kit/index.ts'
import { boards, grain, stitches } from '../kit/materials.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const [BACK, BOARD] = ['#cf9360', '#efc48e']
/** The back wall of the cabinet with the board on which three things stand; below it lie their names. */
const shelf: Drawing = {
  svg: () =>
    rect(0, 0, 634, 250, '#8a5237') +
    at(8, 0, boards(618, 196, 6, BACK, 'cabinet')) +
    rect(8, 0, 618, 196, BACK, 0, { opacity: 0.45 }) +
    rect(8, 0, 618, 60, fade('#6f3f2c', BACK), 0, { opacity: 0.3 }) +
    repeat(3, i => blot(114 + i * 203, 190, 84, 13, '#6f3f2c', 0.5)) +
    rect(0, 190, 634, 13, BOARD) +
    at(0, 190, grain(634, 13, BOARD, 'board', { gap: 5 })) +
    rect(0, 202, 634, 44, fade('#fff0cf', '#f7dcab')) +
    rect(0, 246, 634, 4, '#6f3f2c'),
  size: [634, 250],
}

const [INDIGO, LINEN] = ['#46719f', '#f4ecd8']
/** A flower that wax has left white in the dye, lying on the tray. */
const dyed = (x: number, y: number) =>
  g([repeat(5, i => turned(i * 72, circle(0, -7, 4.2, LINEN))), circle(0, 0, 2.4, LINEN)], {
    transform: `translate(${x} ${y}) scale(1 .5)`,
  })
/** A worn tray with an indigo cloth, on which one thing is shown: it stands 34 px above the lower edge. */
const stand: Drawing = {
  svg: () => {
    const top = 'M58 10H322L372 62H8Z'
    const cloth = 'M94 14H286L328 62L318 78L300 74L284 80L270 62H54Z'
    return (
      blot(190, 82, 188, 8, C.ink, 0.4) +
      path(top, fade(C.wood, C.woodLit)) +
      within(top, at(0, 6, grain(380, 60, C.wood, 'tray', { gap: 7 }))) +
      path('M8 60H372V74Q372 83 362 83H18Q8 83 8 74Z', fade(C.woodLit, C.wood)) +
      at(8, 62, grain(354, 20, C.wood, 'rim', { gap: 6, knots: 2 })) +
      path(cloth, dim(C.wood, 0.5), { transform: 'translate(3 3)', opacity: 0.4 }) +
      path(cloth, fade(lit(INDIGO, 0.12), INDIGO)) +
      crease('M270 62Q290 66 328 62', INDIGO) +
      stitches('M100 19H281L315 58M95 20L62 57H264', LINEN, 2) +
      each('124 28, 172 26, 226 27, 268 30, 92 47, 288 48, 298 70', dyed) +
      blot(190, 56, 84, 9, '#1f2f55', 0.6)
    )
  },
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

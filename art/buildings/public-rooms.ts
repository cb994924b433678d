/** Where people meet: the friends' pavilion and the reading room. */
import { at, line, path, sized } from '../kit/index.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { banner, drum, flag, pole, pot, slab, stool } from '../props/index.ts'
import { type Art, art } from './art.ts'
import { onL, onR } from './growth.ts'

/** Where friends from other villages arrive: an open pavilion with a gate of clasped colours. */
export const friendHall = (): Art =>
  art(
    {
      w: 2,
      l: 2,
      seed: 85,
      yard: 'stone',
      volumes: [
        {
          box: [0.4, 0.4, 1.55, 1.55],
          z: 14,
          on: 'terrace',
          height: 74,
          roof: 'hip',
          peak: true,
          rise: 56,
          curl: 13,
          roofColor: '#ef8f5a',
          trim: C.red,
          crest: true,
          inside: [
            [1.0, 1.0, drum(5, 14, C.stone) + at(0, -14, drum(17, 4, '#e3dacb'))],
            [0.75, 1.2, stool('#cfc3b4')],
            [1.3, 0.9, stool('#cfc3b4')],
            [1.25, 1.3, stool('#cfc3b4')],
          ],
        },
      ],
      props: [
        [0.25, 1.86, pot(1.1)],
        [1.86, 0.3, pot(1.1, C.gold, 9)],
        [1.9, 1.86, banner('友', '#ef8f5a', 0.9)],
      ],
    },
    [[0.98, 0.98, 124, flag(C.pink)]],
  )

/** An open book on the roof, for those who cannot read the sign. */
function openBook(scale: number) {
  // One drawing serves both pages: side is -1 or 1 and multiplies the x values, which mirrors the
  // shape about the spine at x 0.
  const page = (side: 1 | -1) => {
    const curve = `M0 0Q${side * 16} -10 ${side * 40} -4V-34Q${side * 16} -40 0 -30Z`
    // Three lines of writing joined into a single path. For y 10 on the right page the curve runs
    // from (7, -11) to (33, -12).
    const lines = [10, 16, 22].map(y => `M${side * 7} ${-y - 1}Q${side * 18} ${-y - 6} ${side * 33} ${-y - 2}`).join('')
    return path(curve, side < 0 ? '#fffaf0' : '#f1e4d4') + line(lines, '#c9a988', 2)
  }
  // Paint order matters: the cover reaches 44 to each side and the pages only 40, so a red edge
  // stays visible. The spine and the gold bookmark come last to lie on top.
  return sized(
    scale,
    path('M-44 2Q-18 -6 0 5Q18 -6 44 2V-33Q0 -42 -44 -33Z', C.redDim) +
      page(-1) +
      page(1) +
      line('M0 1V-30', '#c9a988', 2) +
      path('M14 -37V-16L18 -20L22 -16V-38Z', C.gold),
  )
}

/**
 * The book is a prop anchored just outside the house, whose box ends at (1.75, 1.45), and its
 * drawing is shifted 70 left and 96 up to reach the roof. A change of the house's height or box
 * therefore needs a new shift. The bench is a slab at height 12 resting on three poles 11 high.
 */
export const readingRoom = (): Art =>
  art({
    w: 2,
    l: 2,
    seed: 87,
    yard: 'stone',
    volumes: [
      {
        box: [0.25, 0.25, 1.75, 1.45],
        roofColor: '#b28a5c',
        height: 70,
        curl: 8,
        open: [
          onL(0.5, 'door', { color: '#8a6a4c' }),
          onL(0.16, 'window'),
          onL(0.84, 'window'),
          onR(0.5, 'glass', { w: 60 }),
        ],
      },
    ],
    props: [
      [1.78, 1.5, at(-70, -96, openBook(0.95))],
      [0.4, 1.8, yardTree('bamboo', 3, 0.6)],
      [
        1.5,
        1.84,
        slab(0.6, 0.2, 4, C.woodLit, 12) + pole(-42, -21, 11, 3.4) + pole(0, 0, 11, 3.4) + pole(12, -6, 11, 3.4),
      ],
      [1.88, 1.75, pot(1, C.gold, 8)],
    ],
  })

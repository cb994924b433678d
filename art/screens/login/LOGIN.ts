/** The pictures of the login and of registering. */
import { pencil, sheet, writing } from '../../icons/bodies/paper.ts'
import { solid } from '../../icons/bodies/shade.ts'
import { TOOLS } from '../../icons/functions/tools.ts'
import { fitted } from '../../icons/index.ts'
import { MATERIALS } from '../../icons/items/materials.ts'
import { at, circle, contour, fade, g, line, path, rect } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import type { Drawing, Drawings } from '../Drawing.ts'
import { gameTitle } from './gameTitle.ts'

const sign = (draw: () => string): Drawing => ({ svg: () => fitted(32, 32, 64, draw()), size: [64, 64] })
const mark = (svg: string): Drawing => ({ svg, size: [44, 44] })

const POINTER =
  'M26 18H113L131 2L149 18H236A24 24 0 0 1 260 42V50A24 24 0 0 1 236 74H26A24 24 0 0 1 2 50V42A24 24 0 0 1 26 18Z'

const letter = () =>
  at(-10, 0, solid(sheet(84, 108) + writing(-28, -34, [56, 56, 40, 26], 19)), 1, -5) +
  at(12, 46, solid(pencil(C.terra)), 1, 32)

export const LOGIN: Drawings = {
  title: gameTitle,
  notice: sign(() => solid(MATERIALS.horn[1]())),
  letter: sign(letter),
  tools: sign(TOOLS.workshop[1]),
  age: {
    svg: () =>
      circle(32, 32, 29, fade(C.leaf, C.leafDim)) +
      text('8+', 33, 44, 34, C.white, { face: 'heavy', anchor: 'middle' }),
    size: [64, 64],
  },
  'form-field': {
    svg: rect(0, 0, 48, 56, C.roadDim, 18) + rect(2.5, 4, 43, 49.5, C.white, 15.5),
    size: [48, 56],
    cuts: [22, 22, 22, 22],
  },
  person: mark(circle(22, 13, 9, C.wood) + path('M5 38Q5 24 22 24Q39 24 39 38Q39 41 36 41H8Q5 41 5 38Z', C.wood)),
  key: mark(
    line('M14 20V13A8 8 0 0 1 30 13V20', C.wood, 5) + rect(6, 18, 32, 24, C.wood, 7) + line('M22 27V33', C.paper, 5),
  ),
  'eye-on': mark(line('M3 22Q22 -1 41 22Q22 45 3 22Z', C.wood, 4) + circle(22, 22, 6.5, C.wood)),
  'eye-off': mark(line('M4 17Q22 36 40 17M9 23L5 29M18 27L16 34M26 27L28 34M35 23L39 29', C.wood, 4)),
  pointer: {
    svg: g(path(POINTER, fade('#fff3b8', C.gold)), { filter: contour(3, C.ink, 1) }),
    size: [262, 76],
    bleed: [3, 3, 3, 3],
  },
}

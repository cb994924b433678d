/** Brewery: jars, jars, and one that holds as much as all the others. */
import { across, at, circle, dim, foot, line, lit, path, rect, repeat, sized } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { banner } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const WINE = '#b8627c'
const GLAZE = '#a8654a'

/** Sealed with clay and red cloth; the great one bears a character. */
function jar(scale: number, colour = GLAZE, character = '') {
  // The glaze, its light and its shade all come from `colour`, so a jar of another colour needs
  // only that one value.
  const light = across(lit(colour, 0.4), colour, dim(colour, 0.38), 0.4)
  const cloth = across('#ff8f60', C.red, C.redDim)
  // The square is turned about (0, -23), its own centre, so it becomes a diamond without shifting.
  // It is used only when a character is given; other jars get a gold dot.
  const label =
    rect(-11, -34, 22, 22, C.redDim, 2, { transform: 'rotate(45 0 -23)' }) +
    text(character, 0, -16.4, 19, '#ffe6a0', { face: 'heavy', anchor: 'middle' })
  return sized(
    scale,
    foot(24, 10) +
      path('M-15 0C-28 -8 -30 -34 -17 -46H17C30 -34 28 -8 15 0C8 4.6 -8 4.6 -15 0Z', light) +
      path('M-19 -43C-20 -56 -12 -60 0 -60S20 -56 19 -43C11 -37 -11 -37 -19 -43Z', cloth) +
      line('M-18 -46C-10 -40 10 -40 18 -46', C.gold, 2.6) +
      line('M-18 -30C-20 -20 -17 -10 -12 -5', lit(colour, 0.6), 3, { opacity: 0.7 }) +
      (character ? label : circle(0, -22, 6, C.gold, { opacity: 0.85 })),
  )
}

/** Small jars, packed close, in a heap of two layers. */
function heap(across: number) {
  // A step in `i` goes 17 right and 8.5 down, a step in `j` 17 left and 8.5 down. The colour
  // changes with i + j, so direct neighbours differ. Here `across` is a count and hides the
  // imported function of that name.
  const ground = (i: number, j: number) => at((i - j) * 17, (i + j) * 8.5, jar(0.44, (i + j) % 2 ? GLAZE : '#8d6a9a'))
  // Each upper jar stands over the middle of four lower ones: for i = 0 that middle is (0, 8.5),
  // and the jar is raised from there to (0, -20).
  const above = (i: number) => at(i * 17, i * 8.5 - 20, jar(0.44, i % 2 ? '#8d6a9a' : GLAZE))
  const floor = repeat(2, j => repeat(across, i => ground(i, j)))
  // The upper layer comes last to cover the lower one, and has one jar fewer than a row: 4 across
  // gives 8 below and 3 above.
  return floor + repeat(across - 1, above)
}

export function brewery(level: Level): Art {
  // Built first, because the lookout is derived from it. At level 1 `ridge` and `tint` are set as
  // well; at other levels the spread adds no keys at all.
  const house = body(level, {
    box: by(level, [0.2, 0.2, 1.35, 1.5], [0.2, 0.2, 1.75, 1.3]),
    colour: WINE,
    wall: by(level, 'rock', 'plaster', 'brick'),
    ...(level === 1 && { ridge: 'y', tint: undefined }),
    chimney: [by(level, 0.65, 1.1, 1.1, 1.1, 1.4), 0.6],
    ground: [
      onL(0.5, 'arch', { color: '#9c5a44', w: 34 }),
      onL(0.14, 'window', { w: 18 }),
      onL(0.86, 'window', { w: 18 }),
      onR(0.5, 'window'),
    ],
    upper: [onL(0.2, 'moon'), onL(0.5, 'board', { sign: '酿' }), onL(0.8, 'moon'), onR(0.5, 'moon')],
  })
  // The great jar grows from 1.25 to 1.85 while the loose ones stay at 0.6, so it ends about three
  // times as tall.
  return grown(level, {
    size: [2, 3],
    seed: 67,
    volumes: [house, lookout(house)],
    things: [
      [1, 0.75, 2.2, jar(by(level, 1.25, 1.4, 1.55, 1.7, 1.85), GLAZE, '酿')],
      [1, 1.3, 2.2, heap(by(level, 2, 2, 3, 3, 4))],
      [3, 0.35, 2.75, jar(0.6)],
      [4, 0.62, 2.84, jar(0.6, '#8d6a9a')],
      [2, 1.9, 1.6, banner('酒', '#a84a66', 0.9)],
    ],
  })
}

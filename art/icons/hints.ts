/** Small pictures that say where something comes from, and the bubbles over fruit trees. */
import { at, circle, g, line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { sparkles } from './bodies/marks.ts'
import { leaf } from './bodies/plants.ts'
import { ball, round } from './bodies/shade.ts'
import type { Icons } from './icon.ts'
import { MONEY } from './items/money.ts'

const coinFruit = (x: number, y: number, size: number) => at(x, y, MONEY.coin[1](), size)
/** A tree whose fruits are coins. */
const fruitTree = () =>
  g([
    path('M-9 20L-14 56H14L9 20Z', round(C.wood)),
    circle(-28, -4, 28, ball(C.leaf)) +
      circle(28, -4, 28, ball(C.leaf)) +
      circle(0, -28, 33, ball(C.leaf)) +
      circle(0, 6, 30, ball(C.leaf)),
    coinFruit(-28, -8, 0.24) + coinFruit(2, -34, 0.26) + coinFruit(28, -4, 0.24) + coinFruit(-2, 6, 0.24),
  ])

const ripe = () => leaf(2, -40, 36, -30, C.leafDim) + line('M0 -42q2 -10 8 -15', C.woodDim, 5) + coinFruit(0, 6, 0.94)
const plenty = () =>
  coinFruit(-26, 16, 0.66) +
  coinFruit(28, 18, 0.66) +
  leaf(2, -48, 32, -24, C.leafDim) +
  coinFruit(0, -14, 0.78) +
  sparkles(42, -36, 44)

export const HINTS: Icons = {
  fruittree: ['摇钱果树', fruitTree],
  coinfruit: ['硬币果', ripe],
  'coinfruit-full': ['满树硬币果', plenty],
}

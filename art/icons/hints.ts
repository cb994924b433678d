/** Small pictures that say where something comes from, and the bubbles over fruit trees. */
import { at, circle, g, line, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { leaf } from './bodies/plants.ts'
import { ball, crease, flat, round } from './bodies/shade.ts'
import { raw } from './emoji.ts'
import type { Icons } from './icon.ts'
import { MONEY } from './items/money.ts'

/** The village shop: counter, awning, a sign that hangs out. */
const shop = () => {
  const awning = repeat(6, i =>
    path(`M${-52 + i * 17.4} -24H${-34.6 + i * 17.4}V-8q-8.7 12 -17.4 0Z`, i % 2 ? C.white : C.leafDim),
  )
  return g([
    rect(-48, -30, 96, 82, flat(C.plaster), 4),
    path('M-58 -24L-44 -52H44L58 -24Z', flat(C.terra), { stroke: C.terra, strokeWidth: 5, strokeLinejoin: 'round' }) +
      crease('M-30 -50L-36 -26M-10 -50L-12 -26M10 -50L12 -26M30 -50L36 -26', C.terra),
    rect(-38, 4, 42, 28, flat('#bfe6ea'), 3) +
      circle(-26, 26, 6, C.red) +
      circle(-14, 26, 6, C.gold) +
      circle(-3, 26, 5, C.leaf) +
      line('M-38 32H4', C.wood, 5),
    rect(14, 6, 26, 46, flat(C.door), 3) + circle(20, 30, 3, C.gold),
    awning,
    rect(-52, 48, 104, 8, C.stone, 3),
  ])
}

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
  raw('sparkles', 40, -34, 40)

/** A workshop's open door, things being made inside. */
const workshop = () => raw('hammer-and-wrench', 0, 0, 112)

export const HINTS: Icons = {
  shop: ['商店', shop],
  fruittree: ['摇钱果树', fruitTree],
  coinfruit: ['硬币果', ripe],
  'coinfruit-full': ['满树硬币果', plenty],
  workshop: ['作坊', workshop],
}

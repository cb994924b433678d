/** The back of a villager's card: a lucky sheaf on red lacquer. Its middle is (0, 0). */

import { flat, polished } from '../../icons/bodies/shade.ts'
import { good } from '../../icons/index.ts'
import { at, circle, dim, g, line, lit, path, points, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'

/** As large as a card in a window. */
export const CARD = { width: 150, height: 210, radius: 16 }

/** The card's shape, made smaller all round by `inset`. */
export const cardShape = (inset: number, fill: string, attributes = {}) =>
  rect(
    inset - CARD.width / 2,
    inset - CARD.height / 2,
    CARD.width - 2 * inset,
    CARD.height - 2 * inset,
    fill,
    Math.max(6, CARD.radius - inset),
    attributes,
  )

export function cardBack() {
  const scroll = line('M-55 -62V-78Q-55 -85 -48 -85H-32M-44 -62V-74H-32', C.gold, 3)
  const corners = points('1 1, -1 1, 1 -1, -1 -1').map(([x, y]) => g(scroll, { transform: `scale(${x} ${y})` }))
  const gem = (y: number) => at(0, y, path('M0 -9L7 0L0 9L-7 0Z', lit(C.gold, 0.3)))
  return g([
    cardShape(0, C.ink) + cardShape(2.5, polished(C.gold)) + cardShape(9, dim(C.red, 0.4)) + cardShape(11, flat(C.red)),
    ...corners,
    circle(0, 2, 45, dim(C.red, 0.4)) + circle(0, 0, 44, polished(C.gold)) + circle(0, 0, 37, C.paper),
    good('rice', 0, 0, 66) + gem(-64) + gem(64),
  ])
}

/** The frame shows how rare a card is: blue and plain, purple with cloud scrolls, gold with tassels and a crown. */
import { at, circle, contour, dim, flip, g, grad, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'

export const CARD = { width: 300, height: 420 }
const { width: W, height: H } = CARD
const INK = C.ink

export type Rarity = 'good' | 'rare' | 'legendary'
export const RARITY: Record<Rarity, { color: string; gems: number }> = {
  good: { color: '#5fb4e0', gems: 1 },
  rare: { color: '#a583e0', gems: 2 },
  legendary: { color: '#f7b53a', gems: 3 },
}

const shine = (color: string, rarity: Rarity) =>
  rarity === 'legendary'
    ? grad(
        [
          [0, '#fff2a0'],
          [0.3, '#f7b93a'],
          [0.62, '#ff9d6a'],
          [1, '#f7c33a'],
        ],
        0,
        0,
        1,
        1,
      )
    : grad(
        [
          [0, lit(color, 0.5)],
          [0.5, color],
          [1, dim(color, 0.14)],
        ],
        0,
        0,
        0.8,
        1,
      )

/** The card itself, under window and plate. */
export const board = (rarity: Rarity) => {
  const { color } = RARITY[rarity]
  return (
    rect(5, 10, W - 6, H, C.shadow, 32, { opacity: 0.28 }) +
    rect(0, 0, W, H, INK, 32) +
    rect(4, 4, W - 8, H - 10, dim(color, 0.3), 28) +
    rect(4, 4, W - 8, H - 14, shine(color, rarity), 28)
  )
}

/** Cloud scroll for a corner; its outer edge follows the card's. */
const scroll = (color: string) =>
  path(
    'M0 24Q0 0 24 0H46Q58 0 56 11Q54 20 45 17Q40 14 43 9Q36 10 37 20Q38 32 26 32Q18 31 20 23Q11 25 12 37Q13 47 6 48Q0 48 0 40Z',
    lit(color, 0.55),
  ) + line('M8 40Q6 20 24 22M26 26Q26 10 44 10', dim(color, 0.2), 2.6, { opacity: 0.8 })

const gem = (x: number, y: number, color: string) =>
  path(`M${x} ${y - 11}L${x + 9} ${y}L${x} ${y + 11}L${x - 9} ${y}Z`, INK) +
  path(`M${x} ${y - 8}L${x + 6.4} ${y}L${x} ${y + 8}L${x - 6.4} ${y}Z`, color) +
  path(`M${x} ${y - 8}L${x - 6.4} ${y}H${x}Z`, lit(color, 0.7))

const tassel = (x: number, y: number) =>
  line(`M${x} ${y}v16`, C.redDim, 3) +
  circle(x, y + 18, 5.4, C.gold) +
  path(`M${x - 6} ${y + 22}H${x + 6}L${x + 8} ${y + 46}H${x - 8}Z`, C.red) +
  line(`M${x - 3} ${y + 25}v19M${x + 3} ${y + 25}v19`, C.redDim, 1.8)

/** A lucky cloud with a red stone, rising above the card's upper edge. */
const crown = () => {
  const cloud =
    'M-46 14Q-58 14 -56 2Q-54 -8 -44 -6Q-42 -18 -28 -17Q-22 -30 0 -30Q22 -30 28 -17Q42 -18 44 -6Q54 -8 56 2Q58 14 46 14Z'
  return g(
    path(cloud, shine(C.gold, 'legendary')) +
      line('M-44 4Q-34 -10 -22 0M44 4Q34 -10 22 0', C.goldDim, 3.4) +
      circle(0, -8, 12, C.goldDim) +
      circle(0, -8, 9, C.red) +
      circle(-3, -11, 2.6, '#ffd0bd'),
    { filter: contour(3, INK, 1) },
  )
}

/** What lies over the window's edge: scrolls; for a legend also tassels and a crown. */
export function ornaments(rarity: Rarity) {
  if (rarity === 'good') return ''
  const { color } = RARITY[rarity]
  const corners = at(7, 7, scroll(color)) + at(W - 7, 7, flip(scroll(color)))
  return rarity === 'rare' ? corners : tassel(12, 44) + tassel(W - 12, 44) + corners + at(W / 2, 6, crown())
}

/** For the name, with as many gems on its upper edge as the card is rare. */
export function plate(rarity: Rarity, field: string = C.paper) {
  const { color, gems } = RARITY[rarity]
  const y = 322
  return (
    rect(14, y, W - 28, 78, dim(color, 0.36), 18) +
    rect(14, y, W - 28, 73, field, 18) +
    rect(19, y + 5, W - 38, 63, 'none', 14, { stroke: dim(color, 0.05), strokeWidth: 2, opacity: 0.6 }) +
    repeat(gems, i => gem(W / 2 + (i - (gems - 1) / 2) * 22, y, color))
  )
}

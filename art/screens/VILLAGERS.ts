/** The pictures of the windows in which villagers are looked at, trained and collected. */
import { at, circle, dim, fade, line, lit, path, rect, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { QUALITY } from '../ui/cells.ts'
import { cardStar } from './CARDS.ts'
import type { Drawing, Drawings } from './Drawing.ts'

/** All stars of a card in one picture: long lists have no time for five. */
const stars = (count: number): Drawing => ({
  svg: repeat(count, i => at(21 * i, 0, cardStar)),
  size: [21 * count + 3, 24],
})

/** From the least to the best, as at school. None is a word for a whole card's quality. */
const MARKS = '戊丁丙乙甲'

/** A small medal whose character tells the grade, in the colours of the cells of items. */
function talent(grade: number): Drawing {
  const [colour] = QUALITY[grade - 1]
  return {
    svg:
      circle(17, 17, 17, dim(colour, 0.42)) +
      circle(17, 17, 14.5, lit(colour, 0.1)) +
      text(MARKS[grade - 1], 17, 24, 20, C.white, { face: 'heavy', anchor: 'middle', stroke: dim(colour, 0.5), sw: 3 }),
    size: [34, 34],
  }
}

const magnifier =
  circle(24, 25, 24, C.ink) +
  circle(24, 25, 21.5, '#cf8d3e') +
  circle(24, 23, 20.5, fade('#ffe6a6', '#f8c566')) +
  line('M27.5 27L34 33.5', '#7b432c', 5.5) +
  circle(21.5, 20.5, 8, C.white, { stroke: '#7b432c', strokeWidth: 4 })

/** A band under the face; the card's level stands at its right end. One picture: long lists have no time for more. */
const atWork = () =>
  rect(0, 0, 130, 28, C.ink, 0, { opacity: 0.8 }) + text('工作中', 4, 19.5, 19, C.white, { face: 'heavy' })

const FIVE = [1, 2, 3, 4, 5]

export const VILLAGERS: Drawings = {
  ...Object.fromEntries(FIVE.map(count => [`stars-${count}`, stars(count)])),
  ...Object.fromEntries(FIVE.map(grade => [`talent-${grade}`, talent(grade)])),
  'at-work': { svg: atWork, size: [130, 28] },
  magnifier: { svg: magnifier, size: [48, 49] },
  'gain-arrow': { svg: path('M1 7H11V1L22 11L11 21V15H1Z', '#6fbb3d'), size: [23, 22] },
}

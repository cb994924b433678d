/** The pictures of the windows in which villagers are looked at, trained and collected. */
import { at, path, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const STAR = 'M12 2L15.3 8.3L22.3 9.5L17.3 14.6L18.4 21.6L12 18.5L5.6 21.6L6.7 14.6L1.7 9.5L8.7 8.3Z'
const star = path(STAR, C.gold, { stroke: '#b86f14', strokeWidth: 2, strokeLinejoin: 'round' })

/** All stars of a card in one picture: long lists have no time for five. */
const stars = (count: number): Drawing => ({
  svg: repeat(count, i => at(21 * i, 0, star)),
  size: [21 * count + 3, 24],
})

export const VILLAGERS: Drawings = Object.fromEntries([1, 2, 3, 4, 5].map(count => [`stars-${count}`, stars(count)]))

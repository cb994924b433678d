/** What no table says about friends, and both sides know. */
import type { Tables } from '../tables/generated/Tables.ts'

/** Everybody's first neighbour: a village to visit and to like, but no role. */
export const ROBOT_ROLE_ID = 10000
export const ROBOT = { name: '隔壁小芳', level: 99 }
export const LENDING_PLACES = 3
export const MOST_BORROWED_CARDS = 3

/** The intimacy that a list of presents brings. */
const INTIMACY_EFFECT = 7

export function intimacyOfPresents(Item: Tables['Item'], presents: readonly { itemNo: number; itemNum: number }[]) {
  const worthOf = (itemNo: number) => Item[itemNo]?.effect.find(each => each.type === INTIMACY_EFFECT)?.param1 ?? 0
  return presents.reduce((sum, { itemNo, itemNum }) => sum + itemNum * worthOf(itemNo), 0)
}

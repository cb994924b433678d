/** What friends may do for each other, and how often. */
import type { Tables } from '../tables/generated/Tables.ts'
import { settingOf } from '../tables/settingOf.ts'

/** What no table says about friends, and both sides know. */
/** Everybody's first neighbour: a village to visit and to like, but no role. */
export const ROBOT_ROLE_ID = 10000
export const ROBOT = { name: '隔壁小芳', level: 99 }
export const LENDING_PLACES = 3
export const MOST_BORROWED_CARDS = 3

/** The numbers that both sides keep to between friends. */
export function friendLimits(Global: Tables['Global']) {
  const [collectionsADay, giftsADay] = settingOf(Global, 'coinGiftsADay')
  const presents = settingOf(Global, 'friendPresents')
  return { mostFriends: settingOf(Global, 'mostFriends'), collectionsADay, giftsADay, presents }
}

/** The intimacy that a list of presents brings. */
const INTIMACY_EFFECT = 7

export function intimacyOfPresents(Item: Tables['Item'], presents: readonly { itemNo: number; itemNum: number }[]) {
  const worthOf = (itemNo: number) => Item[itemNo]?.effect.find(each => each.type === INTIMACY_EFFECT)?.param1 ?? 0
  return presents.reduce((sum, { itemNo, itemNum }) => sum + itemNum * worthOf(itemNo), 0)
}

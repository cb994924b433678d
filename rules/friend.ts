/** What friends may do for each other, and how often. */
import type { Tables } from '../tables/generated/Tables.ts'

/** What no table says about friends, and both sides know. */
/** Everybody's first neighbour: a village to visit and to like, but no role. */
export const ROBOT_ROLE_ID = 10000
export const LENDING_PLACES = 3
export const MOST_BORROWED_CARDS = 3

/** The numbers that both sides keep to between friends. */
export function friendLimits(Global: Tables['Global'] | null | undefined) {
  const values = (id: number) => Global?.[id]?.param2 ?? []
  const [mostFriends] = values(3)
  const [collectionsADay, giftsADay] = values(94)
  return { mostFriends, collectionsADay, giftsADay, presents: values(95) }
}

/** The intimacy that a list of presents brings. */
const INTIMACY_EFFECT = 7

export function intimacyOfPresents(Item: Tables['Item'], presents: readonly { itemNo: number; itemNum: number }[]) {
  const worthOf = (itemNo: number) => Item[itemNo]?.effect.find(each => each.type === INTIMACY_EFFECT)?.param1 ?? 0
  return presents.reduce((sum, { itemNo, itemNum }) => sum + itemNum * worthOf(itemNo), 0)
}

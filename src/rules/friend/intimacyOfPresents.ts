/** The intimacy that a list of presents brings. */
import type { Tables } from '../../../tables/generated/Tables.ts'

const INTIMACY_EFFECT = 7

export function intimacyOfPresents(Item: Tables['Item'], presents: readonly { itemNo: number; itemNum: number }[]) {
  // An item without a row or without this effect counts as 0; of several such effects in one item,
  // only the first counts.
  const worthOf = (itemNo: number) => Item[itemNo]?.effect.find(each => each.type === INTIMACY_EFFECT)?.param1 ?? 0
  return presents.reduce((sum, { itemNo, itemNum }) => sum + itemNum * worthOf(itemNo), 0)
}

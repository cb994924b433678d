/** The payment of any speed-up: diamonds, or items that may or may not suit the target. */

import { UseType } from '../../../../rules/speedUp.ts'
import { tables } from '../../../../tables/tables.ts'
import type { Choice } from '../Move.ts'

const TIME_SAVERS = Object.values(tables.Item).filter(item => item.type === 2 && item.effect[0]?.type === 1)

export function speedUp({ dice }: Pick<Choice, 'dice'>) {
  if (dice.next() < 0.5) return { type: UseType.Diamond }
  return { type: UseType.Item, itemList: [{ itemNo: dice.pick(TIME_SAVERS).id, itemNum: dice.int(1, 3) }] }
}

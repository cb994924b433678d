/** Which card a draw brings. */
import type { CardRollsRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Dice } from '../../game/Dice.ts'

/**
 * `paidNumber` counts the player's paid draws from 1. The guarantees of `params` own the last entries of `pool`;
 * where several fall on one draw, the rarest holds.
 */
export function pickCard(dice: Dice, { params, pool }: CardRollsRow, paidNumber: number): number {
  const guarantee = params.findLastIndex(every => paidNumber % every === 0)
  const poolId = guarantee < 0 ? pool[0] : pool[pool.length - params.length + guarantee]
  return dice.pick(tables.CardPool[poolId].list, entry => entry.weight).id
}

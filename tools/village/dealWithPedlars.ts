/** Sells to a pedlar, at a raised price while the energy lasts, if no order needs the goods. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { setting } from '../../tables/data/settings.ts'
import type { Habit } from './Habit.ts'
import { needsOf } from './needsOf.ts'

const SECONDS = { deal: 8, refuse: 2 }
const [ENERGY_OF_A_RISE] = setting(12)

export const dealWithPedlars: Habit = async sight => {
  const { energy, pedlarList } = sight.state.pedlarData!
  if (pedlarList.length === 0) return 0
  const [{ id, itemList, goldUp }] = pedlarList
  const needs = needsOf(sight)
  if (itemList.some(({ itemNo, itemNum }) => sight.count(itemNo) - (needs.get(itemNo) ?? 0) < itemNum)) {
    await sight.ask(CSProtos.PedlarRefuse, { id })
    return SECONDS.refuse
  }
  if (!goldUp && energy >= ENERGY_OF_A_RISE) await sight.ask(CSProtos.PedlarGoldUp, { id })
  await sight.ask(CSProtos.PedlarDeal, { id })
  return SECONDS.deal
}

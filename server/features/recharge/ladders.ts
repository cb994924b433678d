/** Packs that are sold in ladders. Some ladders can be climbed once, others begin anew after some days. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ladderOf, nextPack } from '../../../rules/ladder.ts'
import type { RechargeRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { roundAt } from '../../game/roundAt.ts'
import { Refusal } from '../../Refusal.ts'
import { sell, timesBought } from './offers.ts'

/** One climb of a ladder that begins anew. */
interface Climb {
  /**
   * The climb is over at this very moment, not after it.
   */
  endTime: number
  /**
   * Purchases in this climb by `Recharge` id; a missing id means none.
   */
  counts: Record<number, number>
}

/**
 * Only these ladders get a `Climb`. For the others the lookup in `climbsOf` finds nothing, which
 * is how the code below tells the two kinds apart.
 */
const RENEWED = Object.values(tables.LimitBuyGift).filter(ladder => ladder.cycle > 0)
const PACKS = Object.values(tables.Recharge).filter(row => row.limit_type > 0)

const begin = (player: Player, cycle: number): Climb => ({ endTime: roundAt(player, cycle).endTime, counts: {} })

const climbsOf = rolePart<Record<number, Climb>>('ladders', player =>
  Object.fromEntries(RENEWED.map(({ id, cycle }) => [id, begin(player, cycle)])),
)

const timesBoughtNow = (player: Player, { id, limit_type }: RechargeRow) => {
  // A renewed ladder counts this climb alone, any other counts all purchases ever.
  const climb = climbsOf(player)[limit_type]
  return climb ? (climb.counts[id] ?? 0) : timesBought(player, id)
}

// Passing `timesBoughtNow` makes `limit` apply to each climb anew. Without it, a pack bought up to
// its limit in an earlier climb would stay refused.
sell({
  sells: row => row.limit_type > 0,
  timesBought: timesBoughtNow,
  check(player, row) {
    const next = nextPack(ladderOf(tables.Recharge, row.limit_type), pack => timesBoughtNow(player, pack))
    // Packs sell in the ladder's order: whichever `nextPack` doesn't name is refused.
    if (next?.id !== row.id) throw new Refusal('notOffered')
  },
  credit(player, row) {
    player.give(itemsOf(row.reward))
    const climb = climbsOf(player)[row.limit_type]
    // Only the climb's own count rises here, say from 0 to 1; `creditPurchase` raises the lasting
    // count itself after this call.
    if (climb) climb.counts[row.id] = timesBoughtNow(player, row) + 1
  },
  data: player => ({
    limitBuyGift: RENEWED.map(({ id }) => ({ id, time: climbsOf(player)[id].endTime })),
    limitGiftList: PACKS.map(row => ({ id: row.id, count: timesBoughtNow(player, row) })).filter(each => each.count),
  }),
})

export function renewLadders(player: Player, until: number) {
  const climbs = climbsOf(player)
  for (const { id, cycle } of RENEWED) {
    // An `until` equal to `endTime` already renews. The new climb has empty counts, and the push
    // tells the client its new end.
    if (until < climbs[id].endTime) continue
    climbs[id] = begin(player, cycle)
    player.push(SCProtos.RechargeUpdateLimitGift, { limitBuyGift: { id, time: climbs[id].endTime } })
  }
}

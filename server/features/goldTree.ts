/** The fruit trees. So far they give coins for taps, and bear nothing by themselves. */
import { BuildType } from '../../rules/building.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { rolePart } from '../game/rolePart.ts'
import { buildingsOf, rowOf } from './building/village.ts'

const BATCH_SECONDS = 3
const [MOST_TAPS] = tables.Global[77].param2

const batchOf = rolePart('treeTaps', () => ({ endsAt: 0, taps: 0 }))

export const goldTree: Feature = {
  handlers: {
    GoldTreeData: () => ({}),

    /** Taps faster than a finger can make them earn nothing. */
    GoldTreeClick(player, { count }) {
      const batch = batchOf(player)
      if (player.now >= batch.endsAt) Object.assign(batch, { endsAt: player.now + BATCH_SECONDS, taps: 0 })
      const taps = Math.max(0, Math.min(count, MOST_TAPS - batch.taps))
      batch.taps += taps
      const trees = buildingsOf(player).filter(building => rowOf(building).type === BuildType.FruitTree).length
      const coins = taps * (tables.GoldTree[trees]?.manual ?? 0)
      if (coins === 0) return {}
      player.give([{ itemNo: GOLD_ITEM_ID, itemNum: coins }])
      player.emit('treePicked', {})
      return {}
    },
  },
}

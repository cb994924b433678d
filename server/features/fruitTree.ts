/** The fruit trees: coins for taps, and coins that they bear by themselves, all trees together. */
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { BuildType } from '../../rules/building.ts'
import { BATCH_SECONDS, TREE_DRAW, treeRow } from '../../rules/fruitTree.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { buildingsOf, mainHouseLevel, rowOf } from './building/village.ts'
import { incomeAt, setIncomeTerms, startIncome, takeIncome } from './hourlyIncome.ts'

/** A player who is online hears no more often how much has grown. */
const TELL_SECONDS = 60
const MOST_TAPS = setting('fruitTreeMostTaps')
/**
 * The first is the main house level from which taps earn coins, the second the one from which
 * trees bear by themselves.
 */
const [HOUSE_FOR_TAPS, HOUSE_FOR_YIELD] = setting('fruitTreeLevels')
const DOUBLING_PRICE = setting('fruitTreeDoublingPrice')

/**
 * With `endsAt` at 0, the first tap ever finds its batch over and starts a new one.
 */
const batchOf = rolePart('treeTaps', () => ({ endsAt: 0, taps: 0 }))
/**
 * `told` and `toldAt` hold the total last pushed and when, so that `afterRequest` can decide
 * whether another push is due.
 */
export const treesOf = rolePart('trees', ({ now }) => ({ income: startIncome(now), told: 0, toldAt: 0 }))

export const fruitTree: Feature = {
  /** Trees are planted, put away and watered only by the player's own requests. */
  afterRequest(player) {
    const { now } = player
    const trees = treesOf(player)
    // Below that level there is no row, and the trees bear at a rate of 0.
    const row = mainHouseLevel(player) >= HOUSE_FOR_YIELD ? rowOfTrees(player) : undefined
    // The total is read from the same income just below, so the terms must be set first.
    setIncomeTerms(trees.income, now, row?.auto ?? 0, row?.automax)
    const total = incomeAt(trees.income, now)
    // A fall is told at once, a rise only after `TELL_SECONDS`. If 500 was told at second 1000,
    // 520 waits until 1060, but 0 after picking goes out immediately.
    if (total === trees.told || (total > trees.told && now < trees.toldAt + TELL_SECONDS)) return
    Object.assign(trees, { told: total, toldAt: now })
    player.push(SCProtos.GoldTreeUpdate, { totalNum: total })
  },

  handlers: {
    GoldTreeData: player => ({ totalNum: incomeAt(treesOf(player).income, player.now) }),

    GoldTreeDraw(player, { type }) {
      const { income } = treesOf(player)
      // Read once, so that the refusal, the amount taken and the coins given all rest on the same
      // number.
      const total = incomeAt(income, player.now)
      if (total === 0) throw new Refusal('nothing')
      const isDoubled = type === TREE_DRAW.doubled
      // Payment comes before the income is taken, so a player short of diamonds keeps what has
      // grown.
      if (isDoubled) player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: DOUBLING_PRICE }], { orRefuse: 'diamonds' })
      takeIncome(income, player.now, total)
      // Doubling changes only what is given: with 300 grown, 300 are taken from the income and 600
      // coins given.
      const coins = isDoubled ? 2 * total : total
      player.give([{ itemNo: GOLD_ITEM_ID, itemNum: coins }])
      player.emit('treePicked', {})
      return { total: coins }
    },

    /** Taps faster than a finger can make them earn nothing. */
    GoldTreeClick(player, { count }) {
      const batch = batchOf(player)
      // A batch starts with the first request after the last one ended, not at fixed times.
      if (player.now >= batch.endsAt) Object.assign(batch, { endsAt: player.now + BATCH_SECONDS, taps: 0 })
      // With 4 taps left in the batch, a count of 10 gives 4 and a count of -3 gives 0, so the
      // batch never shrinks.
      const taps = Math.max(0, Math.min(count, MOST_TAPS - batch.taps))
      batch.taps += taps
      const coins = mainHouseLevel(player) >= HOUSE_FOR_TAPS ? taps * (rowOfTrees(player)?.manual ?? 0) : 0
      // Taps that earn nothing don't count as picking either.
      if (coins === 0) return {}
      player.give([{ itemNo: GOLD_ITEM_ID, itemNum: coins }])
      player.emit('treePicked', {})
      return {}
    },
  },
}

/**
 * The number of fruit trees picks the row. There may be none, so both callers fall back to 0.
 */
const rowOfTrees = (player: Player) =>
  treeRow(tables.GoldTree, buildingsOf(player).filter(building => rowOf(building).type === BuildType.FruitTree).length)

/** Pays a returned train's income and prizes, twice for diamonds, and gives it the next order. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../../rules/items.ts'
import { doublingPrice, TrainState, trainIncome } from '../../../rules/train.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { drawOrder } from './drawOrder.ts'
import { railwayOf, type Train } from './railwayOf.ts'
import { trainRecord } from './trainRecord.ts'

/**
 * Settles a train that has come back: it takes the price of doubling if asked, gives the income
 * and prizes, adds to the shared train level and puts a newly drawn order in place of the old. The
 * order of the steps matters, because the prize and the experience are read from the old order
 * while the new one is drawn at the level just reached.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    trainOrderDone: Record<string, never>
  }
}

const CODE = { notBack: 1, diamonds: 2, noTrain: 3 }
const DOUBLE_COST_ROW = 3

export function collectPrize(player: Player, { id, isDouble }: Proto.Train.C2G_TrainGetPrize) {
  const train = railwayOf(player).trains[id - 1]
  if (!train) throw new Refusal(CODE.noTrain)
  if (train.state !== TrainState.Transported) throw new Refusal(CODE.notBack)
  const isDoubled = isDouble === 1
  if (isDoubled) payDoubling(player)

  const prize = prizeOf(train)
  // Doubling repeats the whole list, gold and experience included. The trains' own experience
  // below is added once either way.
  player.give(isDoubled ? [...prize, ...prize] : prize, { changeType: ItemsSource.Train })
  player.role.record.train++
  gainTrainExp(player, train)
  // This overwrites `template` and `prizeList`, so whatever depends on the finished trip must be
  // done before it. `id` is not part of an order and stays.
  Object.assign(train, drawOrder(player), { state: TrainState.Waitting, finishTime: 0 })
  player.pushAfterReply(SCProtos.TrainUpdateNotify, { train: trainRecord(player, train) })
  player.emit('trainOrderDone', {})
  return { id, isDouble: Number(isDoubled) }
}

function payDoubling(player: Player) {
  // The price is set by the doublings made before this one: the first of the day passes 0 and
  // leaves 1 behind. `newDay` sets the count back.
  const price = doublingPrice(tables.DoubleCost[DOUBLE_COST_ROW], railwayOf(player).doubleTimes++)
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: CODE.diamonds })
}

function prizeOf(train: Train) {
  const { coin, exp } = trainIncome(tables, train)
  return [{ itemNo: GOLD_ITEM_ID, itemNum: coin }, { itemNo: EXP_ITEM_ID, itemNum: exp }, ...train.prizeList]
}

/** Pushed ahead of the new order: its record has the new level too, and the client would miss the level-up. */
function gainTrainExp(player: Player, { id, template }: Train) {
  const railway = railwayOf(player)
  // A function and not a value, because `railway.lv` changes inside the loop.
  const row = () => tables.Train[railway.lv]
  railway.exp += tables.TrainTemplate[template].exp
  // One trip may bring several levels. With 260 points and steps of 100 and 150, two levels are
  // gained and 10 points remain.
  while (row().next_level && railway.exp >= row().exp[1]) {
    railway.exp -= row().exp[1]
    railway.lv = row().next_level
  }
  // The last level has no next one, so points are not saved up there.
  if (!row().next_level) railway.exp = 0
  player.pushAfterReply(SCProtos.TrainUpdateLv, { id, lv: railway.lv, exp: railway.exp })
}

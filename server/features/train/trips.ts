/** A trip from the first goods on board to the prizes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GOLD_ITEM_ID, ItemsSource, missingGoodsPrice } from '../../../rules/items.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { doublingPrice, OrderState, TrainState, trainIncome } from '../../../rules/train.ts'
import { tables } from '../../../tables/tables.ts'
import type { Turn } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { drawOrder } from './orders.ts'
import { isStationOpen, railwayOf, type Train, trainRecord } from './railway.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    trainOrderDone: Record<string, never>
  }
}

const DOUBLE_COST_ROW = 3

/** Loads a slot with what is held and buys the rest for diamonds. With the last slot the train leaves. */
export function loadSlot(player: Player, { id, index, diamonds }: Proto.Train.C2G_TrainPutIn) {
  const train = railwayOf(player).trains[id - 1]
  if (!train) throw new Refusal('noTrain')
  if (!isStationOpen(player)) throw new Refusal('station')
  const slot = train.orderList[index - 1]
  if (!slot) throw new Refusal('noSlot')
  if (slot.state !== OrderState.Empty) throw new Refusal('loaded')

  const { itemNo, itemNum } = slot
  const price = missingGoodsPrice(tables.Item, [{ id: itemNo, num: itemNum }], player.count)
  // Goods that were there when the player looked may have gone into another wagon meanwhile.
  if (price > diamonds) throw new Refusal('notAgreed')
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
  player.take([{ itemNo, itemNum: Math.min(itemNum, player.count(itemNo)) }])
  slot.state = OrderState.Loader
  if (train.orderList.every(({ state }) => state === OrderState.Loader)) depart(player, train)
  return { id, index }
}

function depart(player: Player, train: Train) {
  train.state = TrainState.Transporting
  train.finishTime = player.now + tables.TrainDestination[train.destination].time
  player.pushAfterReply(SCProtos.TrainUpdateState, { id: train.id, state: train.state, finishTime: train.finishTime })
}

/** Shortens a trip for items or an advertisement, or ends it for diamonds. */
export function speedUpTrain(turn: Turn, request: Proto.Train.C2G_TrainAccelerate) {
  const { id } = request
  const train = railwayOf(turn).trains[id - 1]
  if (train?.state !== TrainState.Transporting) throw new Refusal('notTravelling')
  const secondsLeft = train.finishTime - turn.now
  train.finishTime -= paySpeedUp(turn, request, { secondsLeft, subtype: AccelerateType.Train })

  const { finishTime } = train
  if (finishTime <= turn.now) {
    train.state = TrainState.Transported
    turn.pushAfterReply(SCProtos.TrainUpdateState, { id, state: train.state, finishTime })
  }
  return { id, finishTime }
}

/** Pays a returned train's income and prizes, twice for diamonds, and gives it the next order. */
export function collectPrize(player: Player, { id, isDouble }: Proto.Train.C2G_TrainGetPrize) {
  const train = railwayOf(player).trains[id - 1]
  if (!train) throw new Refusal('noTrain')
  if (train.state !== TrainState.Transported) throw new Refusal('notBack')
  const isDoubled = isDouble === 1
  if (isDoubled) payDoubling(player)

  const prize = prizeOf(train)
  player.give(isDoubled ? [...prize, ...prize] : prize, { changeType: ItemsSource.Train })
  player.role.record.train++
  gainTrainExp(player, train)
  Object.assign(train, drawOrder(player), { state: TrainState.Waitting, finishTime: 0 })
  player.pushAfterReply(SCProtos.TrainUpdateNotify, { train: trainRecord(player, train) })
  player.emit('trainOrderDone', {})
  return { id, isDouble: Number(isDoubled) }
}

function payDoubling(player: Player) {
  const price = doublingPrice(tables.DoubleCost[DOUBLE_COST_ROW], railwayOf(player).doubleTimes++)
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
}

function prizeOf(train: Train) {
  const { coin, exp } = trainIncome(tables, train)
  return [{ itemNo: GOLD_ITEM_ID, itemNum: coin }, { itemNo: EXP_ITEM_ID, itemNum: exp }, ...train.prizeList]
}

/** Pushed ahead of the new order: its record has the new level too, and the client would miss the level-up. */
function gainTrainExp(player: Player, { id, template }: Train) {
  const railway = railwayOf(player)
  const row = () => tables.Train[railway.lv]
  railway.exp += tables.TrainTemplate[template].exp
  while (row().next_level && railway.exp >= row().exp[1]) {
    railway.exp -= row().exp[1]
    railway.lv = row().next_level
  }
  if (!row().next_level) railway.exp = 0
  player.pushAfterReply(SCProtos.TrainUpdateLv, { id, lv: railway.lv, exp: railway.exp })
}

/** Loads a slot with what is held and buys the rest for diamonds. With the last slot the train leaves. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, missingGoodsPrice } from '../../../rules/items.ts'
import { OrderState, TrainState } from '../../../rules/train.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { isStationOpen } from './isStationOpen.ts'
import { railwayOf, type Train } from './railwayOf.ts'

/**
 * Fills one slot of a train's order, with goods from the storehouse and diamonds for what is
 * lacking, and sends the train off once no slot is left empty. The checks come before any payment,
 * and a slot can be loaded only once. Trains and slots are numbered from 1 in the request.
 */
const CODE = { noTrain: 1, loaded: 2, diamonds: 3, noSlot: 4, station: 5 }

export function loadSlot(player: Player, { id, index }: Proto.Train.C2G_TrainPutIn) {
  const train = railwayOf(player).trains[id - 1]
  if (!train) throw new Refusal(CODE.noTrain)
  if (!isStationOpen(player)) throw new Refusal(CODE.station)
  const slot = train.orderList[index - 1]
  if (!slot) throw new Refusal(CODE.noSlot)
  if (slot.state !== OrderState.Empty) throw new Refusal(CODE.loaded)

  const { itemNo, itemNum } = slot
  const price = missingGoodsPrice(tables.Item, [{ id: itemNo, num: itemNum }], player.count)
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: CODE.diamonds })
  // Taken after the diamonds, so a refusal for lack of them comes before any goods are touched.
  // With 50 wanted and 30 held, 30 go and the price stands for the other 20.
  player.take([{ itemNo, itemNum: Math.min(itemNum, player.count(itemNo)) }])
  slot.state = OrderState.Loader
  // The slot must be marked first, or the last one would never complete the order.
  if (train.orderList.every(({ state }) => state === OrderState.Loader)) depart(player, train)
  return { id, index }
}

function depart(player: Player, train: Train) {
  train.state = TrainState.Transporting
  train.finishTime = player.now + tables.TrainDestination[train.destination].time
  player.pushAfterReply(SCProtos.TrainUpdateState, { id: train.id, state: train.state, finishTime: train.finishTime })
}

/** Further trains: bought in order with diamonds, or free once the main house is high enough. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { TrainState } from '../../../rules/train.ts'
import { setting } from '../../../tables/setting.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { drawOrder } from './orders.ts'
import { isStationOpen, railwayOf, trainRecord } from './railway.ts'

/**
 * Adds trains to a role's railway, either on request for diamonds or without one when the main
 * house has reached a set level. Both ways end in `addTrain`, which draws a first order and tells
 * the client. Trains are numbered without gaps, so only the next number can be bought. Prices
 * begin with the second train: id 2 reads index 0.
 */
export function buyTrain(player: Player, { id }: { id: number }) {
  const { trains } = railwayOf(player)
  const price = setting('trainPrices')[id - 2]
  if (trains[id - 1]) throw new Refusal('owned')
  if (price === undefined) throw new Refusal('noTrain')
  if (!isStationOpen(player)) throw new Refusal('station')
  if (id !== trains.length + 1) throw new Refusal('outOfOrder')
  player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
  addTrain(player)
  return {}
}

/** Unasked, since the client sends no unlock without the diamonds. */
export function grantFreeTrains(player: Player) {
  const house = mainHouseLevel(player)
  // The 1 is the train owned from the start. With marks at 10, 20 and 30, a house of level 20 has
  // earned three trains.
  const earned = 1 + setting('trainsFreeAt').filter(level => level <= house).length
  // Bought trains count towards the number earned, so a role that has bought ahead gets nothing
  // until the marks overtake it.
  while (railwayOf(player).trains.length < earned && isStationOpen(player)) addTrain(player)
}

function addTrain(player: Player) {
  const { trains } = railwayOf(player)
  // The id follows from the length, which keeps train n at index n − 1, where requests look it up.
  const train = { id: trains.length + 1, state: TrainState.Waitting, finishTime: 0, ...drawOrder(player) }
  trains.push(train)
  player.push(SCProtos.TrainUpdateNotify, { train: trainRecord(player, train) })
}

/** A role's trains as they are stored, with the level and the daily counts that they share. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { TRAIN_STATION } from '../../../rules/ids.ts'
import { OrderState, TrainState } from '../../../rules/train.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { buildingsOfKind } from '../building/village.ts'

export type Train = Omit<Proto.Train.TrainData, 'lv' | 'exp'>
export type Order = Omit<Train, 'id' | 'state' | 'finishTime'>

interface Railway {
  lv: number
  exp: number
  freeTimes: number
  doubleTimes: number
  /** Train n is at index n − 1. */
  trains: Train[]
}

/** The first train is there from the start, since its record carries the level; it waits for the station's repair. */
export const railwayOf = rolePart<Railway>('railway', () => ({
  lv: 1,
  exp: 0,
  freeTimes: 1,
  doubleTimes: 0,
  trains: [{ id: 1, state: TrainState.Waitting, finishTime: 0, ...guidedOrder() }],
}))

/** A train as the client gets it: with the level that all share. */
export function trainRecord(player: Player, train: Train): Proto.Train.TrainData {
  const { lv, exp } = railwayOf(player)
  return { ...train, lv, exp }
}

/** Trains run once the station's repair has been confirmed. */
export const isStationOpen = (player: Player) => buildingsOfKind(player, TRAIN_STATION).length > 0

/** The first order of the first train, on which loading is learned: it costs nothing and is soon back. */
function guidedOrder(): Order {
  const [templateId, ...pairs] = setting('guidedTrainOrder')
  const { quality, destination, template: slots } = tables.TrainTemplate[templateId]
  const items = Array.from({ length: pairs.length / 2 }, (_, i) => ({
    itemNo: pairs[2 * i],
    itemNum: pairs[2 * i + 1],
  }))
  return {
    quality,
    template: templateId,
    destination: destination[0].id,
    orderList: items.slice(0, slots.length).map(item => ({ ...item, state: OrderState.Empty })),
    prizeList: items.slice(slots.length),
  }
}

/** Trains: the states of their orders, and what these pay. */
import type { Proto } from '../proto/generated/Proto.ts'
import type { DoubleCostRow, Tables } from '../tables/generated/Tables.ts'

/** Whether a slot of a train's order has been loaded. */
export enum OrderState {
  Empty = 0,
  Loader = 1,
}

/** Where a train is. One that the player doesn't own has no record, and is shown as `Lock`. */
export enum TrainState {
  Lock = 0,
  Waitting = 1,
  Transporting = 2,
  Transported = 3,
}

/** The diamonds that double a prize, after so many doublings today: the highest step reached, else the first. */
export function doublingPrice({ cost }: DoubleCostRow, doubleTimes: number) {
  const steps = [...cost].sort((a, b) => a.num - b.num)
  return (steps.filter(({ num }) => num <= doubleTimes).at(-1) ?? steps[0]).diamond
}

/** What a trip pays besides its prizes. Coins are rounded up slot by slot; a missing row adds nothing. */
export function trainIncome(
  tables: Pick<Tables, 'Item' | 'TrainTemplate' | 'TrainDestination'>,
  { template, destination, orderList }: Pick<Proto.Train.TrainData, 'template' | 'destination' | 'orderList'>,
) {
  const rate = tables.TrainTemplate[template]?.gold_ratio ?? 0
  let coin = 0
  for (const { itemNo, itemNum } of orderList) {
    coin += Math.ceil(((tables.Item[itemNo]?.price ?? 0) * itemNum * rate) / 10000)
  }
  return { exp: tables.TrainDestination[destination]?.exp ?? 0, coin }
}

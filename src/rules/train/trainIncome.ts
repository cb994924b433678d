/** What a trip pays besides its prizes. Coins are rounded up slot by slot; a missing row adds nothing. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Tables } from '../../../tables/generated/Tables.ts'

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

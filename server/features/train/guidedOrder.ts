/** The first order of the first train, on which loading is learned: it costs nothing and is soon back. */
import { OrderState, TRAIN_SETTING } from '../../../rules/train.ts'
import { setting } from '../../../tables/data/settings.ts'
import { tables } from '../../../tables/tables.ts'
import type { Order } from './railwayOf.ts'

export function guidedOrder(): Order {
  const [templateId, ...pairs] = setting(TRAIN_SETTING.guidedOrder)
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

/** Changes a waiting train's order, once a day for nothing. What was on board goes back to the storehouse. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { OrderState, TRAIN_SETTING, TrainState } from '../../../rules/train.ts'
import { setting } from '../../../tables/data/settings.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { drawOrder } from './drawOrder.ts'
import { railwayOf } from './railwayOf.ts'
import { trainRecord } from './trainRecord.ts'

const CODE = { notWaiting: 1, diamonds: 2, noTrain: 3, guided: 4 }

export function refreshOrder(player: Player, { id }: { id: number }) {
  const railway = railwayOf(player)
  const train = railway.trains[id - 1]
  if (!train) throw new Refusal(CODE.noTrain)
  if (train.state !== TrainState.Waitting) throw new Refusal(CODE.notWaiting)
  // Its timetables are loaded for nothing, and could be sold if they came back.
  if (train.template === setting(TRAIN_SETTING.guidedOrder)[0]) throw new Refusal(CODE.guided)

  const [price] = setting(TRAIN_SETTING.refreshPrice)
  if (railway.freeTimes > 0) railway.freeTimes--
  else player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: CODE.diamonds })
  player.give(
    train.orderList.filter(slot => slot.state === OrderState.Loader),
    { isRefund: true },
  )
  Object.assign(train, drawOrder(player))
  player.push(SCProtos.TrainUpdateNotify, { train: trainRecord(player, train) })
  return {}
}

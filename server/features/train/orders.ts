/** What a train is asked to bring: drawn anew after each trip, and changed for diamonds. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { OrderState, TrainState } from '../../../rules/train.ts'
import type { TrainItemRow } from '../../../tables/generated/Tables.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { askableRows, makeableGoods, wholeTens } from '../production/askableGoods.ts'
import { type Order, railwayOf, trainRecord } from './railway.ts'

/** Changes a waiting train's order, once a day for nothing. What was on board goes back to the storehouse. */
export function refreshOrder(player: Player, { id }: { id: number }) {
  const railway = railwayOf(player)
  const train = railway.trains[id - 1]
  if (!train) throw new Refusal('noTrain')
  if (train.state !== TrainState.Waitting) throw new Refusal('sent')
  // Its timetables are loaded for nothing, and could be sold if they came back.
  if (train.template === setting('guidedTrainOrder')[0]) throw new Refusal('guided')

  const price = setting('trainRefreshPrice')
  if (railway.freeTimes > 0) railway.freeTimes--
  else player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
  player.give(
    train.orderList.filter(slot => slot.state === OrderState.Loader),
    { isRefund: true },
  )
  Object.assign(train, drawOrder(player))
  player.push(SCProtos.TrainUpdateNotify, { train: trainRecord(player, train) })
  return {}
}

const byWeight = ({ weight }: { weight: number }) => weight

/** Draws a train's order: the trains' level decides its quality, the main house its routes and goods. */
export function drawOrder(player: Player): Order {
  const { dice } = player
  const { quality } = dice.pick(tables.Train[railwayOf(player).lv].quality, byWeight)
  const templates = Object.values(tables.TrainTemplate).filter(row => row.quality === quality)
  const house = Math.max(mainHouseLevel(player), Math.min(...templates.map(row => row.level)))
  const template = dice.pick(templates, row => (row.level <= house ? row.weight : 0))
  const freight = freightFor(player, house)
  const orderList = template.template.map(wanted => {
    const { item, min, max } = dice.pick(nearestClass(freight, wanted), byWeight)
    const itemNum = wholeTens((dice.between(min, max) * template.num_ratio) / 10000)
    return { itemNo: item, itemNum, state: OrderState.Empty }
  })
  const destination = dice.pick(template.destination, byWeight).id
  return { quality, template: template.id, destination, orderList, prizeList: itemsOf(template.reward) }
}

/** A train always has an order: a village that has stored all its fields away is asked for the plainest goods. */
function freightFor(player: Player, house: number) {
  const rows = Object.values(tables.TrainItem)
  const makeable = makeableGoods(player)
  const askable = askableRows(rows, house, row => makeable.has(row.item))
  return askable.length > 0 ? askable : rows.filter(row => row.level === rows[0].level && row.quality === 1)
}

function nearestClass(rows: TrainItemRow[], wanted: number) {
  const distance = (row: TrainItemRow) => Math.abs(row.quality - wanted)
  const least = Math.min(...rows.map(distance))
  return rows.filter(row => distance(row) === least)
}

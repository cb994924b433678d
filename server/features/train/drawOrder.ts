/** Draws a train's order: the trains' level decides its quality, the main house its routes and goods. */
import { OrderState } from '../../../rules/train.ts'
import type { TrainItemRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import { askableRows } from '../../game/askableRows.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { wholeTens } from '../../game/wholeTens.ts'
import { mainHouseLevel } from '../building/village.ts'
import { makeableGoods } from '../production/makeableGoods.ts'
import { type Order, railwayOf } from './railwayOf.ts'

/**
 * Builds an order in steps that depend on each other: the trains' level gives a quality, the
 * quality a set of templates, and the chosen template the goods wanted, the destination and the
 * prizes. Nothing is stored here; callers merge the result into a train.
 */
const byWeight = ({ weight }: { weight: number }) => weight

export function drawOrder(player: Player): Order {
  const { dice } = player
  const { quality } = dice.pick(tables.Train[railwayOf(player).lv].quality, byWeight)
  const templates = Object.values(tables.TrainTemplate).filter(row => row.quality === quality)
  // Raised to the lowest level among the templates, so that at least one can keep its weight. For
  // templates of levels 5 and 8 and a house of level 3, `house` becomes 5: the first can be drawn
  // and the second weighs 0.
  const house = Math.max(mainHouseLevel(player), Math.min(...templates.map(row => row.level)))
  const template = dice.pick(templates, row => (row.level <= house ? row.weight : 0))
  const freight = freightFor(player, house)
  const orderList = template.template.map(wanted => {
    const { item, min, max } = dice.pick(nearestClass(freight, wanted), byWeight)
    // The ratio is in ten-thousandths: a draw of 40 at 15000 gives 60 before `wholeTens`.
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
  // The plainest goods are those of quality 1 at the level of the table's first row, whether the
  // village can make them or not.
  return askable.length > 0 ? askable : rows.filter(row => row.level === rows[0].level && row.quality === 1)
}

function nearestClass(rows: TrainItemRow[], wanted: number) {
  const distance = (row: TrainItemRow) => Math.abs(row.quality - wanted)
  const least = Math.min(...rows.map(distance))
  // Rows at equal distance all stay. For a wanted 2, qualities 1 and 3 are both kept; for a wanted
  // 3 among 1, 2 and 5, only 2 is.
  return rows.filter(row => distance(row) === least)
}

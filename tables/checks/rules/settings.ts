/** Settings that hold ids of other tables. */
import type { TableName } from '../../generated/Tables.ts'
import type { Rule } from './rule.ts'

/** "places" says which of the numbers are ids; all of them without it. */
const SETTINGS: [id: number, table: TableName, places?: number[]][] = [
  [25, 'InitArea'],
  [33, 'BuildingDesc'],
  [34, 'BuildingDesc'],
  [35, 'Record'],
  [37, 'Item'],
  [38, 'CardRolls'],
  [42, 'Item', [0]],
  [60, 'Item', [0, 3]],
  [61, 'Item', [1, 3, 5, 7, 9, 11]],
  [61, 'TrainTemplate', [0]],
  [63, 'Card'],
  [84, 'RedeemCode'],
  [85, 'BuildingDesc'],
  [92, 'Item'],
  [95, 'Item'],
  [100, 'Item'],
  [103, 'Item', [0]],
  [104, 'Item', [0]],
  [107, 'Buff'],
  [111, 'Item', [0]],
  [112, 'String'],
  [113, 'String'],
  [115, 'Mall'],
]

const links: Rule = (tables, report) => {
  for (const [id, name, places] of SETTINGS) {
    const table = tables[name]
    const values = tables.Global[id].param2
    const ids = places ? places.map(place => values[place]) : values
    for (const value of ids) if (!(value in table)) report(['Global', id, 'param2'], `${value} is no row of ${name}`)
  }
}

export const settingRules = [links]

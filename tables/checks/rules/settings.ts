/** Settings: what kind of values they hold, and the ids of other tables among these. */

import type { SettingName } from '../../../rules/settingOf.ts'
import { SETTINGS } from '../../generated/Settings.ts'
import type { TableName } from '../../generated/Tables.ts'
import type { Rule } from './rule.ts'

/** "places" says which of the numbers are ids; all of them without it. */
const LINKS: [name: SettingName, table: TableName, places?: number[]][] = [
  ['startAreas', 'InitArea'],
  ['pedlarBoothKind', 'BuildingDesc'],
  ['firstAchievements', 'Record'],
  ['trainingBooks', 'Item'],
  ['featuredPools', 'CardRolls'],
  ['guidedTruckOrder', 'Item', [0, 3]],
  ['guidedTrainOrder', 'Item', [1, 3, 5, 7, 9, 11]],
  ['guidedTrainOrder', 'TrainTemplate', [0]],
  ['firstDrawnCard', 'Card'],
  ['communityGift', 'RedeemCode'],
  ['pedlarRefillItem', 'Item'],
  ['friendPresents', 'Item'],
  ['roomRefreshItem', 'Item'],
  ['proposalCost', 'Item', [0]],
  ['divorcePrice', 'Item', [0]],
  ['loversBuff', 'Buff'],
  ['friendNoticesOfMen', 'String'],
  ['friendNoticesOfOthers', 'String'],
  ['freeGoods', 'Mall'],
]

const links: Rule = (tables, report) => {
  for (const [setting, name, places] of LINKS) {
    const { id } = SETTINGS[setting]
    const table = tables[name]
    const values = tables.Global[id].param2
    const ids = places ? places.map(place => values[place]) : values
    for (const value of ids) if (!(value in table)) report(['Global', id, 'param2'], `${value} is no row of ${name}`)
  }
}

const single: Rule = ({ Global }, report) => {
  for (const { id, holds } of Object.values(SETTINGS)) {
    if (holds === 'number' && Global[id].param2.length !== 1) report(['Global', id, 'param2'], 'must be one number')
  }
}

export const settingRules = [links, single]

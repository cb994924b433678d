/** What must hold between tables beyond types and links. */

import { GUIDED_TRAIN } from '../../rules/ids.ts'
import type { Tables } from '../generated/Tables.ts'
import { range } from '../table.ts'
import type { Breach } from './Breach.ts'
import { buildingRules } from './rules/buildings.ts'
import { cardRules } from './rules/cards.ts'
import { guideRules } from './rules/guides.ts'
import { landRules } from './rules/land.ts'
import { offerRules } from './rules/offers.ts'
import { peopleRules } from './rules/people.ts'
import { all, complete, type Report, type Rule, rising, whole } from './rules/rule.ts'
import { settingRules } from './rules/settings.ts'
import { taskRules } from './rules/tasks.ts'

const levels: Rule = ({ Level }, report) => {
  for (const level of range(2, 99)) {
    if (Level[level].exp < Level[level - 1].exp) report(['Level', level, 'exp'], 'must not fall')
  }
  if (Level[100].exp !== 0) report(['Level', 100, 'exp'], 'the last level needs none')
}
const speedUps: Rule = ({ Accelerate }, report) => {
  const rows = all(Accelerate)
  for (let i = 1; i < rows.length; i++) {
    const isNext = rows[i].start === rows[i - 1].finish
    if (!isNext) report(['Accelerate', rows[i].id, 'start'], 'must begin where the row before ends')
  }
}

const GUIDE_STEPS = [...range(10011, 10013), ...range(10021, 10029), ...range(10031, 10035), ...range(10041, 10043)]

/** Rows that the game's code, or a rule, asks for by their number. */
const ROWS: Rule[] = [
  complete('Global', range(1, 116)),
  complete('FuncUnlock', range(0, 31)),
  complete('Level', range(1, 100)),
  complete('Truck', range(1, 101)),
  complete('Map', range(1, 37)),
  complete('Ads', range(1, 11)),
  complete('HeadIcon', range(1001, 1004)),
  complete('TrainTemplate', [GUIDED_TRAIN]),
  complete('PedlarTalking', [1001, 1002]),
  complete('AreaCost', range(1, 187)),
  complete('GoldTree', range(1, 14)),
  complete('SevenGift', range(1, 7)),
  complete('Nickname', range(1, 467)),
  complete('Guide', GUIDE_STEPS),
  complete('Interactivegifts', [1]),
  complete('Recharge', [10, 12]),
]

const RULES: Rule[] = [
  whole(['CardRolls', 'ratio'], row => row.ratio.map(card => card.ratio)),
  whole(['Train', 'quality'], row => row.quality.map(quality => quality.weight)),
  rising(['AreaCost', 'cost']),
  rising(['TotalRecharge', 'recharge'], true),
  rising(['Truck', 'add_gold']),
  levels,
  speedUps,
  ...buildingRules,
  ...settingRules,
  ...taskRules,
  ...cardRules,
  ...peopleRules,
  ...landRules,
  ...offerRules,
  ...guideRules,
]

export function checkRules(tables: Tables): Breach[] {
  const missing = apply(ROWS, tables)
  return missing.length > 0 ? missing : apply(RULES, tables)
}

function apply(rules: Rule[], tables: Tables) {
  const breaches: Breach[] = []
  const report: Report = ([table, row, field], rule) => breaches.push({ table, row: String(row), field, rule })
  for (const rule of rules) rule(tables, report)
  return breaches
}

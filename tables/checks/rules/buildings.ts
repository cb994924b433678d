/** Buildings: chains of levels, what the catalogue offers, the main house. */

import { MAIN_HOUSE } from '../../../rules/ids.ts'
import { MAIN_HOUSE_TOP } from '../../data/buildings.ts'
import type { Tables } from '../../generated/Tables.ts'
import { type Amount, range } from '../../table.ts'
import { productionRules } from './production.ts'
import { all, each, type Rule } from './rule.ts'
import { tutorialRules } from './tutorial.ts'

// ---- levels ------------------------------------------------------------------------------------

const circles: Rule = ({ Building }, report) => {
  for (const row of all(Building)) {
    const seen = new Set<number>()
    for (let at = row; at?.next_level; at = Building[at.next_level]) {
      if (seen.has(at.id)) {
        report(['Building', row.id, 'next_level'], 'leads in a circle')
        break
      }
      seen.add(at.id)
    }
  }
}
const priced = each(
  ['Building', 'cost'],
  'the next level has no price',
  row => row.next_level === 0 || row.cost.length > 0,
)
const counted = each(['Building', 'cost'], 'num must count 1, 2, 3 …', row =>
  row.cost.every((cost, i) => cost.num === i + 1),
)
const kinds = each(
  ['BuildingDesc', 'building'],
  'is a row of another kind',
  (desc, { Building }) => Building[desc.building]?.building === desc.id,
)

/** A drawing is found by its name. */
const names = each(
  ['BuildingDesc', 'name'],
  'two kinds have this name',
  ({ id, name }, { BuildingDesc }) => all(BuildingDesc).find(desc => desc.name === name)?.id === id,
)

const mainHouse: Rule = ({ MainHouse, Building }, report) => {
  for (const level of range(1, MAIN_HOUSE_TOP)) {
    const id = 20101000 + level
    const isNext = MainHouse[id]?.level === level && Building[id]?.level === level
    if (!isNext) report(['MainHouse', id, 'level'], 'levels must follow each other')
  }
}

// ---- what players can build --------------------------------------------------------------------

const offered = ({ Building, BuildingDesc }: Tables) =>
  all(BuildingDesc)
    .filter(desc => desc.is_show)
    .map(desc => Building[desc.building])

const catalogue: Rule = (tables, report) => {
  for (const row of offered(tables)) {
    if (row.level !== 0) report(['Building', row.id, 'level'], 'what players build begins at level 0')
    const [gate] = row.build_limit
    if (gate?.param1 !== MAIN_HOUSE) {
      report(['Building', row.id, 'build_limit'], 'the first entry must name the main house')
      continue
    }
    const isAllowed = row.limit.some(limit => limit.level <= gate.param2 && limit.limit > 0)
    if (!isAllowed) report(['Building', row.id, 'limit'], 'none may be built when the kind opens')
  }
}
const firstPrices: Rule = (tables, report) => {
  const { BuildingCost, Item } = tables
  const isSimple = (price: Amount[]) => price.length <= 2 && price.every(({ id }) => Item[id].pack_type === 1)
  for (const { cost } of offered(tables).flatMap(row => row.cost)) {
    if (isSimple(BuildingCost[cost].cost)) continue
    report(['BuildingCost', cost, 'cost'], 'a new building costs at most two things, all from the bag')
  }
}

export const buildingRules = [
  circles,
  names,
  priced,
  counted,
  kinds,
  mainHouse,
  catalogue,
  firstPrices,
  ...productionRules,
  ...tutorialRules,
]

/** The first minutes: two fields and four rounds of rice, at once and affordable. */
import { FARMLAND } from '../../../rules/ids.ts'
import { settingOf } from '../../../rules/settingOf.ts'
import { all, type Rule } from './rule.ts'

const RICE = 10200001

const firstField: Rule = ({ Building, BuildingDesc, Global }, report) => {
  const field = BuildingDesc[FARMLAND]
  const opensFirst = (building: number) => Building[building].build_limit[0]?.param2 === 1
  const [first] = all(BuildingDesc)
    .filter(desc => desc.type === field.type && desc.is_show && opensFirst(desc.building))
    .sort((a, b) => a.priority - b.priority)
  if (first?.id !== FARMLAND) report(['BuildingDesc', FARMLAND, 'priority'], 'must be the first field of the catalogue')

  const [, top, , bottom] = settingOf(Global, 'firstFieldTiles')
  if (field.length > bottom - top) report(['BuildingDesc', FARMLAND, 'length'], 'two fields must fit behind each other')
}

const firstRice: Rule = ({ Building, BuildingDesc, BuildingCost, Product }, report) => {
  const site = Building[BuildingDesc[FARMLAND].building]
  const field = Building[site.next_level]
  if (site.human > 0 || site.limit[0].limit < 2) {
    report(['Building', site.id, 'limit'], 'two fields must be possible without workers')
  }
  if (field.product[0] !== RICE || field.product_limit < 2) {
    report(['Building', field.id, 'product'], 'rice comes first, with two places in the box')
  }
  const secondPrice = BuildingCost[site.cost[1].cost].cost
  if (secondPrice.length !== 1 || Product[RICE].cost.length !== 1) {
    report(['Building', site.id, 'cost'], 'the first fields and rice cost only coins')
  }
}

/** Main house, fruit tree, the two ruined stations, tea booth. */
const STANDING = [20101001, 20110067, 20110011, 20110021, 20110032]
const standing: Rule = ({ InitBuilding }, report) => {
  for (const id of STANDING) {
    const count = all(InitBuilding).filter(start => start.building === id).length
    if (count !== 1) report(['InitBuilding', id, 'building'], 'must stand once in a new village')
  }
}

export const tutorialRules = [firstField, firstRice, standing]

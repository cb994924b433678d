/** Land: as many prices as steps, and a way to every area from those that are free at the start. */

import { settingOf } from '../../../rules/settingOf.ts'
import type { Tables } from '../../generated/Tables.ts'
import { range } from '../../table.ts'
import { all, type Rule } from './rule.ts'

function reachable({ InitArea, Global }: Tables): Set<number> {
  const reached = new Set<number>(settingOf(Global, 'startAreas'))
  for (let before = 0; before < reached.size; ) {
    before = reached.size
    for (const area of all(InitArea)) {
      if (area.pre_click.some(id => reached.has(id))) reached.add(area.id)
    }
  }
  return reached
}

const land: Rule = (tables, report) => {
  const { InitArea, AreaCost } = tables
  const areas = all(InitArea)
  const reached = reachable(tables)
  for (const id of range(1, areas.length)) {
    if (!reached.has(id)) report(['InitArea', id, 'pre_click'], 'cannot be reached from the first areas')
    if (id < areas.length && !(id in AreaCost)) report(['AreaCost', id, 'id'], 'row is missing')
  }
  const places = new Set(areas.map(area => area.sort))
  if (places.size !== areas.length) report(['InitArea', 1, 'sort'], 'must differ between areas')
}

export const landRules = [land]

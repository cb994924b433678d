/** The chapters: what they ask for must be possible by then. */
import { countLimit } from '../../../rules/building.ts'
import { MAIN_HOUSE } from '../../../rules/ids.ts'
import { TaskGoal } from '../../../rules/task.ts'
import { houseForLevel } from './production.ts'
import { all, type Rule } from './rule.ts'

const chapters: Rule = (tables, report) => {
  const { Task, TaskPart, Building, BuildingDesc, Product } = tables
  let house = 1
  for (const part of all(TaskPart)) {
    const goals = all(Task).filter(task => task.part === part.id)
    for (const { type, params } of goals) {
      if (type === TaskGoal.buildingLevel && params[0] === MAIN_HOUSE) house = Math.max(house, params[1])
    }
    const isPossible: Partial<Record<number, (subject: number, target: number) => boolean>> = {
      [TaskGoal.buildings]: (kind, count) => countLimit(Building[BuildingDesc[kind].building], house) >= count,
      [TaskGoal.buildingLevel]: (kind, level) => houseForLevel(tables, kind, level) <= house,
      [TaskGoal.productions]: id => {
        const maker = all(Building).find(row => row.product.includes(id))
        return !maker || houseForLevel(tables, maker.building, Product[id].building_limit) <= house
      },
    }
    for (const { id, type, params } of goals) {
      const isFine = isPossible[type]?.(params[0], params[1]) ?? true
      if (!isFine)
        report(['Task', id, 'params'], `needs more than the main house of level ${house} to which the chapters lead`)
    }
  }
}

export const taskRules = [chapters]

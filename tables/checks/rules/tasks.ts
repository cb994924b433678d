/** The chapters, which must fit into their window and ask for what is possible by then; the achievements; and jumps. */
import { countLimit } from '../../../rules/building.ts'
import { MAIN_HOUSE } from '../../../rules/ids.ts'
import { JumpType } from '../../../rules/JumpType.ts'
import { TaskGoal } from '../../../rules/task.ts'
import { SETTINGS } from '../../generated/Settings.ts'
import { houseForLevel } from './production.ts'
import { all, each, type Rule } from './rule.ts'

/** The window of tasks has room for so many. */
const MOST_GOALS = 5

const chapters: Rule = (tables, report) => {
  const { Task, TaskPart, Building, BuildingDesc, Product } = tables
  let house = 1
  for (const part of all(TaskPart)) {
    const goals = all(Task).filter(task => task.part === part.id)
    for (const { id } of goals.slice(MOST_GOALS))
      report(['Task', id, 'part'], `a chapter has at most ${MOST_GOALS} goals`)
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

/** A chain that the setting leaves out would never be seen. */
const achievements: Rule = ({ Record, Global }, report) => {
  const { id } = SETTINGS.firstAchievements
  const reached = new Set([...Global[id].param2, ...all(Record).map(row => row.next)])
  for (const row of all(Record)) {
    if (!reached.has(row.id))
      report(['Global', id, 'param2'], `lacks ${row.id}, with which a chain of achievements begins`)
  }
}

const TO_BUILDINGS = [
  JumpType.MakeBuild,
  JumpType.BuildUpgrade,
  JumpType.BuildInfo,
  JumpType.FocusBuild,
  JumpType.FocusConstructBuild,
  JumpType.Workshop,
]
/** The player would tap in vain. */
const jumps = each(
  ['GetJump', 'param1'],
  'is no kind of building',
  ({ type, param1 }, { BuildingDesc }) => !TO_BUILDINGS.includes(type) || param1 in BuildingDesc,
)

export const taskRules = [chapters, achievements, jumps]

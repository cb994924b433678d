/** The guide points at things that are there, and can always be left. */
import { GuideActionType, GuideActionExType as Step } from '../../../rules/guide.ts'
import type { Tables } from '../../generated/Tables.ts'
import { all, each, type Rule } from './rule.ts'

/** By the beginning of a target: the steps that fill its place, and the table of what they name. */
const FILLED_BY: Record<string, { steps: Step[]; named?: keyof Tables }> = {
  build: { steps: [Step.searchBuildUID, Step.searchBuildUIDOnCondition], named: 'BuildingDesc' },
  ui: { steps: [Step.searchTaskIdxInTaskView], named: 'Task' },
  house: { steps: [Step.searchFunitureByUID], named: 'MainHouseDecoration' },
  area: { steps: [Step.searchAreaUID, Step.searchAreaUIDOnCondition] },
  gift: { steps: [] },
}

const targets: Rule = (tables, report) => {
  for (const { id, action, target, action_ex } of all(tables.GuideEx)) {
    const place = ['GuideEx', id, 'target'] as const
    if (action === GuideActionType.close) continue
    const filling = FILLED_BY[target.split(':')[0]]
    if (!filling) report([...place], 'a stage that waits for a tap points at something')
    else if (target.includes('{')) {
      const [first] = action_ex.map(step => tables.GuideActionEx[step])
      const row = first && filling.named && tables[filling.named][first.params_int[0]]
      const isFilled = first && filling.steps.includes(first.type) && (row || !filling.named)
      if (!isFilled) report([...place], 'the first step fills its place with something that exists')
    }
  }
}

const leaving = each(['GuideEx', 'skip'], 'every stage can be skipped', stage => stage.skip === 1)

export const guideRules = [targets, leaving]

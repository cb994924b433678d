/** The bonus and the skills that a card shows for a building. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH2 } from '../../map/build/buildDefine.ts'
import { CardData } from '../card/CardData.ts'
import { cardAtWork } from './cardAtWork.ts'

test.each([
  [7, 41, '农田产量增加3%'],
  [7, 40, '农田产量增加2%'],
  [7, 0, '农田产量增加0%'],
  [BUILD_NO_TEABOOTH2, 140, '地摊获取硬币增加7%'],
])('in a building of kind %i the attribute %i reads %s', (building, attribute, words) => {
  freshClient({
    Building: { 1: { building, name: '农田' } },
    BuildingDesc: { [building]: { attr: 2, skill: [30, 10] } },
    CardUpstar: { 51: { skills: [1, 2, 3] } },
    CardSkill: { 1: { skill_id: 10 }, 2: { skill_id: 20 }, 3: { skill_id: 30 } },
  })
  buildData.resetBuildData([{ buildId: 1, buildNo: 1 } as never])
  vi.spyOn(CardData, 'getFinalAttrByCard').mockReturnValue([999, attribute, 999])
  const { bonus, skills } = cardAtWork({ cardId: 5, cardStar: 1 } as never, 1)
  expect(bonus).toBe(words)
  expect(skills.map(skill => skill.skill_id)).toEqual([10, 30])
})

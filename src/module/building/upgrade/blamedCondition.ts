/** Which of the listed conditions a failed check points at; -1 where the cause has no row. */
import { Level_Up_Error as Code, type LevelUpResult, type UpCondition } from './UpCondition.ts'

export function blamedCondition(conditions: readonly UpCondition[], result: LevelUpResult) {
  return conditions.findIndex(({ building, count, human, itemNo }) => {
    switch (result.code) {
      case Code.Gold:
        return itemNo === result.data
      case Code.Human:
        return human !== undefined
      case Code.BuildingLv:
      case Code.BuildingMake:
        return building === result.data.building
      case Code.BuildingCount:
        return building === result.data.building && count === result.data.needCount
      case Code.Material:
        return result.data.some(short => short.itemNo === itemNo)
      default:
        return false
    }
  })
}

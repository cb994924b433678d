/** The figures of the village's profile. */

import { BuildType } from '../../../rules/building.ts'
import { buildData } from '../../map/build/buildData.ts'
import { CardData } from '../card/CardData.ts'
import { mainData } from '../main/mainData.ts'
import { StatisticsType } from './MainBuildingDefine.ts'

/**
 * Gathers six counts from the player's info, the buildings and the cards, read afresh at each call
 * and returned in display order. Cards are counted by distinct `cardId`, so ids 4, 4 and 7 make 2
 * talents.
 */
export function villageStatistics() {
  const { pedlar, truck, train } = mainData.playerInfo
  return [
    { kind: StatisticsType.Building, count: buildData.getBuildList().length },
    { kind: StatisticsType.Pedlar, count: pedlar.value },
    { kind: StatisticsType.Truck, count: truck.value },
    { kind: StatisticsType.Train, count: train.value },
    { kind: StatisticsType.Talent, count: new Set(CardData.getCardList().map(card => card.cardId)).size },
    { kind: StatisticsType.Decorate, count: buildData.getHasBuildIDsByType(BuildType.Decorative).length },
  ]
}

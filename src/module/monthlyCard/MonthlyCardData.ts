/** The player's monthly cards, by their rows of `Recharge`. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'

type McardInfo = Proto.Recharge.McardInfo

const NOT_DRAWN = 0
const cards = new Map<number, McardInfo>()

export const MonthlyCardData = {
  init() {
    cards.clear()
  },

  setMCardInfo(list: readonly McardInfo[]) {
    for (const card of list) cards.set(card.mcardType, card)
  },

  getMCardInfo(cardType: number) {
    return cards.get(cardType)
  },

  /** One for each card whose share of today waits. */
  updateRedPoint() {
    for (const { mcardType, mcardDay, drawState } of cards.values()) {
      RedPointManager.update(RedPointType.MCard, mcardDay > 0 && drawState === NOT_DRAWN, mcardType)
    }
  },
}

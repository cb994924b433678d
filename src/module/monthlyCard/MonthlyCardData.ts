/** The player's monthly cards, by their rows of `Recharge`. */
import type { Proto } from '../../../proto/generated/Proto.ts'

type McardInfo = Proto.Recharge.McardInfo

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
}

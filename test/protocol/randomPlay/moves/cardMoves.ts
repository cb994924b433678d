/** Moves with cards. */
import { CardState, starMaterials } from '../../../../rules/card.ts'
import { buildingsOf, rowOf } from '../../../../server/features/building/village.ts'
import { type Card, cardsOf } from '../../../../server/features/card/cards.ts'
import { setting } from '../../../../tables/setting.ts'
import { tables } from '../../../../tables/tables.ts'
import type { Moves } from '../Move.ts'

/**
 * Builds the bodies of card requests from the player's hand, buildings and tables. The conditions
 * given to `one` are preferences that it drops in some draws, so unsuitable cards are sent at
 * times too.
 */
const isFree = (card: Card) => card.state === CardState.Free

export const cardMoves: Moves = {
  // Repeated entries are weights: type 2 comes up in a third of the draws, and a single draw twice
  // as often as ten.
  CardRaffle: ({ dice }) => ({ raffleType: dice.pick([1, 2, 2, 3, 4, 5]), num: dice.pick([1, 1, 10]) }),
  CardRaffleDraw: () => ({ index: 1 }),
  CardUpgrade: ({ player, one, dice }) => ({
    onlyId: one(cardsOf(player)).onlyId,
    itemList: [{ itemNo: dice.pick(setting('trainingBooks')), itemNum: dice.int(1, 3) }],
  }),
  CardUpgradeStar({ player, one }) {
    const card = one(cardsOf(player))
    const rest = cardsOf(player).filter(other => other !== card)
    // For each material, the first `num` fitting cards from the rest of the hand. A small hand
    // gives fewer, and the request goes out all the same.
    const materials = starMaterials(tables, card).flatMap(({ num, fits }) => rest.filter(fits).slice(0, num))
    return { onlyId: card.onlyId, id: materials.map(each => each.onlyId) }
  },
  // Prefers borrowed cards. A free one passes with a chance of a tenth, rolled for each card.
  CardUse: ({ player, one, dice }) => ({
    onlyId: one(cardsOf(player), card => card.borrowId || (isFree(card) && dice.next() < 0.1)).onlyId,
    buildId: one(buildingsOf(player), each => tables.BuildingDesc[rowOf(each).building].attr).buildId,
  }),
  CardTakeoff({ player, one }) {
    const { onlyId, buildId } = one(cardsOf(player), card => card.buildId)
    return { onlyId, buildId }
  },
  CardDrawCollection: ({ one }) => ({ id: one(Object.values(tables.CardPartnerUpgrade), row => row.level === 1).id }),
}

/** Character cards: drawn, trained, put to work and collected in the album. */
import { START } from '../../../tables/data/start.ts'
import type { Feature } from '../../game/Feature.ts'
import { albumOf, claimSetLevel } from './album.ts'
import { assignCard, takeOffCard } from './assigning.ts'
import { endLoans } from './borrowedCards.ts'
import { cardsOf, handOf } from './cards.ts'
import { drawCards, drawsOf, featuredPool, takeWaitingCards } from './drawing.ts'
import { workRecordsOf } from './experience.ts'
import { cardItems, giveCards } from './giveCards.ts'
import { addStar, readBooks } from './training.ts'

/**
 * Joins the card modules into one feature: it names the items that become cards, ends loans when
 * time is caught up, resets the daily count and maps requests to handlers. Most handlers are
 * passed on directly; those written here read or settle state that the other modules keep.
 */
export const card: Feature = {
  takesOver: cardItems,
  catchUp: endLoans,

  newDay(player) {
    drawsOf(player).adsToday = 0
    // `lastId` grows with each card made and never falls, so 0 means that the role has never had
    // one. The starting cards thus come once, even if the hand is empty later.
    if (handOf(player).lastId === 0) giveCards(player, START.cards)
  },

  handlers: {
    CardData(player) {
      const { adsToday, waiting } = drawsOf(player)
      const { claimed, collection } = albumOf(player)
      // An unconfirmed draw is sent apart from the hand, because its cards aren't in it yet.
      return {
        card: [...cardsOf(player)],
        freeCount: adsToday,
        collectId: claimed,
        collection,
        tmpList: waiting.length > 0 ? [{ index: 1, cardId: waiting }] : [],
        isRecordRed: Number(workRecordsOf(player).unread),
      }
    },

    CardUp: player => ({ up: featuredPool(player) }),
    CardRaffle: drawCards,

    /** The client confirms whenever a result closes, so also with nothing waiting. */
    CardRaffleDraw(player, { index }) {
      // Taking empties the waiting list, so a repeated confirmation adds no card twice.
      takeWaitingCards(player)
      return { index }
    },

    CardUpgrade: readBooks,
    CardUpgradeStar: addStar,
    CardUse: assignCard,
    CardTakeoff: takeOffCard,
    CardDrawCollection: claimSetLevel,

    CardRecordList(player) {
      const records = workRecordsOf(player)
      // Looking at the list clears the mark. `noteWork` notifies the client only while the mark is
      // off, so the next record is announced again.
      records.unread = false
      return { recordList: records.list }
    },
  },
}

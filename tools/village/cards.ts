/** How the player finds cards, trains them and puts them to work. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import {
  AD_POOL,
  booksWorth,
  CardState,
  cardAttributes,
  highestStars,
  isBorrowed,
  NORMAL_POOL,
  reachesSetLevel,
  starMaterials,
  starRow,
} from '../../rules/card.ts'
import { COINS } from '../../rules/ids.ts'
import { TRUCK_YARD } from '../../rules/truck.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

/**
 * Draws cards and puts them to use. drawCards spends the draws that are open; tendCards fetches
 * the card list once and hands it to employ, train and takeAlbumRewards in that order. Borrowed
 * cards may work in a building, but are neither trained nor counted for the album.
 */
type Card = Proto.Card.Card

/** Of the coins at hand, what books or a star may cost. */
const SHARE = 0.2

/** A card a day for an advertisement, and one for every ticket. */
export async function drawCards(sight: Sight) {
  const { freeCount } = await sight.ask(CSProtos.CardData, {})
  if (freeCount === 0) await sight.watchAd(CSProtos.CardRaffle, { raffleType: AD_POOL, num: 1 })
  const { item } = tables.CardRolls[NORMAL_POOL]
  // The stock is read again after each draw, so the loop ends once sight.count reports no ticket
  // left.
  while (sight.count(item) > 0) await sight.ask(CSProtos.CardRaffle, { raffleType: NORMAL_POOL, num: 1 })
}

export async function tendCards(sight: Sight) {
  const { card: cards, collectId } = await sight.ask(CSProtos.CardData, {})
  const own = cards.filter(card => !isBorrowed(card))
  await employ(sight, cards)
  await train(sight, own)
  await takeAlbumRewards(sight, own, collectId)
}

/** Each character to the free building where it helps most. */
async function employ(sight: Sight, cards: Card[]) {
  const stars = highestStars(cards)
  // Blocks by cardId, not by onlyId: while one copy of a character is at work, its other copies
  // stay out too.
  const busy = new Set(cards.filter(({ state }) => state !== CardState.Free).map(({ cardId }) => cardId))
  const taken = new Set(cards.map(({ buildId }) => buildId))
  for (const { buildId, row } of sight.sites) {
    const { attr } = tables.BuildingDesc[row.building]
    if (attr === 0 || row.level === 0 || row.building === TRUCK_YARD || taken.has(buildId) || sight.workAt(buildId))
      continue
    // attr counts from 1 and the attributes from 0, so attr 1 reads the first entry.
    const skill = (card: Card) => cardAttributes(tables, card, stars)[attr - 1]
    const [best] = cards.filter(({ cardId }) => !busy.has(cardId)).sort((a, b) => skill(b) - skill(a))
    // With nobody left for this building, the later ones would find nobody either.
    if (!best) return
    busy.add(best.cardId)
    await sight.ask(CSProtos.CardUse, { onlyId: best.onlyId, buildId })
  }
}

/** The best card that can still learn, or gain a star. */
async function train(sight: Sight, own: Card[]) {
  const cards = own.filter(({ cardId }) => tables.Card[cardId].upgrade).sort((a, b) => b.cardLv - a.cardLv)
  for (const card of cards) {
    // The star sets the level limit. A card below it gets the books and ends the round; a card at
    // the limit tries for a star, and if that fails the next lower card has its turn.
    if (card.cardLv < starRow(tables, card.cardId, card.cardStar).level_limit) return readBooks(sight, card)
    if (await addStar(sight, card, cards)) return
  }
}

async function readBooks(sight: Sight, { onlyId }: Card) {
  const itemList: Proto.Common.Item[] = []
  let coins = sight.count(COINS) * SHARE
  for (const itemNo of setting('trainingBooks')) {
    const price = booksWorth(tables.Item, [{ itemNo, itemNum: 1 }]).coins
    // With 10,000 coins the share is 2,000: at a price of 300 that allows 6 books, or 4 if only 4
    // are held, and the 800 then left go to the next kind.
    const itemNum = Math.min(sight.count(itemNo), Math.floor(coins / price))
    coins -= itemNum * price
    if (itemNum > 0) itemList.push({ itemNo, itemNum })
  }
  if (itemList.length > 0) await sight.ask(CSProtos.CardUpgrade, { onlyId, itemList })
}

async function addStar(sight: Sight, card: Card, own: Card[]) {
  const { next_star, gold } = starRow(tables, card.cardId, card.cardStar)
  if (next_star === 0 || gold > sight.count(COINS) * SHARE) return false
  // The lowest levels come first, so a star uses up the least trained cards.
  const free = own.filter(each => each !== card && each.state === CardState.Free).sort((a, b) => a.cardLv - b.cardLv)
  // A demand that cannot be met in full gives a 0: for num 2 and one fitting card the list gets
  // [0], and a single 0 calls off the star.
  const id = starMaterials(tables, card).flatMap(({ num, fits }) => {
    const found = free.filter(fits).slice(0, num)
    return found.length === num ? found.map(({ onlyId }) => onlyId) : [0]
  })
  if (id.includes(0)) return false
  await sight.ask(CSProtos.CardUpgradeStar, { onlyId: card.onlyId, id })
  return true
}

async function takeAlbumRewards(sight: Sight, own: Card[], taken: number[]) {
  const stars = highestStars(own)
  for (const { id, partner, level } of Object.values(tables.CardPartnerUpgrade)) {
    const isReached = reachesSetLevel(tables.CardPartner[partner], level, stars)
    if (isReached && !taken.includes(id)) await sight.ask(CSProtos.CardDrawCollection, { id })
  }
}

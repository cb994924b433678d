/** What the player does for a card: books for its level, other cards for its stars. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { booksWorth, CardState, isBorrowed, noteInCollection, starMaterials, starRow } from '../../../rules/card.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { refreshCapacities } from '../building/village.ts'
import { albumOf } from './album.ts'
import { type Card, findCard, handOf, ownCardsOf, ownPeopleOf } from './cards.ts'
import { raiseCard } from './experience.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /**
     * Counts single books, not kinds: a request for two of one and three of another reports 5.
     */
    booksUsed: { count: number }
  }
}

const BOOKS = setting('trainingBooks')

/** A card learns from books, each of which also costs coins. */
export function readBooks(player: Player, { onlyId, itemList }: Proto.Card.C2G_CardUpgrade) {
  const card = trainableCard(player, onlyId, 'upgrade')
  // The limit comes from the row of the card's present star, so a star gained through `addStar`
  // changes which limit applies here.
  if (card.cardLv >= starRow(tables, card.cardId, card.cardStar).level_limit) throw new Refusal('atLimit')
  const count = itemList.reduce((sum, { itemNum }) => sum + itemNum, 0)
  const areBooks = itemList.every(({ itemNo, itemNum }) => BOOKS.includes(itemNo) && itemNum >= 0)
  if (!areBooks || count === 0) throw new Refusal('noBooks')

  player.take(itemList, { orRefuse: 'books' })
  // Experience and coins are worked out from the same list that was just taken, after `areBooks`
  // has made sure that it names nothing but training books.
  const { exp, coins } = booksWorth(tables.Item, itemList)
  player.take([{ itemNo: GOLD_ITEM_ID, itemNum: coins }], { orRefuse: 'coins' })
  raiseCard(player, card, exp)
  player.emit('booksUsed', { count })
  // `raiseCard` changes the card in place, so level and experience are read from it only now.
  return { onlyId, cardLv: card.cardLv, cardExp: card.cardExp }
}

/** A card gains a star for coins and for other cards, which are used up. */
export function addStar(player: Player, { onlyId, id }: Proto.Card.C2G_CardUpgradeStar) {
  const card = trainableCard(player, onlyId, 'upstar')
  const { next_star, gold } = starRow(tables, card.cardId, card.cardStar)
  // A `next_star` of 0 marks the last star; past this check the value can be stored as the card's
  // new star.
  if (next_star === 0) throw new Refusal('topStar')
  // Must run while the card still has its old star, because the materials asked for depend on it.
  const materials = checkedMaterials(player, card, id)
  player.take([{ itemNo: GOLD_ITEM_ID, itemNum: gold }], { orRefuse: 'coins' })

  useUp(player, materials)
  card.cardStar = next_star
  // Follows the change of star, so that the collection is given the card as it now is.
  noteInCollection(albumOf(player).collection, card)
  refreshCapacities(player)
  return { onlyId, cardStar: next_star }
}

function checkedMaterials(player: Player, card: Card, onlyIds: number[]): Card[] {
  // The set folds repeated ids together, and the length check in `isExact` then catches them: ids
  // 7, 7, 9 find two cards for three names and are refused. Ids that aren't among the player's own
  // cards, or that name the card itself, fail in the same way.
  const named = new Set(onlyIds)
  const materials = ownCardsOf(player).filter(each => each !== card && named.has(each.onlyId))
  const slots = starMaterials(tables, card)
  // Neither too few nor too many will do. With slots of 2 and 1, exactly three cards must come,
  // two fitting the first slot and one the second.
  const isExact =
    materials.length === onlyIds.length &&
    materials.length === slots.reduce((sum, { num }) => sum + num, 0) &&
    slots.every(({ num, fits }) => materials.filter(fits).length === num)
  if (!isExact) throw new Refusal('wrongCards')
  if (materials.some(({ state }) => state !== CardState.Free)) throw new Refusal('busy')
  return materials
}

function useUp(player: Player, materials: Card[]) {
  // Listeners hear of each card while it is still in the hand; the removal comes after the whole
  // loop.
  for (const card of materials) player.emit('cardLeaves', { onlyId: card.onlyId, card })
  const hand = handOf(player)
  hand.own = hand.own.filter(card => !materials.includes(card))
  player.push(SCProtos.CardDel, { onlyId: materials.map(card => card.onlyId) })
  // Has to wait until `hand.own` is replaced, since it compares the photos with the people on the
  // cards that remain.
  takeDownPhotos(player)
}

/** The picker of photos lists own cards only, so the player could never remove one whose last copy has gone. */
function takeDownPhotos(player: Player) {
  const { record } = player.role
  const people = ownPeopleOf(player)
  // Empty places hold 0 and don't count as missing, so a record with nothing to take down is left
  // untouched.
  if (record.photos.every(id => id === 0 || people.has(id))) return
  // The remaining photos close up to the front, and zeros fill the end, so the number of places
  // stays the same. Photos 5, 8, 0, 6 without person 8 become 5, 6, 0, 0.
  const kept = record.photos.filter(id => people.has(id))
  record.photos = record.photos.map((_, place) => kept[place] ?? 0)
}

/** The card that books or a star are meant for. */
function trainableCard(player: Player, onlyId: number, training: 'upgrade' | 'upstar'): Card {
  const card = findCard(player, onlyId)
  if (!card) throw new Refusal('noCard')
  if (isBorrowed(card)) throw new Refusal('borrowed')
  if (!tables.Card[card.cardId][training]) throw new Refusal('guest')
  return card
}

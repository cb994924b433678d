/** Drawing cards, for draw items or an advertisement. A draw of ten waits until the player has seen it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AD_POOL, NORMAL_POOL, poolOfDraw } from '../../../rules/card.ts'
import { FuncEnum, unmetLimit } from '../../../rules/unlocking.ts'
import type { CardRollsRow } from '../../../tables/generated/Tables.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Dice } from '../../game/Dice.ts'
import type { Turn } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { MOST_CARDS, ownCardsOf } from './cards.ts'
import { giveCards } from './giveCards.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    cardsDrawn: { count: number }
  }
}

const FEATURED_POOLS = setting('featuredPools')
const FIRST_CARD = setting('firstDrawnCard')
const AD_PAUSE = setting('limitedAdPause')

export const drawsOf = rolePart('cardDraws', () => ({
  hasDrawn: false,
  /** In all pools together: the guarantees count by it. */
  paid: 0,
  adsToday: 0,
  nextAdAt: 0,
  /** Paid for and decided, but not yet in the hand. */
  waiting: [] as number[],
}))

export const featuredPool = ({ today }: Player) => FEATURED_POOLS[today.number % FEATURED_POOLS.length]

export function takeWaitingCards(player: Player) {
  giveCards(player, drawsOf(player).waiting.splice(0))
}

export function drawCards(turn: Turn, request: Proto.Card.C2G_CardRaffle) {
  const { raffleType, num } = request
  checkOffer(turn, request)
  // A confirmation can be lost; the new draw must not take the place of the old.
  takeWaitingCards(turn)
  if (ownCardsOf(turn).length + num > MOST_CARDS) throw new Refusal('full')
  if (raffleType === AD_POOL) payByAd(turn)
  else turn.take([{ itemNo: tables.CardRolls[raffleType].item, itemNum: num }], { orRefuse: 'items' })

  const cardId = Array.from({ length: num }, () => drawOne(turn, raffleType))
  // The client finds out from the reply which cards are new, so they must not be there before it.
  if (num === 1) giveCards(turn, cardId, turn.pushAfterReply)
  else drawsOf(turn).waiting = [...cardId]
  turn.emit('cardsDrawn', { count: num })
  return { cardId, raffleType }
}

function checkOffer(turn: Turn, { raffleType, num }: Proto.Card.C2G_CardRaffle) {
  const counts = raffleType === AD_POOL ? [1] : [1, 10]
  const isAdInVain = turn.ad && raffleType !== AD_POOL
  if (!tables.CardRolls[raffleType] || !counts.includes(num) || isAdInVain) throw new Refusal('noSuchDraw')
  if (![AD_POOL, NORMAL_POOL, featuredPool(turn)].includes(raffleType)) throw new Refusal('notFeatured')
  if (unmetLimit(tables.FuncUnlock[FuncEnum.CardDraw], turn.role.record.level, mainHouseLevel(turn)))
    throw new Refusal('locked')
}

function payByAd(turn: Turn) {
  const draws = drawsOf(turn)
  if (!turn.ad) throw new Refusal('needsAd')
  if (draws.adsToday >= tables.CardRolls[AD_POOL].limit) throw new Refusal('adsUsedUp')
  if (turn.now < draws.nextAdAt) throw new Refusal('tooSoon')
  draws.adsToday++
  draws.nextAdAt = turn.now + AD_PAUSE
}

function drawOne(player: Player, pool: number): number {
  const draws = drawsOf(player)
  if (pool !== AD_POOL) draws.paid++
  const cardId = draws.hasDrawn ? pickCard(player.dice, tables.CardRolls[pool], draws.paid) : FIRST_CARD
  draws.hasDrawn = true
  return cardId
}

function pickCard(dice: Dice, row: CardRollsRow, paidNumber: number): number {
  return dice.pick(tables.CardPool[poolOfDraw(row, paidNumber)].list, entry => entry.weight).id
}

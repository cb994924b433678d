/** Villagers as cards: attributes, skills, levels, stars, sets and drawing. */
import type { Proto } from '../proto/generated/Proto.ts'
import type { CardPartnerRow, CardRollsRow, CardSkillRow, Tables } from '../tables/generated/Tables.ts'
import { STOREHOUSE } from './ids.ts'

/** Where a card is, as its record's `state` says. */
export enum CardState {
  Free = 0,
  onTruck = 2,
}

/** The state of a card that works in a building. */
export const IN_BUILDING = 1

/** What the rules of cards are handed. */
export type CardTables = Pick<
  Tables,
  'Card' | 'CardUpgrade' | 'CardUpstar' | 'CardSkill' | 'CardPartner' | 'CardPartnerUpgrade' | 'BuildingDesc'
>

/** Enough of a card to know what it can do; previews and friends' offers have no more. */
export type CardRank = Pick<Proto.Card.Card, 'cardId' | 'cardLv' | 'cardStar'>

/** What a card's skill does: the `type` of an entry of `CardSkill.effect`. Rates are in 1/10000. */
export enum SkillEffect {
  Output = 1,
  ExtraProducts = 2,
  /** `param2` pieces of the item `param1`. */
  ExtraItem = 3,
  ProcessingTime = 5,
  EnergyPerDeal = 6,
  Coin = 8,
  /** Points that a price rise costs less. */
  Energy = 9,
  FinishAtOnce = 11,
  Materials = 12,
  TruckTime = 13,
  TruckEvent = 14,
  Rise = 15,
  StorehouseRoom = 17,
}

/** A value of v raises what it applies to by v / 2000. */
export const ATTRIBUTE_UNIT = 2000

/**
 * A card's trade, farming and making values: level, star and set together. Attribute number n is element n - 1.
 * `ownStars` comes from `highestStars`.
 */
export function cardAttributes(tables: CardTables, card: CardRank, ownStars: ReadonlyMap<number, number>): number[] {
  const ofLevel = levelRow(tables, card.cardId, card.cardLv)?.attrs
  const ofStar = starRow(tables, card.cardId, card.cardStar)?.attrs
  const values = [0, 1, 2].map(i => (ofLevel?.[i] ?? 0) + (ofStar?.[i] ?? 0))
  for (const { attr, value } of setBonus(tables, card, ownStars) ?? []) values[attr - 1] += value
  return values
}

/** How the tables of cards are keyed. */
export const levelRow = (tables: Pick<CardTables, 'CardUpgrade'>, cardId: number, level: number) =>
  tables.CardUpgrade[1000 * cardId + level]

export const starRow = (tables: Pick<CardTables, 'CardUpstar'>, cardId: number, star: number) =>
  tables.CardUpstar[10 * cardId + star]

export const setLevelId = (setId: number, level: number) => 100 * setId + level

/** The skills that a card has at a star, in the table's order. */
export function cardSkills(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill'>,
  cardId: number,
  star: number,
): CardSkillRow[] {
  return (starRow(tables, cardId, star)?.skills ?? []).flatMap(id => tables.CardSkill[id] ?? [])
}

/** The rows of `CardRolls` that drawing knows by their number. */
export const AD_POOL = 1
export const NORMAL_POOL = 2

/** The entries of `CardPool` for the guarantees of `params`, one each; all other draws use the first of `pool`. */
const guaranteedPools = ({ params, pool }: Pick<CardRollsRow, 'params' | 'pool'>) =>
  pool.slice(pool.length - params.length)

/** `paidNumber` counts the player's paid draws from 1. Where several guarantees fall on one draw, the rarest holds. */
export function poolOfDraw(row: Pick<CardRollsRow, 'params' | 'pool'>, paidNumber: number): number {
  const guarantee = row.params.findLastIndex(every => paidNumber % every === 0)
  return guarantee < 0 ? row.pool[0] : guaranteedPools(row)[guarantee]
}

/** Which draws are certain to bring a better quality than the others: every so many at least this one. */
export function guaranteesOf(tables: Pick<Tables, 'Card' | 'CardPool'>, row: Pick<CardRollsRow, 'params' | 'pool'>) {
  const lowest = (poolId: number) => Math.min(...tables.CardPool[poolId].list.map(({ id }) => tables.Card[id].quality))
  return row.params
    .map((every, i) => ({ every, quality: lowest(guaranteedPools(row)[i]) }))
    .filter(({ quality }) => quality > lowest(row.pool[0]))
}

/** The highest star among the copies of each card, by card id. */
export function highestStars(cards: Iterable<CardRank>): Map<number, number> {
  const stars = new Map<number, number>()
  for (const { cardId, cardStar } of cards) if (cardStar > (stars.get(cardId) ?? 0)) stars.set(cardId, cardStar)
  return stars
}

/** Whether a card is a friend's, and only held for a time. */
export const isBorrowed = (card: Pick<Proto.Card.Card, 'borrowId' | 'time'>) => Boolean(card.borrowId || card.time)

/** The album remembers every card that was ever the player's own, with its highest star. */
export function noteInCollection(collection: Proto.Card.CardCollection[], card: Omit<CardRank, 'cardLv'>) {
  const entry = collection.find(({ cardId }) => cardId === card.cardId)
  if (entry) entry.maxStar = Math.max(entry.maxStar, card.cardStar)
  else collection.push({ cardId: card.cardId, maxStar: card.cardStar })
}

/**
 * Whether the player's own cards reach a level of a set: every member at that star or higher. `ownStars` comes from
 * `highestStars`.
 */
export function reachesSetLevel(set: CardPartnerRow, level: number, ownStars: ReadonlyMap<number, number>): boolean {
  return set.card.every(cardId => (ownStars.get(cardId) ?? 0) >= level)
}

/**
 * What a card gains from its set: the level is the lowest star among itself and the player's best own partners. Null
 * while a partner is missing. `ownStars` comes from `highestStars`.
 */
export function setBonus(tables: CardTables, card: CardRank, ownStars: ReadonlyMap<number, number>) {
  const set = Object.values(tables.CardPartner).find(row => row.card.includes(card.cardId))
  if (!set) return null
  const level = Math.min(...set.card.map(id => (id === card.cardId ? card.cardStar : (ownStars.get(id) ?? 0))))
  return tables.CardPartnerUpgrade[setLevelId(set.id, level)]?.attrs ?? null
}

/** What a card's skills do at one place of work. */
export type Effect = CardSkillRow['effect'][number]

export interface Workplace {
  /** A row of `BuildingDesc`; for a truck the truck station's. */
  kind: number
  /** What is being made there. */
  productNo?: number
}

const IN_KIND = 2
const FOR_PRODUCT = 3

/** The effects of the skills that the kind lists and whose conditions hold; none without a card. */
export function skillEffects(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill' | 'BuildingDesc'>,
  card: Pick<CardRank, 'cardId' | 'cardStar'> | null | undefined,
  { kind, productNo }: Workplace,
): Effect[] {
  if (!card) return []
  const listed = tables.BuildingDesc[kind]?.skill ?? []
  const holds = ({ type, param1 }: Effect) =>
    (type !== IN_KIND || param1 === kind) && (type !== FOR_PRODUCT || param1 === productNo)
  return cardSkills(tables, card.cardId, card.cardStar)
    .filter(skill => listed.includes(skill.skill_id) && skill.trigger_cond.every(holds))
    .flatMap(skill => skill.effect)
}

/** The sum of `param1` over the effects of one type. */
export function effectSum(effects: readonly Effect[], type: SkillEffect): number {
  return effects.reduce((sum, effect) => (effect.type === type ? sum + effect.param1 : sum), 0)
}

/** Which cards the next star uses up. */
export interface StarSlot {
  num: number
  /** That each of them must have. */
  star: number
  /** Copies of the card itself, not others. */
  isSame: boolean
  fits(material: CardRank): boolean
}

const BEST_QUALITY = 5

/** Copies of the card itself, then other cards, of which the best quality is never asked for. No card fits two. */
export function starMaterials(tables: CardTables, { cardId, cardStar }: CardRank): StarSlot[] {
  const { same_cost, other_cost } = starRow(tables, cardId, cardStar)
  const slots = (costs: typeof same_cost, isSame: boolean, isWanted: (id: number) => boolean) =>
    costs.map(({ num, star }) => {
      const fits = (card: CardRank) => card.cardStar === star && isWanted(card.cardId)
      return { num, star, isSame, fits }
    })
  return [
    ...slots(same_cost, true, id => id === cardId),
    ...slots(other_cost, false, id => id !== cardId && tables.Card[id].quality !== BEST_QUALITY),
  ]
}

/** The room that cards add to the storehouse: each card once, at its highest star, wherever it works. */
export function storehouseShares(tables: CardTables, ownCards: Iterable<CardRank>) {
  return [...highestStars(ownCards)].flatMap(([cardId, cardStar]) =>
    skillEffects(tables, { cardId, cardStar }, { kind: STOREHOUSE })
      .filter(effect => effect.type === SkillEffect.StorehouseRoom)
      .map(effect => ({ cardId, capcity: effect.param1 })),
  )
}

/** Where experience takes a card. A level needs more than its bar holds; at the star's limit the bar stays full. */
export function withExp(tables: CardTables, card: CardRank & { cardExp: number }, exp: number) {
  const limit = starRow(tables, card.cardId, card.cardStar).level_limit
  const bar = (level: number) => levelRow(tables, card.cardId, level).exp
  let { cardLv } = card
  let cardExp = card.cardExp + exp
  while (cardLv < limit && cardExp > bar(cardLv)) cardExp -= bar(cardLv++)
  return { cardLv, cardExp: Math.min(cardExp, bar(cardLv)) }
}

/** What a card learns from books, and the coins that reading them costs. */
export function booksWorth(items: Tables['Item'], books: readonly Proto.Common.Item[]) {
  const worth = { exp: 0, coins: 0 }
  for (const { itemNo, itemNum } of books) {
    const [{ param1, param2 }] = items[itemNo].effect
    worth.exp += itemNum * param1
    worth.coins += itemNum * param2
  }
  return worth
}

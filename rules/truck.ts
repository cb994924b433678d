/** Trucks: states, prices, journeys, and what a delivery pays. */

import type { Proto } from '../proto/generated/Proto.ts'
import type { MapRow, Tables, TruckRow } from '../tables/generated/Tables.ts'
import type { CardRank, CardTables } from './card.ts'
import { ATTRIBUTE_UNIT, cardSkills, levelRow, SkillEffect } from './card.ts'
import { TRUCK_YARD } from './ids.ts'
import { settingOf } from './settingOf.ts'

/** The kind of the repaired truck yard. Its row names the skills and the attribute that count on trucks. */
export { TRUCK_YARD }

/** The tiles from corner to corner where trucks drive on the map. They park where the way in ends. */
export const TRUCK_WAYS = {
  out: [
    [67, 77],
    [67, 95],
    [132, 96],
  ],
  in: [
    [132, 96],
    [66, 96],
    [66, 77],
  ],
} satisfies Record<string, [x: number, y: number][]>

/** What a card does for the order that it rides with. */
export interface CardBonus {
  attribute: number
  /** These three are rates in 1/10000: more coins, less time, more chance of an event. */
  coins: number
  time: number
  events: number
}

const ON_TRUCK = 0

/** `attributes` are the card's final ones. Effects of one type don't add up: the last one counts. */
export function cardBonus(
  tables: Pick<CardTables, 'CardUpstar' | 'CardSkill' | 'BuildingDesc'>,
  card: CardRank,
  attributes: readonly number[],
): CardBonus {
  const skills = cardSkills(tables, card.cardId, card.cardStar).filter(skill => skill.trigger_point === ON_TRUCK)
  const effects = skills.flatMap(skill => skill.effect)
  const rate = (type: SkillEffect) => effects.filter(effect => effect.type === type).at(-1)?.param1 ?? 0
  return {
    attribute: attributes[tables.BuildingDesc[TRUCK_YARD].attr - 1],
    coins: rate(SkillEffect.Coin),
    time: rate(SkillEffect.TruckTime),
    events: rate(SkillEffect.TruckEvent),
  }
}

interface Delivery {
  goods: readonly Proto.Common.Item[]
  place: MapRow
  truck?: TruckRow | null
  card?: CardBonus
}

/** The coins and experience that a delivery pays. Every slot is rounded up by itself. */
export function orderIncome(items: Tables['Item'], { goods, place, truck, card }: Delivery) {
  const income = { gold: 0, exp: 0 }
  for (const { itemNo, itemNum } of goods) {
    const { price, exp } = items[itemNo]
    income.exp += Math.ceil(((itemNum / exp[0]) * exp[1] * place.exp) / 10000)
    const base = Math.ceil(itemNum * price * (1 + (truck?.add_gold ?? 0) / 10000) * (place.gold / 10000))
    income.gold += card ? Math.ceil(base * (1 + card.attribute / ATTRIBUTE_UNIT) * (1 + card.coins / 10000)) : base
  }
  return income
}

/** How a card does at a challenge on the road, whose `params` are the attribute and what it must reach. */
export function meetChallenge(
  tables: Pick<CardTables, 'CardUpgrade'>,
  card: CardRank,
  [attribute, needed]: readonly number[],
) {
  // Of its level alone, without star and set.
  const value = levelRow(tables, card.cardId, card.cardLv)?.attrs[attribute - 1] ?? 0
  return { value, isMet: value >= needed }
}

/** How long an order's journey takes with this truck and card. */
export function tripSeconds(time: number, truck: TruckRow, card?: CardBonus) {
  return Math.ceil((time * (10000 - truck.reduce_time) * (10000 - (card?.time ?? 0))) / 10000 ** 2)
}

/** The coins that each truck costs, the first and free one included. */
export const truckPrices = (Global: Tables['Global']) => [0, ...settingOf(Global, 'truckPrices')]

/** The row of a truck's level. Levels begin at 0, ids at 1. */
export const truckRow = (trucks: Tables['Truck'], level: number) => trucks[level + 1]

/** The numbers in the `state` fields of trucks, orders, slots and events, and the kinds of event. */
export enum TruckState {
  Free = 0,
  Transpoting = 1,
  /** Only in the placeholders that windows make for trucks not yet bought. */
  Lock = 10,
}

export enum TruckOrderState {
  UnTransport = 0,
  Transpoting = 1,
  WaittingEvent = 2,
  WaittingReward = 3,
}

/** Of one slot of an order. */
export enum OrderState {
  Empty = 0,
  Loader = 1,
}

export enum TruckEventState {
  Open = 0,
  Done = 1,
}

export enum TruckEventType {
  Goods = 1,
  Card = 2,
  Riddle = 3,
}

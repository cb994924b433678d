/** Offers: prices that stand in two tables, ladders, subscriptions, the season pass, the shop. */

import { settingOf } from '../../../rules/settingOf.ts'
import type { AccelerateRow, ItemRow } from '../../generated/Tables.ts'
import { all, each, type Rule } from './rule.ts'

const same = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b)

const bagPrices = each(
  ['LimitTimeGift', 'price'],
  'differs from the price of its offer',
  (bag, { Recharge }) => bag.price === Recharge[bag.recharge].money,
)
const bagContents = each(['LimitTimeGift', 'items'], 'differ from what its offer brings', (bag, { Recharge }) =>
  same(bag.items, Recharge[bag.recharge].reward),
)

// ---- ladders: packs of which each costs more than the one before, and is worth what it claims --------

const ladderPrices: Rule = ({ Recharge }, report) => {
  const packs = all(Recharge).filter(offer => offer.limit_type > 0)
  packs.sort((a, b) => a.limit_type - b.limit_type || a.id - b.id)
  for (let i = 1; i < packs.length; i++) {
    const [before, pack] = [packs[i - 1], packs[i]]
    const isDearer = pack.limit_type !== before.limit_type || pack.money > before.money
    if (!isDearer) report(['Recharge', pack.id, 'money'], 'must be dearer than the pack before')
  }
}

/** What a thing costs in vouchers, null without a price: its own price, or that of the time it saves. */
function worth(item: ItemRow, speedUps: AccelerateRow[]): number | null {
  if (item.diamond.length > 0) return item.diamond[1] / item.diamond[0]
  const time = item.effect.find(effect => effect.type === 1)?.param1 ?? 0
  const row = speedUps.find(row => time > row.start && time <= row.finish)
  return row ? row.param + Math.ceil((time - row.start) / row.time) * row.cost : null
}

const ladderValues: Rule = ({ Recharge, Item, Accelerate }, report) => {
  const speedUps = all(Accelerate)
  for (const pack of all(Recharge).filter(offer => offer.limit_type > 0)) {
    let value = 0
    let isKnown = true
    for (const { id, num } of pack.reward) {
      const price = worth(Item[id], speedUps)
      if (price === null) isKnown = false
      else value += price * num
    }
    const claim = (pack.money * 10 * pack.value_ratio) / 100
    if (isKnown && Math.abs(value / claim - 1) > 0.15) {
      report(['Recharge', pack.id, 'value_ratio'], `claims ${claim} vouchers, the contents are worth ${value}`)
    }
  }
}

// ---- subscriptions and the season pass ---------------------------------------------------------

/** The windows of the two monthly cards show these sums as pictures. */
const MONTHLY: [offer: number, vouchers: number][] = [
  [10, 3300],
  [12, 10880],
]
const monthlyCards: Rule = ({ Recharge }, report) => {
  for (const [id, sum] of MONTHLY) {
    const { reward, reward_ex, validity } = Recharge[id]
    const total = reward[0].num + validity * reward_ex[0].num
    if (total !== sum) report(['Recharge', id, 'reward_ex'], `all days together must bring ${sum} vouchers`)
  }
}

const FREE = 1
const PAID = 2
const seasonPass: Rule = ({ Pass }, report) => {
  const scores = (type: number) =>
    all(Pass)
      .filter(row => row.type === type)
      .map(row => row.conditions)
  const free = scores(FREE)
  const isPaired = same(free, scores(PAID)) && new Set(free).size === free.length
  if (!isPaired) report(['Pass', 101, 'conditions'], 'every score needs one free and one paid row')
}

// ---- the shop ----------------------------------------------------------------------------------

const FOR_ADVERTISEMENT = 1
const SEVEN_DAY_GIFT = 3
const shelves = each(['Mall', 'location'], 'seven-day gifts stand on the second shelf, and only they', goods => {
  const shelf = Math.floor(goods.location / 100)
  return (shelf === 2) === (goods.type === SEVEN_DAY_GIFT)
})

const free: Rule = ({ Mall, Global }, report) => {
  for (const id of settingOf(Global, 'freeGoods')) {
    const isLimited = Mall[id].type === FOR_ADVERTISEMENT && Mall[id].limit > 0
    if (!isLimited) report(['Mall', id, 'type'], 'what is free once must be paid by advertisement, with a limit')
  }
}

const BLUEPRINT = 11
const blueprints: Rule = ({ Ornament, Recharge, Item }, report) => {
  for (const { id, rechargeid } of all(Ornament).filter(row => row.rechargeid)) {
    const [first] = Recharge[rechargeid].reward
    const isBlueprint = Item[first.id].subtype === BLUEPRINT
    if (!isBlueprint) report(['Recharge', rechargeid, 'reward'], `the blueprint of ornament ${id} comes first`)
  }
}

export const offerRules = [
  bagPrices,
  bagContents,
  ladderPrices,
  ladderValues,
  monthlyCards,
  seasonPass,
  shelves,
  free,
  blueprints,
]

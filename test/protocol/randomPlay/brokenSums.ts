/** What is wrong with the change of one role in one step: its pushes, and what it has gained or lost. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EXP_ITEM_ID } from '../../../rules/items.ts'
import { villageOf } from '../../../server/features/building/village.ts'
import { type Card, cardsOf, findCard, ownCardsOf } from '../../../server/features/card/cards.ts'
import { drawsOf } from '../../../server/features/card/drawing.ts'
import { treesOf } from '../../../server/features/fruitTree.ts'
import { incomeAt } from '../../../server/features/hourlyIncome.ts'
import { houseOf } from '../../../server/features/houseDress.ts'
import { heartOf } from '../../../server/features/love/hearts.ts'
import type { Player } from '../../../server/game/Player.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { TestClient } from '../../../tools/client/TestClient.ts'
import type { Entry } from './Ledger.ts'
import type { RequestNamed } from './Move.ts'
import { BUILDINGS, CARDS, FRUIT, POINTS } from './TERMS.ts'

/**
 * Compares a role before and after a step in two ways. The pushes are replayed on the old state
 * and must lead to the new one, for items, some role fields and cards. The wealth is then measured
 * on both sides: gains may not exceed the terms of the step's entries, and cards and buildings may
 * not vanish without a reason. The second half needs no client, so it can be used alone.
 */
const [ROSE, ROSES] = setting('proposalCost')

interface Step {
  before: Player
  after: Player
  /** With all that has arrived in the step. */
  client: TestClient
  /**
   * Their terms, summed by id, are the upper limit for what the role may gain.
   */
  entries: Entry[]
}

export function* brokenSums(step: Step): Generator<string> {
  yield* itemPushes(step)
  yield* cardPushes(step)
  yield* brokenWealth(step)
}

export function* brokenWealth(step: Omit<Step, 'client'>): Generator<string> {
  yield* gains(step)
  yield* losses(step)
}

function* itemPushes({ before, after, client }: Step) {
  // A copy, since the replay below writes to it and `before` must stay as it was.
  const stock = { ...before.role.items }
  for (const { itemNo, itemNum, changeNum } of client.messages(SCProtos.ItemChange).flatMap(each => each.itemsChange)) {
    stock[itemNo] = (stock[itemNo] ?? 0) + changeNum
    // Each push carries both the change and the new total. From a stock of 5, a change of -2 must
    // announce 3.
    if (stock[itemNo] !== itemNum) yield `a push of item ${itemNo} does not follow from the one before`
  }
  // Joins the ids of both sides, so an item that changed without a push is found as well. A
  // missing id counts as 0.
  for (const id of Object.keys({ ...stock, ...after.role.items }).map(Number)) {
    if ((stock[id] ?? 0) !== after.count(id)) yield `the pushes of item ${id} do not add up to the stock`
  }
  for (const field of ['level', 'exp', 'curHuman', 'humanLimit', 'bank'] as const) {
    // The last push that has the field wins. The value sits in a wrapper object, so a pushed 0
    // isn't mistaken for an absent field.
    const pushed = client.messages(SCProtos.UpdatePlayerInfo).findLast(each => each.roleData?.[field])
    // Without a push the old value must still hold.
    const known = pushed?.roleData?.[field]?.value ?? before.role.record[field]
    if (known !== after.role.record[field]) yield `the change of ${field} was not pushed`
  }
}

function* cardPushes({ before, after, client }: Step) {
  const added = client.messages(SCProtos.CardAdd).map(({ card }) => card!)
  const gone = [...client.messages(SCProtos.CardDel), ...client.messages(SCProtos.CardExpire)].flatMap(
    each => each.onlyId,
  )
  // Removals apply to old and added cards alike, so a card that came and went within the step is
  // expected to be gone.
  const known = [...cardsOf(before), ...added].filter(card => !gone.includes(card.onlyId))
  // Sorted, because the order of the cards doesn't matter here.
  const listed = (cards: readonly Card[]) => String(cards.map(card => `${card.onlyId}:${card.cardId}`).sort())
  if (listed(known) !== listed(cardsOf(after))) yield 'the pushes of cards do not add up to the hand'
}

function* gains({ before, after, entries }: Omit<Step, 'client'>) {
  const terms = entries.flatMap(entry => entry.terms)
  // Both sides are measured at the same moment, so hourly income that merely accrued during the
  // step isn't taken for a gain.
  const [old, present] = [wealthOf(before, after.now), wealthOf(after, after.now)]
  for (const id of Object.keys({ ...old, ...present }).map(Number)) {
    const allowed = terms.reduce((sum, term) => sum + (term.id === id ? term.num : 0), 0)
    const gained = (present[id] ?? 0) - (old[id] ?? 0)
    // Only an excess counts. With 10 before and 25 now, 15 allowed is enough and 14 is not;
    // gaining less than allowed passes.
    if (gained > allowed) yield `${id} has changed by ${gained}, more than the ${allowed} shown`
  }
}

function* losses({ before, after, entries }: Omit<Step, 'client'>) {
  const stars = entries.filter(entry => entry.name === 'CardUpgradeStar')
  // Cards handed in as material for a star upgrade are named in the request and may disappear.
  const usedUp = stars.flatMap(entry => (entry.request as RequestNamed<'CardUpgradeStar'>).id)
  for (const { onlyId } of ownCardsOf(before)) {
    if (!findCard(after, onlyId) && !usedUp.includes(onlyId)) yield `card ${onlyId} is lost`
  }
  for (const { buildId, buildNo, queueLimit } of allBuildings(before)) {
    const kept = allBuildings(after).find(each => each.buildId === buildId)
    const isFinished = entries.some(entry => entry.name === 'BuildFinish')
    // A building must keep its id and at least its queue slots. Its row may change only in a step
    // that has a BuildFinish among its entries.
    if (!kept || kept.queueLimit < queueLimit) yield `building ${buildId} or a slot of it is lost`
    else if (kept.buildNo !== buildNo && !isFinished) yield `building ${buildId} has changed its row by itself`
  }
}

/**
 * Includes stored buildings, so putting one away isn't a loss.
 */
const allBuildings = (player: Player) => [...villageOf(player).buildings, ...villageOf(player).stored]

/**
 * Sums up a role as numbers by id, with cards, buildings, points and fruit beside the items.
 * Experience is counted over all levels, so a level-up alone changes nothing: at level 3 with 20,
 * after rows of 50 and 70, it is 140. Waiting draws already count as cards.
 */
function wealthOf(player: Player, now: number): Record<number, number> {
  const { items, record } = player.role
  const levels = Object.values(tables.Level).filter(row => row.id < record.level)
  return {
    ...items,
    // One that is on its way may still return.
    [ROSE]: (items[ROSE] ?? 0) + (heartOf(player, player.role.id).proposal ? ROSES : 0),
    [EXP_ITEM_ID]: levels.reduce((sum, row) => sum + row.exp, record.exp),
    [CARDS]: ownCardsOf(player).length + drawsOf(player).waiting.length,
    [BUILDINGS]: allBuildings(player).length,
    [POINTS]: incomeAt(houseOf(player).points, now),
    [FRUIT]: incomeAt(treesOf(player).income, now),
  }
}

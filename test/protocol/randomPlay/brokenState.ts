/** What is wrong with a role's state, however it came about. */
import { indexOf } from '../../../map/geometry.ts'
import { AreaStatus } from '../../../rules/area.ts'
import { footprint, tilesOf } from '../../../rules/building.ts'
import { CardState, IN_BUILDING } from '../../../rules/card.ts'
import { MOST_BORROWED_CARDS } from '../../../rules/friend.ts'
import { hasKind } from '../../../rules/houseDress.ts'
import { ProductQueueType } from '../../../rules/production.ts'
import { TruckState } from '../../../rules/truck.ts'
import { areasOf } from '../../../server/features/area.ts'
import { findBuilding, rowOf, villageOf } from '../../../server/features/building/village.ts'
import { borrowedCardsOf } from '../../../server/features/card/borrowedCards.ts'
import { cardsOf, findCard } from '../../../server/features/card/cards.ts'
import { circleOf } from '../../../server/features/friend/circle.ts'
import { findFriendship } from '../../../server/features/friend/friendships.ts'
import { ownVillager } from '../../../server/features/friend/villagers.ts'
import { houseOf } from '../../../server/features/houseDress.ts'
import { heartOf } from '../../../server/features/love/hearts.ts'
import { linesOf } from '../../../server/features/production/lines.ts'
import { trucksOf } from '../../../server/features/truck/crew.ts'
import { destinationsOf } from '../../../server/features/truck/destinations.ts'
import type { Player } from '../../../server/game/Player.ts'
import { tables } from '../../../tables/tables.ts'
import type { Copy } from './copyOf.ts'

/**
 * Yields one sentence for each contradiction found in a role's stored state, and nothing when all
 * agrees. It first scans the JSON text for a negative or fractional number behind a key, then runs
 * seven checks one after another on the same copy. They compare facts that are held in two places,
 * such as a card's state and the order it rides on, and read other roles through the same player
 * where a tie has two ends. Being generators, they run only as far as the caller reads.
 */
export function* brokenState(player: Copy): Generator<string> {
  const odd = player.stored.match(/"\w+":-\d+|"\w+":\d+\.\d+/)
  if (odd) yield `a number is negative or broken: ${odd}`
  for (const check of [ofBuildings, ofWorkers, ofCards, ofTrucks, ofFriends, ofLovers, ofRoom]) yield* check(player)
}

/**
 * A Set drops repeats, so [3, 5, 3] gives 2 < 3. It compares objects by identity, which is why
 * callers pass ids, numbers or strings. An empty list has no twins.
 */
const hasTwins = (list: readonly unknown[]) => new Set(list).size < list.length

function* ofBuildings(player: Player): Generator<string> {
  const { buildings, stored, work } = villageOf(player)
  // Only standing buildings cover ground; the stored ones join in below, where ids are compared.
  const tiles = buildings.flatMap(each => tilesOf(footprint(tables.BuildingDesc[rowOf(each).building], each)))
  // Two [x, y] arrays are never equal in a Set, so each tile becomes a single index first.
  if (hasTwins(tiles.map(([x, y]) => indexOf(x, y)))) yield 'buildings overlap'
  if (hasTwins([...buildings, ...stored].map(each => each.buildId))) yield 'a building is there twice'
  // Construction work and production lines share one list, so a building that appears in both
  // counts as working twice.
  const busy = [...work, ...linesOf(player)].map(each => each.buildId)
  if (hasTwins(busy)) yield 'a building works twice'
  // Ends this check early, because the loop below takes each workshop for granted and couldn't
  // read the limits of a missing one.
  if (busy.some(buildId => !findBuilding(player, buildId))) return yield 'a building works that does not stand'
  for (const { buildId, queue, box } of linesOf(player)) {
    const workshop = findBuilding(player, buildId)!
    // The queue is bounded by the building's own limit, which differs from one to the next, the
    // box by the limit in its table row.
    if (queue.length > workshop.queueLimit || box.length > rowOf(workshop).product_limit) yield `${buildId} is overfull`
    if (hasTwins(box.map(lot => lot.slot))) yield `two lots share a cell of ${buildId}`
    // Just the head of a queue may be in another state than lineup; whatever stands behind it must
    // still be waiting.
    if (queue.slice(1).some(job => job.status !== ProductQueueType.lineup)) yield `${buildId} runs two jobs`
  }
}

/**
 * Counts the busy workers anew from running jobs, building work and areas being unlocked, and
 * compares the sum with the stored counter. If a producing job takes 2, an upgrade 3 and an area
 * 5, curHuman must be 10.
 */
function* ofWorkers(player: Player) {
  const { curHuman, humanLimit } = player.role.record
  // The head of each queue, or nothing for an empty queue.
  const jobs = linesOf(player).flatMap(line => line.queue.slice(0, 1))
  const handsOf = (status: ProductQueueType) =>
    jobs.filter(job => job.status === status).map(job => tables.Product[job.productNo].human)
  const reclaiming = areasOf(player).filter(area => area.status === AreaStatus.unlocking)
  const needed = [
    ...handsOf(ProductQueueType.producing),
    ...villageOf(player).work.map(work => rowOf(findBuilding(player, work.buildId)!).human),
    ...reclaiming.map(area => tables.AreaCost[area.areaNo].human),
  ].reduce((sum, hands) => sum + hands, 0)
  if (curHuman !== needed) yield `${curHuman} workers are busy, but the work needs ${needed}`
  if (curHuman > humanLimit) yield 'more workers are busy than live here'
  // A waiting head job is wrong if enough workers are free. With a limit of 10 and 8 busy, a job
  // for 2 should have started, while one for 3 rightly waits.
  if (handsOf(ProductQueueType.lineup).some(hands => hands <= humanLimit - curHuman)) yield 'a job waits for nothing'
}

/**
 * Checks cards against the buildings and truck orders that use them. onlyId tells single cards
 * apart, whereas several cards may share a cardId.
 */
function* ofCards(player: Player) {
  const cards = cardsOf(player)
  // The empty list makes flatMap skip orders without a card.
  const riders = destinationsOf(player).flatMap(place => place.orders.flatMap(order => order.cardId ?? []))
  if (hasTwins(cards.map(card => card.onlyId))) yield 'a card is there twice'
  // A buildId of 0 means no building, so `||` leaves those cards out; otherwise two idle cards
  // would look like twins.
  if (hasTwins(cards.flatMap(card => card.buildId || []))) yield 'two cards share a building'
  const characters = (state: number) => cards.filter(card => card.state === state).map(card => card.cardId)
  // Copies of a character may ride on several trucks, but none beside one that works in a building.
  if (hasTwins([...characters(IN_BUILDING), ...new Set(characters(CardState.onTruck))])) yield 'a character works twice'
  if (hasTwins(riders) || riders.some(onlyId => !findCard(player, onlyId)))
    yield 'an order has a card that it cannot have'
  if (borrowedCardsOf(player).length > MOST_BORROWED_CARDS) yield 'too many cards are borrowed'
  for (const { onlyId, state, buildId } of cards) {
    // Works in both directions: a card on a truck needs an order that names it, and a card named
    // by an order must be on a truck.
    if ((state === CardState.onTruck) !== riders.includes(onlyId)) yield `card ${onlyId} and its order disagree`
    // A card at work needs a building that stands; in any other state its buildId must be exactly
    // 0.
    const isPlaced = state === IN_BUILDING ? findBuilding(player, buildId) : buildId === 0
    if (!isPlaced) yield `card ${onlyId} and its building disagree`
  }
}

/**
 * Describes each engaged truck twice, once from the orders and once from the fleet, and expects
 * the same lines. Truck 1 under way with order 4 of destination 2 reads "1,2,4,true" on both
 * sides.
 */
function* ofTrucks(player: Player) {
  const ofOrders = destinationsOf(player).flatMap(place =>
    place.orders
      .filter(order => order.truckId || order.trip)
      .map(order => [order.truckId, place.id, order.id, Boolean(order.trip)].join()),
  )
  // Either sign is enough to list a truck, so one that is half released, with an order but Free or
  // the reverse, shows up as a difference.
  const ofFleet = trucksOf(player)
    .filter(truck => truck.orderId || truck.state !== TruckState.Free)
    .map(truck => [truck.id, truck.mapId, truck.orderId, truck.state === TruckState.Transpoting].join())
  // The two sides come in different orders, so they are sorted before they are compared as text.
  if (String(ofOrders.sort()) !== String(ofFleet.sort())) yield 'trucks and orders disagree'
  for (const { id, orders, waits } of destinationsOf(player)) {
    // An order is either open or waiting to come back, and the two lists together hold three for
    // each destination.
    if (orders.length + waits.length !== 3) yield `destination ${id} has lost or gained an order`
  }
}

function* ofFriends(player: Player) {
  const { id } = player.role
  const { friends, applicants, blocked, daily } = circleOf(player, id)
  // The role's own id is in the list too, so being one's own friend, applicant or blocked role is
  // also reported.
  if (hasTwins([id, ...friends.map(each => each.roleId), ...applicants, ...blocked])) yield 'somebody is on two lists'
  if (hasTwins(daily.givenTo) || hasTwins(daily.liked)) yield 'a gift or a like was given twice'
  for (const { roleId, intimacy } of friends) {
    // Looks from the friend's side. A missing friendship gives undefined, which differs from the
    // stored intimacy and is reported like an unequal one.
    if (findFriendship(player, roleId, id)?.intimacy !== intimacy) yield `the friendship with ${roleId} is not mutual`
  }
  if (ownVillager(player).offers.some(offer => !findCard(player, offer.onlyId))) yield 'a lost card is on offer'
}

/**
 * Follows each tie of the heart to the other role and back: lover to lover, proposal to suitor,
 * and suitor to proposal. A falsy loverId means single, and a couple may have neither a proposal
 * nor suitors left.
 */
function* ofLovers(player: Player) {
  const { id } = player.role
  const { loverId, proposal, suitors } = heartOf(player, id)
  if (loverId && heartOf(player, loverId).loverId !== id) yield `${loverId} doesn't love back`
  if (loverId && !findFriendship(player, id, loverId)) yield 'lovers are no friends'
  if (loverId && (proposal || suitors.length > 0)) yield 'a proposal goes on beside a couple'
  if (proposal && !heartOf(player, proposal.to).suitors.includes(id)) yield 'a proposal has not arrived'
  if (suitors.some(suitor => heartOf(player, suitor).proposal?.to !== id)) yield 'a suitor has not proposed'
}

function* ofRoom(player: Player) {
  const { owned, use, plans } = houseOf(player)
  const isSingle = !heartOf(player, player.role.id).loverId
  if (hasTwins(owned)) yield 'a piece of furniture was bought twice'
  // Owning a piece implies that its kind has something standing in the room, though not
  // necessarily that very piece.
  if (!owned.every(id => hasKind(use, tables.MainHouseDecoration[id].type)))
    yield 'a piece is owned, but its place is empty'
  // Saved plans obey the same rules as the layout in use.
  for (const layout of [use, ...plans.map(plan => plan.useList)]) {
    const types = layout.map(id => tables.MainHouseDecoration[id].type)
    if (hasTwins(types)) yield 'two pieces of a kind stand in the room'
    // Pieces 101 and 201 only lend their types here; another piece of the same type fills the
    // place as well.
    if (![101, 201].every(id => types.includes(tables.MainHouseDecoration[id].type))) yield 'a room lacks wall or floor'
    // With a lover the room may show pieces that the role doesn't own, so this is asked of singles
    // alone.
    if (isSingle && layout.some(id => !owned.includes(id))) yield 'a piece stands in the room that nobody owns'
  }
}

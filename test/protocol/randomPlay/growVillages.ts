/** Makes the players rich by debug commands, and lets them build until trucks, trains, cards, help tasks and the room are open. */

import { INIT_AREA } from '../../../map/areas/table.ts'
import type { Random } from '../../../map/random.ts'
import { canReclaim } from '../../../rules/area.ts'
import { buildObstacle, upgradeObstacle } from '../../../rules/building.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../../rules/items.ts'
import { areasOf } from '../../../server/features/area.ts'
import { buildingsOf, mainHouseLevel, rowOf, standingOf, villageOf } from '../../../server/features/building/village.ts'
import type { Player } from '../../../server/game/Player.ts'
import { FIELDS, HOUSES, WORKSHOPS } from '../../../tables/data/kinds.ts'
import { tables } from '../../../tables/tables.ts'
import type { Match } from './Match.ts'
import type { Move } from './Move.ts'
import { placeFor } from './moves/placeFor.ts'
import { speedUp } from './moves/speedUp.ts'

/**
 * Brings every player of a match to a main house of this level. Debug commands first give levels,
 * money, supplies and cards. Then each round begins all the work that is possible, moves the
 * match's clock on by a day and finishes the work. The moves are worked out from the match's
 * copies, one list for each player, and sent together with the player's seat.
 */
const HOUSE_LEVEL = 10
const MOST_DAYS = 40
const DAY = 86400
/** Speed-ups, tickets, books, materials and presents. */
const USEFUL_TYPES = [2, 5, 7, 11]

export async function growVillages(match: Match) {
  // Limited to items with a price of 0 among the useful types.
  const supplies = Object.values(tables.Item).filter(item => USEFUL_TYPES.includes(item.type) && item.price === 0)
  const commands = [
    'level 30',
    `add ${GOLD_ITEM_ID} 500000000`,
    `add ${DIAMOND_ITEM_ID} 500000`,
    ...supplies.map(({ id }) => `add ${id} 300`),
    ...Object.keys(tables.Card).map(id => `card ${id} 2`),
  ]
  // Awaited one by one, so the level and the money are there before the first round of building.
  for (const text of commands) await match.unchecked(forAll(match, () => [{ name: 'GmCommand', body: { text } }]))
  // Stops as soon as no player is below the level, or after 40 rounds if somebody never gets
  // there.
  for (let day = 0; day < MOST_DAYS && match.copies.some(player => mainHouseLevel(player) < HOUSE_LEVEL); day++) {
    await match.step(forAll(match, player => beginning(player, match.dice)))
    // The clock has to move between the two steps, so that work begun in the first has had a day
    // to run before it is finished.
    match.clock.time += DAY
    await match.step(forAll(match, finishing))
  }
}

/**
 * The seat is the player's index in match.copies and tells who sends the move.
 */
const forAll = (match: Match, movesOf: (player: Player) => Move[]) =>
  match.copies.flatMap((player, seat) => movesOf(player).map(move => ({ ...move, seat })))

const beginning = (player: Player, dice: Random): Move[] => [...workToBegin(player, dice), ...reclaiming(player, dice)]

/** Whatever can be built or extended just now. */
export function workToBegin(player: Player, dice: Random): Move[] {
  const standing = standingOf(player)
  // An obstacle is the reason against it, so the buildings without one can be upgraded.
  const upgrades = buildingsOf(player).filter(each => !upgradeObstacle(tables, rowOf(each), standing))
  const kinds = [...HOUSES, ...FIELDS, ...WORKSHOPS].map(({ kind }) => tables.BuildingDesc[kind].building)
  // Takes one of each kind at most per call, at the row that the kind's description names.
  const fresh = kinds.filter(buildNo => !buildObstacle(tables, tables.Building[buildNo], standing))
  return [
    ...upgrades.map(({ buildId }): Move => ({ name: 'BuildLvlUp', body: { buildId } })),
    ...fresh.map(
      (buildNo): Move => ({
        name: 'BuildCreate',
        body: { buildNo, ...placeFor(player, { buildId: 0, buildNo }, dice) },
      }),
    ),
  ]
}

/**
 * Picks the first area in the table that can be reclaimed, and asks for the speed-up right after
 * the unlocking. When none is left, both requests go out without an area id.
 */
function reclaiming(player: Player, dice: Random): Move[] {
  const area = Object.values(INIT_AREA).find(row =>
    canReclaim(row, id => areasOf(player).find(each => each.areaId === id)),
  )
  return [
    { name: 'UnlockArea', body: { areaId: area?.id } },
    { name: 'UnlockAreaAccelerate', body: { areaId: area?.id, ...speedUp({ dice }) } },
  ]
}

function finishing(player: Player): Move[] {
  // Reads the work afresh after the clock has moved, and takes the last area in the list as the
  // one being unlocked. That list must not be empty.
  return [
    ...villageOf(player).work.map(({ buildId }): Move => ({ name: 'BuildFinish', body: { buildId } })),
    { name: 'UnlockAreaFinish', body: { areaId: areasOf(player).at(-1)!.areaId } },
  ]
}

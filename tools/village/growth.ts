/** What the player's coins turn into: buildings, trucks and land. */
import { indexOf, tileOf } from '../../map/geometry.ts'
import { grids } from '../../map/grids.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AreaStatus, canReclaim, reclaimObstacle } from '../../rules/area.ts'
import {
  BuildType,
  buildObstacle,
  footprint,
  type Place,
  priceOf,
  RUINED_TRAIN_STATION,
  RUINED_TRUCK_YARD,
  tilesOf,
  upgradeObstacle,
} from '../../rules/building.ts'
import { COINS, MAIN_HOUSE, STOREHOUSE } from '../../rules/ids.ts'
import { DIAMOND_ITEM_ID, missingGoodsPrice, type Need } from '../../rules/items.ts'
import { TaskGoal } from '../../rules/task.ts'
import { allTables as tables } from '../../tables/allTables.ts'
import { HOUSES, PRODUCERS } from '../../tables/data/kinds.ts'
import type { BuildingRow } from '../../tables/generated/Tables.ts'
import { setting } from '../../tables/setting.ts'
import type { Sight } from './Sight.ts'
import type { Habit } from './SteadyPlayer.ts'

/**
 * Decides what to spend coins on, one step per call. spendCoins works down a list of priorities,
 * returns as soon as one step has been taken, and gives the seconds spent or 0. Its budget shrinks
 * while the main house lacks only money, which keeps coins back for it. It also sets
 * sight.resting, the building whose queue is to run dry before an upgrade. decorate and finishWork
 * are called from outside and build on the same place search and the same state in sight.
 */
const SECONDS = 10
const RUINED_STATIONS = [RUINED_TRUCK_YARD, RUINED_TRAIN_STATION]
/**
 * Indexed by the trucks owned minus one: the first entry is the price of the second truck.
 */
const PRICES_OF_FURTHER_TRUCKS = setting('truckPrices')
const FINISH_SECONDS = 6
/** On a truck, one after the other. */
const TAPS = 5
const BUILDABLE = grids.buildpoint.flatMap((isBuildable, index) => (isBuildable ? [index] : []))

/** The main house and the stations first, then what is new, what is short, what can grow, trucks, and land. */
export const spendCoins: Habit = async (sight, { income }) => {
  const { standing } = sight
  const coinsFor = (row: BuildingRow) => priceOf(tables, row, standing).find(({ id }) => id === COINS)?.num ?? 0
  // A building is idle only when it has no construction, no jobs and no goods left to collect.
  const isIdle = (id: number) => !sight.workAt(id) && sight.jobsAt(id).length + sight.boxAt(id).length === 0
  const wanted = kindsOfTasks(sight)
  // Kinds that tasks ask for come first; among equals the cheaper one wins.
  const byWish = (a: BuildingRow, b: BuildingRow) =>
    Number(wanted.has(b.building)) - Number(wanted.has(a.building)) || coinsFor(a) - coinsFor(b)
  const sites = sight.sites.filter(site => !sight.workAt(site.buildId)).sort((a, b) => byWish(a.row, b.row))
  // A main house under construction was filtered out above, so there is then no obstacle and no
  // saving.
  const home = sites.find(({ row }) => row.building === MAIN_HOUSE)
  const obstacle = home && upgradeObstacle(tables, home.row, standing)
  const lacksMaterials = income === 'trade' && obstacle?.reason === 'materials'
  // Buying takes up the whole call; the upgrade itself is left to a later one.
  if (lacksMaterials && (await buyMaterials(sight, obstacle.short))) return SECONDS
  const isSaving = obstacle?.reason === 'money'
  // Of 100,000 coins, 30,000 may be spent while saving for the main house, else 90,000.
  const budget = sight.count(COINS) * (isSaving ? 0.3 : 0.9)
  const ready = sites.filter(({ row }) => !upgradeObstacle(tables, row, standing))
  const growing = ready.filter(({ buildId }) => isIdle(buildId))
  // The first affordable building that is ready but still busy gets no new jobs from
  // tendProduction, so that a later call finds it idle. Each call sets this anew, and without
  // trade clears it.
  sight.resting =
    income === 'trade'
      ? ready.find(({ row, buildId }) => !isIdle(buildId) && coinsFor(row) <= budget)?.buildId
      : undefined

  const first = income === 'trade' ? [MAIN_HOUSE, ...RUINED_STATIONS] : [MAIN_HOUSE]
  // Urgent upgrades are not held to the budget; having no upgradeObstacle is enough.
  const urgent = growing.find(({ row }) => first.includes(row.building))
  const [fresh] = wantedKinds(sight)
    .filter(row => coinsFor(row) <= budget)
    .sort(byWish)
  // An urgent upgrade rules out a new building, so no place is even searched for.
  const place = !urgent && fresh && findPlace(sight, fresh.building)
  if (place) return done(sight.ask(CSProtos.BuildCreate, { buildNo: fresh.id, ...place }))

  // With room for 400, the storehouse counts as short from 301 pieces on. Otherwise it grows only
  // if a task asks for it.
  const isShortOfRoom = sight.stored > 0.75 * sight.record('bank')
  const affordable = growing.filter(
    ({ row }) => coinsFor(row) <= budget && (row.building !== STOREHOUSE || isShortOfRoom || wanted.has(STOREHOUSE)),
  )
  const site = urgent ?? affordable.find(({ row }) => row.building === STOREHOUSE) ?? affordable[0]
  // Getting here with a fresh kind means that it found no place, so more land goes before ordinary
  // upgrades.
  if (!urgent && fresh && (await reclaim(sight, budget))) return SECONDS
  if (site) return done(sight.ask(CSProtos.BuildLvlUp, { buildId: site.buildId }))
  // Land gets only a small share here: 27,000 of a budget of 90,000, and nothing while saving.
  return (await improveTrucks(sight, budget)) || (isSaving ? 0 : reclaim(sight, budget * 0.3))
}

/** Nobody waits for the last bag of cement with vouchers in the pocket. */
async function buyMaterials(sight: Sight, short: Need[]) {
  // The whole need less the stock: 12 needed and 9 held leaves 3 to buy.
  const missing = short.map(({ id, num }) => ({ id, num: num - sight.count(id) }))
  // The stock is already taken off, so none is counted again. If the vouchers do not cover
  // everything, nothing is bought.
  if (missingGoodsPrice(tables.Item, missing, () => 0) > sight.count(DIAMOND_ITEM_ID)) return false
  for (const { id, num } of missing) await sight.ask(CSProtos.PackBuyItem, { itemNo: id, itemNum: num })
  return true
}

/** Kinds of buildings that open tasks ask for. */
const kindsOfTasks = (sight: Sight) =>
  new Set([TaskGoal.buildings, TaskGoal.buildingLevel].flatMap(goal => sight.wishes(goal).map(each => each.subject)))

/**
 * Turns a request into the seconds it took; the answer itself is dropped.
 */
const done = (request: Promise<unknown>, seconds = SECONDS) => request.then(() => seconds)

/** The first rows of the kinds of which one more may stand; further houses only when workers run short. */
function wantedKinds(sight: Sight) {
  const { standing } = sight
  // With a limit of 100, workers run short below 30 free ones.
  const isShortOfWorkers = standing.freeWorkers < 0.3 * sight.record('humanLimit')
  const wanted = kindsOfTasks(sight)
  const houses = HOUSES.filter(
    ({ kind }) => isShortOfWorkers || wanted.has(kind) || !standing.rows.some(row => row.building === kind),
  )
  return [...PRODUCERS, ...houses]
    .map(({ kind }) => tables.Building[tables.BuildingDesc[kind].building])
    .filter(row => !buildObstacle(tables, row, standing))
}

/** A wonder as soon as there is enough for it, and now and then a little something beside the main house. */
export async function decorate(sight: Sight) {
  const { standing } = sight
  // At house level 8 this is 2, so the third decoration is the last for now.
  const few = standing.houseLevel / 4
  const isDecorated =
    standing.rows.filter(row => row.type === BuildType.Decorative && row.next_level === 0).length > few
  const sites = Object.values(tables.BuildingDesc)
    .map(({ building }) => tables.Building[building])
    .filter(row => row.level === 0 && !buildObstacle(tables, row, standing))
  // A wonder goes before decorations and does not depend on how many of those stand.
  const site =
    sites.find(row => row.type === BuildType.Wonder) ??
    sites.find(row => row.type === BuildType.Decorative && !isDecorated)
  const place = site && findPlace(sight, site.building)
  if (place) await sight.ask(CSProtos.BuildCreate, { buildNo: site.id, ...place })
}

async function reclaim(sight: Sight, budget: number) {
  const { areas } = sight
  // The price depends on the number of areas held, those in progress included. Past the end of the
  // table there is no row, and nothing is reclaimed.
  const price = tables.AreaCost[areas.length]
  const isAtWork = areas.some(area => area.status === AreaStatus.unlocking)
  if (!price || isAtWork || price.cost > budget || reclaimObstacle(price, sight.standing)) return 0
  const next = Object.values(tables.InitArea).find(area =>
    canReclaim(area, id => areas.find(own => own.areaId === id)),
  )!
  return done(sight.ask(CSProtos.UnlockArea, { areaId: next.id }))
}

/** More trucks, then taps on the weakest one: coins turn into experience. */
async function improveTrucks(sight: Sight, budget: number) {
  const { truckList } = sight.trucks
  if (truckList.length === 0) return 0
  // Past the last price the comparison with undefined is false, and the coins go into taps
  // instead.
  if (PRICES_OF_FURTHER_TRUCKS[truckList.length - 1] <= budget) {
    return done(sight.ask(CSProtos.TruckUnlock, { id: truckList.length + 1 }))
  }
  // toSorted copies, so the list in sight keeps its order.
  const [{ id, lv }] = truckList.toSorted((a, b) => a.lv - b.lv)
  const { click, cost } = tables.Truck[lv + 1]
  // Taps use at most a tenth of the budget: with 90,000 and a cost of 4,000 that makes 2.
  const taps = Math.min(click, TAPS, Math.floor((budget * 0.1) / cost))
  for (let tap = 0; tap < taps; tap++) await sight.ask(CSProtos.TruckUpgrade, { id })
  return taps > 0 ? 2 : 0
}

/** Confirms a building or a piece of land whose time is up. */
export const finishWork: Habit = async (sight, { now }) => {
  // Land goes before buildings, and only one of them is confirmed per call.
  const area = sight.areas.find(({ status, unlockEnd }) => status === AreaStatus.unlocking && unlockEnd <= now)
  const work = sight.state.buildQueueData.find(({ endTime }) => endTime <= now)
  if (area) await sight.ask(CSProtos.UnlockAreaFinish, { areaId: area.areaId })
  else if (work) await sight.ask(CSProtos.BuildFinish, { buildId: work.buildId })
  return area || work ? FINISH_SECONDS : 0
}

const covered = (kind: number, place: Place) =>
  tilesOf(footprint(tables.BuildingDesc[kind], place)).map(tile => indexOf(...tile))

/**
 * Returns the free position nearest to the main house whose whole footprint lies on reclaimed,
 * unoccupied tiles, or undefined if nothing fits. Only direction 0 is tried, and the main house
 * must be among the sites.
 */
function findPlace({ areas, sites }: Sight, kind: number): Place | undefined {
  const reclaimed = new Set(areas.filter(area => area.status === AreaStatus.finish).map(area => area.areaId))
  const taken = new Set(sites.flatMap(site => covered(site.row.building, site)))
  const free = new Set(BUILDABLE.filter(tile => reclaimed.has(grids.areapoint[tile]) && !taken.has(tile)))
  const home = sites.find(site => site.row.building === MAIN_HOUSE)!
  const distance = ({ posX, posY }: Place) => Math.hypot(posX - home.posX, posY - home.posY)
  return Array.from(free, tileOf)
    .map(([posX, posY]) => ({ posX, posY, direction: 0 }))
    .filter(place => covered(kind, place).every(tile => free.has(tile)))
    .sort((a, b) => distance(a) - distance(b))[0]
}

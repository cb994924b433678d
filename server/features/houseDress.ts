/** The room inside the main house: furniture, decoration points and the store that takes them, plans, and visitors. */
import type { Proto } from '../../proto/generated/Proto.ts'
import {
  HouseDressMoneyType,
  isUnlocked,
  KEPT_VISITS,
  LONGEST_PLAN_NAME,
  pointsAnHour,
  ROOM_PLANS,
} from '../../rules/houseDress.ts'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../rules/items.ts'
import { isPlainText } from '../../rules/profile.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'
import { areApart } from './friend/circle.ts'
import { incomeAt, setIncomeTerms, startIncome, takeIncome } from './hourlyIncome.ts'
import { loverOf } from './love/hearts.ts'
import { isForbiddenText } from './profile.ts'

const OFFERS = 9
const OPENING_LEVEL = setting('roomOpeningLevel')
const MOST_REFRESHES = setting('roomMostRefreshes')
const REFRESH_PRICES = setting('roomRefreshPrices')
const REFRESH_ITEM = setting('roomRefreshItem')

const PIECES = Object.values(tables.MainHouseDecoration)
const pieceOf = (id: number) =>
  Object.hasOwn(tables.MainHouseDecoration, id) ? tables.MainHouseDecoration[id] : undefined
/** Wall and floor: everybody has them, and no room is without. */
const BASE = PIECES.filter(piece => piece.money_type === 0).map(piece => piece.id)

interface Room {
  /** What this player has bought; a couple's room has the pieces of both. */
  owned: number[]
  /** One of each type that the residents own. */
  use: number[]
  /** The layout as the player's client knows it: the lover may have changed it since. */
  told?: number[]
  plans: Proto.Dect.PlanData[]
  points: ReturnType<typeof startIncome>
  /** Of that day. */
  shop: { day: number; refreshes: number; offers: Proto.Dect.DectShopData[] }
  /** The latest first. */
  visits: Proto.Dect.VisitData[]
}

export const houseOf = rolePart<Room>('house', ({ now }) => ({
  owned: [...BASE],
  use: [...BASE],
  plans: [],
  points: startIncome(now),
  shop: { day: 0, refreshes: 0, offers: [] },
  visits: [],
}))

export const houseDress: Feature = {
  on: {
    buildingFinished(player, { kind }) {
      if (kind === MAIN_HOUSE) renewRoom(player)
    },
  },

  handlers: {
    DectData(player) {
      renewRoom(player)
      const room = houseOf(player)
      const { refreshes, offers } = shopOf(player)
      noteTold(player, room.use)
      return {
        name: player.role.record.nickName,
        cozy: cozyOf(player),
        dectValue: incomeAt(room.points, player.now),
        refreshCount: refreshes,
        shopList: offers,
        visitList: room.visits,
        dectList: piecesOf(player),
        planList: room.plans,
        useList: room.use,
      }
    },

    DectBuy(player, { id }) {
      if (!isOpen(player)) throw new Refusal('houseLevel')
      const piece = pieceOf(id)
      if (!piece) throw new Refusal('noSuchPiece')
      const pieces = piecesOf(player)
      if (houseOf(player).owned.includes(id)) throw new Refusal('owned')
      if (pieces.includes(id)) throw new Refusal('boughtByLover')
      if (!isUnlocked(piece, pieces)) throw new Refusal('locked')
      if (cozyOf(player) < piece.needcozy) throw new Refusal('comfort')
      const isForCoins = piece.money_type === HouseDressMoneyType.Coin
      const price = { itemNo: isForCoins ? GOLD_ITEM_ID : DIAMOND_ITEM_ID, itemNum: piece.price }
      player.take([price], { orRefuse: isForCoins ? 'coins' : 'diamonds' })
      houseOf(player).owned.push(id)
      if (piece.level === 1) {
        furnish(player, [id])
        noteTold(player, [id])
      }
      renewRoom(player)
      return { id }
    },

    /** Takes only what the player has changed, since the rest may be older than what the lover has saved. */
    DectUse(player, { ids }) {
      if (!isOpen(player)) throw new Refusal('houseLevel')
      const { told = [] } = houseOf(player)
      const chosen = ids.filter(id => !told.includes(id))
      const pieces = piecesOf(player)
      if (!chosen.every(id => pieces.includes(id))) throw new Refusal('notOwned')
      if (oneOfEachType(ids).length < ids.length) throw new Refusal('sameKind')
      if (oneOfEachType([...ids, ...BASE]).length > ids.length) throw new Refusal('noShell')
      const layout = furnish(player, chosen)
      noteTold(player, layout)
      return { ids: layout }
    },

    DectSavePlan(player, { index, planName }) {
      if (!isOpen(player)) throw new Refusal('houseLevel')
      if (index < 1 || index > ROOM_PLANS) throw new Refusal('noPlan')
      // An empty name is the usual one, which the client knows.
      if (planName) checkPlanName(planName)
      renewRoom(player)
      const room = houseOf(player)
      const plan = { index, planName, useList: [...room.use] }
      room.plans = [...room.plans.filter(each => each.index !== index), plan]
      return { plan }
    },

    DectPlanName(player, { index, planName }) {
      const plan = findPlan(player, index)
      checkPlanName(planName)
      plan.planName = planName
      return { index, planName }
    },

    DectUsePlan(player, { index }) {
      const { useList } = findPlan(player, index)
      furnish(player, useList)
      noteTold(player, useList)
      return { index }
    },

    DectRefresh(player) {
      if (!isOpen(player)) throw new Refusal('houseLevel')
      const shop = shopOf(player)
      if (shop.refreshes >= MOST_REFRESHES) throw new Refusal('limit')
      const price = { itemNo: REFRESH_ITEM, itemNum: REFRESH_PRICES[shop.refreshes] }
      player.take([price], { orRefuse: 'cost' })
      shop.refreshes++
      shop.offers = dealOffers(player)
      return { shopList: shop.offers }
    },

    DectShopBuy(player, { id }) {
      if (!isOpen(player)) throw new Refusal('houseLevel')
      const offer = shopOf(player).offers.find(each => each.id === id)
      if (!offer) throw new Refusal('noSuchOffer')
      const { item, limit, price } = tables.DecorationShop[id]
      if (offer.times >= limit) throw new Refusal('limit')
      const { points } = houseOf(player)
      if (incomeAt(points, player.now) < price) throw new Refusal('points')
      takeIncome(points, player.now, price)
      offer.times++
      player.give([{ itemNo: item, itemNum: offer.num }], { changeType: ItemsSource.HouseDressStore })
      return { id, dectValue: incomeAt(points, player.now) }
    },

    DectOtherData(player, { roleId }) {
      if (roleId === player.role.id) throw new Refusal('ownHome')
      const host = player.player(roleId)
      if (!host) throw new Refusal('wrongPlayer')
      if (areApart(player, player.role.id, roleId)) throw new Refusal('notWelcome')
      const name = host.role.record.nickName
      if (!isOpen(host)) return { name }
      renewRoom(host)
      noteVisit(host, player)
      return { name, cozy: cozyOf(host), useList: houseOf(host).use }
    },
  },
}

const isOpen = (player: Player) => mainHouseLevel(player) >= OPENING_LEVEL

/** Whoever lives in the player's room: a couple shares it. */
function residentsOf(player: Player): Player[] {
  const lover = loverOf(player)
  return lover ? [player, lover] : [player]
}

const piecesOf = (player: Player) => [...new Set(residentsOf(player).flatMap(each => houseOf(each).owned))]

const cozyOf = (player: Player) => piecesOf(player).reduce((sum, id) => sum + (pieceOf(id)?.cozy ?? 0), 0)

/** Of several of a type the first. */
function oneOfEachType(ids: readonly number[]) {
  const types = ids.map(id => pieceOf(id)?.type)
  return ids.filter((_, i) => types.indexOf(types[i]) === i)
}

/**
 * Makes the room fit what its residents own: call it for both when a couple has come together, and for both when it has
 * parted. Points until now count by the old comfort.
 */
export function renewRoom(player: Player) {
  const residents = residentsOf(player)
  const pieces = piecesOf(player)
  furnish(
    player,
    residents.flatMap(each => houseOf(each).use),
  )
  const rate = pointsAnHour(tables.DecorationCoin, cozyOf(player))
  for (const each of residents) {
    const room = houseOf(each)
    for (const plan of room.plans) {
      plan.useList = oneOfEachType([...plan.useList.filter(id => pieces.includes(id)), ...BASE])
    }
    setIncomeTerms(room.points, each.now, isOpen(each) ? rate : 0)
  }
}

/**
 * Puts these pieces into the room. Whatever kind they leave out keeps what stood there, or else gets the best piece that
 * a resident owns: a place without one could not be tapped, and so never be furnished again.
 */
function furnish(player: Player, ids: readonly number[]) {
  const pieces = piecesOf(player)
  const owned = [...ids, ...houseOf(player).use].filter(id => pieces.includes(id))
  const layout = oneOfEachType([...owned, ...pieces.sort((a, b) => b - a)]).sort((a, b) => a - b)
  for (const each of residentsOf(player)) houseOf(each).use = [...layout]
  return layout
}

/** Of a kind that is left out the client keeps what it knows. */
function noteTold(player: Player, ids: readonly number[]) {
  const room = houseOf(player)
  room.told = oneOfEachType([...ids, ...(room.told ?? [])])
}

function findPlan(player: Player, index: number) {
  if (!isOpen(player)) throw new Refusal('houseLevel')
  const plan = houseOf(player).plans.find(each => each.index === index)
  if (!plan) throw new Refusal('noPlan')
  return plan
}

function checkPlanName(name: string) {
  if (name === '' || !isPlainText(name)) throw new Refusal('characters')
  if (name.length > LONGEST_PLAN_NAME) throw new Refusal('tooLong')
  if (isForbiddenText(name)) throw new Refusal('badWord')
}

/** Each day has new offers, and its refreshes begin anew. */
function shopOf(player: Player) {
  const { shop } = houseOf(player)
  const day = player.today.number
  if (shop.day !== day && isOpen(player)) Object.assign(shop, { day, refreshes: 0, offers: dealOffers(player) })
  return shop
}

function dealOffers(player: Player): Proto.Dect.DectShopData[] {
  const level = mainHouseLevel(player)
  const rows = Object.values(tables.DecorationShop)
  const pool = Math.max(...rows.map(row => row.house).filter(house => house <= level))
  const left = rows.filter(row => row.house === pool)
  const offers: typeof left = []
  while (offers.length < OFFERS && left.length > 0) {
    const row = player.dice.pick(left, each => each.weight)
    offers.push(...left.splice(left.indexOf(row), 1))
  }
  return offers.map(({ id, num }) => ({ id, num, times: 0 })).sort((a, b) => a.id - b.id)
}

/** One entry a visitor, and none for those who live there. */
function noteVisit(host: Player, visitor: Player) {
  const { id: roleId, record } = visitor.role
  const residents = residentsOf(host)
  if (residents.some(each => each.role.id === roleId)) return
  for (const each of residents) {
    const room = houseOf(each)
    const others = room.visits.filter(visit => visit.roleId !== roleId)
    const visit = { roleId, roleName: record.nickName, time: visitor.now }
    room.visits = [visit, ...others].slice(0, KEPT_VISITS)
  }
}

/**
 * The ranking: short seasons, in which all roles compete by what they harvest or earn. A role takes part from its first
 * look or point on. What it is owed comes by mail, when the role is next opened after the end.
 */
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID, ItemsSource } from '../../rules/items.ts'
import { latestSeason, RankPointType, type Season } from '../../rules/rank.ts'
import { TRUCK_YARD } from '../../rules/truck.ts'
import { FuncEnum, unmetLimit } from '../../rules/unlocking.ts'
import type { PacesetterRewardRow } from '../../tables/generated/Tables.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player, Surroundings } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { buildingsOfKind, mainHouseLevel } from './building/village.ts'
import { findVillager } from './friend/villagers.ts'
import { sendMail } from './mail.ts'
import { isStationOpen } from './train/railway.ts'

declare module '../store/Stored.ts' {
  interface Stored {
    /** By season and type: the paid ranks, best first. Scores only rise, so nobody else can come to belong there. */
    ranking: { places: Place[] }
  }
}

interface Place {
  roleId: number
  score: number
}

interface Entry {
  season: Season
  type: RankPointType
  score: number
  /** By item number: what is too little to earn points yet. */
  rest: Record<number, number>
  /** Rows of `PacesetterReward`. */
  claimed: number[]
  isPrizeSent: boolean
  isClosed: boolean
}

const PRIZE_LETTER = 2
const FORGOTTEN_LETTER = 10012
/** The one column of milestones that the tables have. */
const LEVEL = 1

const MILESTONES = Object.values(tables.PacesetterReward)
const PRIZES = Object.values(tables.PacesetterRankReward)
const PAID_RANKS = Math.max(...PRIZES.map(row => row.sort_end))
/** Those whose prize nobody shares are shown by name. */
const NAMED_RANKS = Math.max(...PRIZES.filter(row => row.sort_start === row.sort_end).map(row => row.sort_end))

export const rankingOf = rolePart<{ entry?: Entry }>('rank', () => ({}))

/** The role's part in the season that runs; else in the last one that it has seen. */
function currentEntry(player: Player) {
  const ranking = rankingOf(player)
  const season = latestSeason(setting('rankSeasons'), player.today, player.now)
  const isRunning = season && player.now <= season.end
  if (isRunning && season.number !== ranking.entry?.season.number && isUnlocked(player)) {
    const type = typeFor(player, season)
    ranking.entry = { season, type, score: 0, rest: {}, claimed: [], isPrizeSent: false, isClosed: false }
  }
  return ranking.entry
}

const isUnlocked = (player: Player) =>
  !unmetLimit(tables.FuncUnlock[FuncEnum.Rank], player.role.record.level, mainHouseLevel(player))

/** The types take turns. Whoever can't have trains or trucks yet competes with his like in the type before. */
function typeFor(player: Player, { number }: Season): RankPointType {
  const types = setting('rankTypes')
  const turns = types.map((_, back) => types[(number - back) % types.length])
  return turns.find(type => canEarn(player, type)) ?? RankPointType.Goods
}

function canEarn(player: Player, type: RankPointType) {
  if (type === RankPointType.Train) return isStationOpen(player)
  return type !== RankPointType.Truck || buildingsOfKind(player, TRUCK_YARD).length > 0
}

function earn(player: Player, type: RankPointType, { itemNo, itemNum }: { itemNo: number; itemNum: number }) {
  const entry = currentEntry(player)
  if (entry?.type !== type || player.now > entry.season.end) return
  const row = Object.values(tables.PacesetterCredits).find(each => each.type === type && each.parameter === itemNo)
  if (!row) return
  const amount = (entry.rest[itemNo] ?? 0) + itemNum
  const points = Math.floor(amount / row.number) * row.credits
  entry.rest[itemNo] = amount % row.number
  if (points === 0) return
  entry.score += points
  climb(player, entry)
  player.push(SCProtos.RankScoreUpdate, { score: entry.score })
}

const keyOf = ({ season, type }: Entry) => `${season.number}-${type}`

const placesOf = ({ records }: Surroundings, entry: Entry) => records.get('ranking', keyOf(entry))?.places ?? []

/** Behind those who had as many points before. */
function climb(player: Player, entry: Entry) {
  const { role, records } = player
  const others = placesOf(player, entry).filter(place => place.roleId !== role.id)
  const ahead = others.filter(place => place.score >= entry.score).length
  if (ahead >= PAID_RANKS) return
  const places = others.toSpliced(ahead, 0, { roleId: role.id, score: entry.score })
  records.set('ranking', keyOf(entry), { places: places.slice(0, PAID_RANKS) })
}

/** From 1; 0 for none. */
const rankOf = (player: Player, entry: Entry) =>
  placesOf(player, entry).findIndex(place => place.roleId === player.role.id) + 1

/** What stands in the way, if anything does. */
function obstacle(entry: Entry | undefined, row: PacesetterRewardRow | undefined) {
  if (!entry || row?.type !== entry.type || row.level !== LEVEL) return 'noSuchReward'
  if (entry.score < row.credits) return 'score'
  return entry.claimed.includes(row.id) ? 'claimed' : undefined
}

function sendPrize(player: Player, entry: Entry) {
  entry.isPrizeSent = true
  const rank = rankOf(player, entry)
  const row = PRIZES.find(each => each.type === entry.type && each.sort_start <= rank && rank <= each.sort_end)
  if (row) sendMail(player, PRIZE_LETTER, itemsOf(row.reward))
}

function close(player: Player, entry: Entry) {
  entry.isClosed = true
  const forgotten = MILESTONES.filter(row => !obstacle(entry, row))
  if (forgotten.length === 0) return
  entry.claimed.push(...forgotten.map(row => row.id))
  sendMail(player, FORGOTTEN_LETTER, itemsOf(forgotten.flatMap(row => row.reward)))
}

export const rank: Feature = {
  catchUp(player, until) {
    const { entry } = rankingOf(player)
    if (!entry || entry.isClosed) return
    if (until > entry.season.end && !entry.isPrizeSent) sendPrize(player, entry)
    if (until > entry.season.closing) close(player, entry)
  },

  on: {
    productionCollected: (player, goods) => earn(player, RankPointType.Goods, goods),

    itemGained(player, item) {
      if (item.itemNo !== GOLD_ITEM_ID) return
      if (item.changeType === ItemsSource.Truck) earn(player, RankPointType.Truck, item)
      if (item.changeType === ItemsSource.Train) earn(player, RankPointType.Train, item)
    },
  },

  handlers: {
    RankData(player) {
      const entry = currentEntry(player)
      if (!entry) return { rankType: RankPointType.Goods }
      const { type, score, claimed } = entry
      const named = placesOf(player, entry).slice(0, NAMED_RANKS)
      return {
        rankType: type,
        buildLevel: LEVEL,
        score,
        myRank: rankOf(player, entry),
        awardList: claimed,
        rankInfo: named.map((place, i) => ({
          rank: i + 1,
          name: findVillager(player, place.roleId)!.nickName,
          ...place,
        })),
      }
    },

    RankDraw(player, { id }) {
      const { entry } = rankingOf(player)
      const reason = obstacle(entry, tables.PacesetterReward[id])
      if (reason) throw new Refusal(reason)
      entry!.claimed.push(id)
      player.give(itemsOf(tables.PacesetterReward[id].reward))
      return { id }
    },
  },
}

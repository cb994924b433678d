/** Achievements: chains of ever larger goals, each with one current goal. What they count runs on along the chain. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AchievementGoal, AchievementState } from '../../rules/achievement.ts'
import { BuildType } from '../../rules/building.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { TaskGoal } from '../../rules/task.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { buildingsOf, mainHouseLevel, rowOf, villageOf } from './building/village.ts'
import { drawsOf } from './card/drawing.ts'
import { circleOf } from './friend/circle.ts'
import { measureOne } from './task/progress.ts'

const FIRST_GOALS = setting('firstAchievements')

type Goal = Proto.Record.RecordData

interface Achievements {
  /** One a chain, as the player knows it. */
  goals: Goal[]
  /** What no other part of the role keeps, by kind of goal. */
  deeds: Partial<Record<AchievementGoal, number>>
  /** Pieces ever made, by product. */
  made: Record<number, number>
  secondsSaved: number
  /** The last one that was counted. */
  day: number
}

const begin = (recordNo: number): Goal => ({ recordNo, recordValue: 0, status: AchievementState.unfinished })

/** Starts with what can still be told of a village that is older than its achievements. */
export const achievementsOf = rolePart<Achievements>('achievements', player => ({
  goals: FIRST_GOALS.map(begin),
  deeds: {
    [AchievementGoal.coinsGained]: player.count(GOLD_ITEM_ID),
    [AchievementGoal.cardsDrawn]: drawsOf(player).paid,
  },
  made: {},
  secondsSaved: 0,
  day: 0,
}))

export const achievement: Feature = {
  on: {
    productionCollected(player, { productNo, itemNum }) {
      const { made } = achievementsOf(player)
      made[productNo] = (made[productNo] ?? 0) + itemNum
    },
    itemGained(player, { itemNo, itemNum }) {
      if (itemNo === GOLD_ITEM_ID) count(player, AchievementGoal.coinsGained, itemNum)
    },
    timeSaved(player, { seconds }) {
      achievementsOf(player).secondsSaved += seconds
    },
    cardsDrawn: (player, drawn) => count(player, AchievementGoal.cardsDrawn, drawn.count),
    treePicked: player => count(player, AchievementGoal.treePickings),
    roadHelped: player => count(player, AchievementGoal.roadHelp),
    dailyTaskDone: player => count(player, AchievementGoal.dailyTasks),
  },

  /** Here, because much is read from the village as it is, and one push tells of all that a request has moved. */
  afterRequest(player) {
    countDay(player)
    const recordList = advance(player)
    if (recordList.length > 0) player.push(SCProtos.AchievementChange, { recordList })
  },

  handlers: {
    AchievementList(player) {
      beginNewChains(player)
      advance(player)
      return { recordList: achievementsOf(player).goals }
    },

    AchievementReward(player, { recordNo }) {
      const row = Object.hasOwn(tables.Record, recordNo) ? tables.Record[recordNo] : undefined
      const goal = row && achievementsOf(player).goals.find(each => tables.Record[each.recordNo].group === row.group)
      if (!goal) throw new Refusal('noSuchGoal')
      if (recordNo < goal.recordNo || goal.status === AchievementState.rewarded) throw new Refusal('claimed')
      if (recordNo > goal.recordNo || goal.status !== AchievementState.finished) throw new Refusal('unfinished')
      if (row.next) Object.assign(goal, { recordNo: row.next, status: AchievementState.unfinished })
      else goal.status = AchievementState.rewarded
      refresh(player, goal)
      player.push(SCProtos.AchievementChange, { recordList: [goal] })
      player.give(itemsOf(row.reward))
      return {}
    },
  },
}

/** Chains that are younger than the role's achievements. */
function beginNewChains(player: Player) {
  const { goals } = achievementsOf(player)
  const begun = new Set(goals.map(({ recordNo }) => tables.Record[recordNo].group))
  goals.push(...FIRST_GOALS.filter(recordNo => !begun.has(tables.Record[recordNo].group)).map(begin))
}

function count(player: Player, goal: AchievementGoal, amount = 1) {
  const { deeds } = achievementsOf(player)
  deeds[goal] = (deeds[goal] ?? 0) + amount
}

/** Only days on which the player was there: other players open a role too. */
function countDay(player: Player) {
  const achievements = achievementsOf(player)
  if (achievements.day === player.today.number) return
  achievements.day = player.today.number
  count(player, AchievementGoal.days)
}

/** Returns the goals that have moved. */
const advance = (player: Player) => achievementsOf(player).goals.filter(goal => refresh(player, goal))

/** A finished goal stays finished, and tells nothing more until it is claimed. */
function refresh(player: Player, goal: Goal): boolean {
  if (goal.status !== AchievementState.unfinished) return false
  const { type, params } = tables.Record[goal.recordNo]
  const [subject, target] = params
  const value = progressOf(player, type, subject)
  if (value === goal.recordValue && value < target) return false
  goal.recordValue = value
  if (value >= target) goal.status = AchievementState.finished
  return true
}

function progressOf(player: Player, goal: AchievementGoal, product: number): number {
  return MEASURES[goal]?.(player, product) ?? achievementsOf(player).deeds[goal] ?? 0
}

/** What the role keeps anyway, or what can be seen in the village. */
const MEASURES: Partial<Record<AchievementGoal, (player: Player, product: number) => number>> = {
  [AchievementGoal.playerLevel]: player => player.role.record.level,
  [AchievementGoal.houseLevel]: mainHouseLevel,
  [AchievementGoal.population]: player => player.role.record.humanLimit,
  [AchievementGoal.pedlarDeals]: player => player.role.record.pedlar,
  [AchievementGoal.truckOrders]: player => player.role.record.truck,
  [AchievementGoal.trainOrders]: player => player.role.record.train,
  [AchievementGoal.areas]: player => measureOne(player, TaskGoal.areas),
  [AchievementGoal.cards]: player => measureOne(player, TaskGoal.cards),
  [AchievementGoal.truckLevel]: player => measureOne(player, TaskGoal.truckLevel),
  [AchievementGoal.friends]: player => circleOf(player, player.role.id).friends.length,
  [AchievementGoal.goodsMade]: (player, product) => achievementsOf(player).made[product] ?? 0,
  [AchievementGoal.minutesSaved]: player => Math.floor(achievementsOf(player).secondsSaved / 60),
  [AchievementGoal.buildings]: player =>
    [...buildingsOf(player), ...villageOf(player).stored].filter(each => isOwnWork(each) && !isDecoration(each)).length,
  [AchievementGoal.decorations]: player =>
    buildingsOf(player).filter(each => isOwnWork(each) && isDecoration(each)).length,
}

interface Standing {
  buildId: number
  buildNo: number
}

/** Finished, and not there from the start. */
const isOwnWork = (building: Standing) => rowOf(building).level > 0 && !(building.buildId in tables.InitBuilding)

const isDecoration = (building: Standing) => rowOf(building).type === BuildType.Decorative

/** Activities that run for a time and then begin anew. The only kind rewards the total of a player's purchases. */
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { ActivityType } from '../../rules/ActivityType.ts'
import type { ExerciseRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { roundAt } from '../game/roundAt.ts'
import { Refusal } from '../Refusal.ts'
import { sendMail } from './mail.ts'

interface Activity {
  startTime: number
  endTime: number
  /** In yuan, since it began. */
  spent: number
  /** Rows of `TotalRecharge`. */
  claimed: number[]
}

const DAYS = 30

const ACTIVITIES = Object.values(tables.Exercise).filter(row => row.type === ActivityType.totalRecharge)

const activitiesOf = rolePart<Record<number, Activity>>('activities', player =>
  Object.fromEntries(ACTIVITIES.map(({ id }) => [id, begin(player)])),
)

function begin(player: Player): Activity {
  const { startTime, endTime } = roundAt(player, DAYS)
  return { startTime, endTime, spent: 0, claimed: [] }
}

function findActivity(player: Player, eid: number) {
  const activity = activitiesOf(player)[eid]
  if (!activity) throw new Refusal('over')
  return activity
}

const rewardsOf = ({ group }: ExerciseRow) => Object.values(tables.TotalRecharge).filter(row => row.group === group)

function sendUnclaimed(player: Player, row: ExerciseRow, { spent, claimed }: Activity) {
  for (const { id, recharge, reward, mail } of rewardsOf(row)) {
    if (spent >= recharge && !claimed.includes(id)) sendMail(player, mail, itemsOf(reward))
  }
}

export const activity: Feature = {
  catchUp(player, until) {
    const activities = activitiesOf(player)
    for (const row of ACTIVITIES) {
      if (until < activities[row.id].endTime) continue
      sendUnclaimed(player, row, activities[row.id])
      activities[row.id] = begin(player)
      const { startTime, endTime } = activities[row.id]
      player.push(SCProtos.ActivityClose, { eid: row.id })
      player.push(SCProtos.ActivityOpen, { eid: row.id, startTime, endTime })
    }
  },

  on: {
    purchased(player, { row }) {
      for (const activity of Object.values(activitiesOf(player))) activity.spent += row.money
    },
  },

  handlers: {
    ActivityData(player) {
      const list = Object.entries(activitiesOf(player)).map(([eid, { startTime, endTime }]) => ({
        eid: Number(eid),
        startTime,
        endTime,
      }))
      return { list }
    },

    TotalRechargeData(player, { eid }) {
      const { spent, claimed } = findActivity(player, eid)
      return { eid, rechargeNum: spent, awardList: claimed }
    },

    ActivityDraw(player, { eid, id }) {
      const { spent, claimed } = findActivity(player, eid)
      const row = rewardsOf(tables.Exercise[eid]).find(each => each.id === id)
      if (!row || spent < row.recharge) throw new Refusal('notReached')
      if (claimed.includes(id)) throw new Refusal('claimed')
      claimed.push(id)
      player.give(itemsOf(row.reward))
      return {}
    },
  },
}

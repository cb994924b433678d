/** The season pass: daily tasks raise a score, and each step of it brings a free and a paid reward. The next season follows at once. */
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { PassType } from '../../rules/pass.ts'
import type { PassRow, PassTimeRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { roundAt } from '../game/roundAt.ts'
import { Refusal } from '../Refusal.ts'
import { sendMail } from './mail.ts'
import { sell } from './recharge/offers.ts'

interface Season {
  endTime: number
  /** The column of its rewards. */
  reward: PassTimeRow['reward']
  score: number
  /** Rows of `Pass`. */
  claimed: number[]
  isBought: boolean
}

const DAYS = 30
/** Whoever does all fifteen tasks of a day has all rewards after 22 days. */
const SCORE_OF_A_TASK = 10
const PASS = 200001
const LETTER = 10011

const ROWS = Object.values(tables.Pass)
const COLUMNS = Object.values(tables.PassTime)

const seasonOf = rolePart<Season>('pass', newSeason)

function newSeason(player: Player): Season {
  const { number, endTime } = roundAt(player, DAYS)
  return { endTime, reward: COLUMNS.at(number % COLUMNS.length)!.reward, score: 0, claimed: [], isBought: false }
}

sell({
  sells: row => row.id === PASS,
  timesBought: player => Number(seasonOf(player).isBought),
  credit(player) {
    seasonOf(player).isBought = true
  },
})

/** What stands in the way, if anything does. */
function obstacle({ score, claimed, isBought }: Season, row: PassRow | undefined) {
  if (!row) return 'noSuchReward'
  if (score < row.conditions) return 'score'
  if (row.type === PassType.pass && !isBought) return 'notBought'
  return claimed.includes(row.id) ? 'claimed' : undefined
}

export const pass: Feature = {
  catchUp(player, until) {
    const season = seasonOf(player)
    if (until < season.endTime) return
    const owed = ROWS.filter(row => !obstacle(season, row)).flatMap(row => row[season.reward])
    if (owed.length > 0) sendMail(player, LETTER, itemsOf(owed))
    Object.assign(season, newSeason(player))
    // By this the client knows that another season has begun.
    player.push(SCProtos.PassScoreUp, { score: 0 })
  },

  on: {
    dailyTaskPaid(player) {
      const season = seasonOf(player)
      season.score += SCORE_OF_A_TASK
      player.push(SCProtos.PassScoreUp, { score: season.score })
    },
  },

  handlers: {
    PassData(player) {
      const { claimed, isBought, endTime, reward, score } = seasonOf(player)
      return { prizeList: claimed, buyFlag: Number(isBought), closeTime: endTime, reward, score }
    },

    PassReward(player, request) {
      const season = seasonOf(player)
      const asked = [...new Set(request.ids)]
      // One that was claimed a moment before doesn't hold up the others.
      const open = asked.filter(id => !season.claimed.includes(id))
      for (const id of open.length > 0 ? open : asked) {
        const reason = obstacle(season, tables.Pass[id])
        if (reason) throw new Refusal(reason)
      }
      season.claimed.push(...open)
      player.give(itemsOf(open.flatMap(id => tables.Pass[id][season.reward])))
      return { ids: open }
    },
  },
}

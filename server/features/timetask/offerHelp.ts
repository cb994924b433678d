/** Counts the time online, and lets a neighbour ask for help at each of the day's marks. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { FuncEnum, unmetLimit } from '../../../rules/unlocking.ts'
import { TUTORIAL_DONE } from '../../../tables/ids.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseLevel } from '../building/village.ts'
import { drawHelp } from './drawHelp.ts'
import { helpOf } from './helpOf.ts'

const MINUTE_MARKS_SETTING = 88
/** Time is added up this seldom so that most heartbeats write nothing. */
const STEP = 60
/** After a longer silence the player was away. */
const LONGEST_STEP = 2 * STEP

export function offerHelp(player: Player) {
  const help = helpOf(player)
  const minutes = tables.Global[MINUTE_MARKS_SETTING].param2.at(help.offered)
  const passed = player.now - help.countedAt
  if (minutes === undefined || passed < STEP || !mayBeAsked(player)) return
  help.countedAt = player.now
  if (passed <= LONGEST_STEP) help.online += passed
  if (help.task || help.online < minutes * 60) return

  help.task = drawHelp(player, help.offered)
  if (!help.task) return
  help.offered++
  player.push(SCProtos.TimeLimitTaskUpdate, { timetask: help.task })
}

function mayBeAsked(player: Player) {
  const { level, guideStep } = player.role.record
  const limit = unmetLimit(tables.FuncUnlock[FuncEnum.TimeLimitTask], level, mainHouseLevel(player))
  return !limit && guideStep >= TUTORIAL_DONE
}

/** Ends every change of a queue or a box: what can go on does, and the player gets the new state. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Player } from '../../game/Player.ts'
import { productionOf } from './linesOf.ts'
import { queueList } from './queueList.ts'
import { runJobs } from './runJobs.ts'
import { startJobs } from './startJobs.ts'

export function settle(player: Player) {
  const production = productionOf(player)
  production.lines = production.lines.filter(({ queue, box }) => queue.length + box.length > 0)
  runJobs(player, player.now)
  // A lucky job ends as it starts.
  if (startJobs(player, player.now)) runJobs(player, player.now)
  player.push(SCProtos.BuildGetProductQueue, queueList(player))
}

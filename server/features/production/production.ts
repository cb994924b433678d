/** Fields and workshops: their queues of jobs, and the boxes in which finished goods wait. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../game/Feature.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding } from '../building/village.ts'
import { addJob, cancelJob, collectGoods, speedUpJob, unlockSlot } from './jobs.ts'
import { findLine, finishedGoodsOf, queueList } from './lines.ts'
import { runJobs, settle, startJobs } from './work.ts'

export const production: Feature = {
  catchUp(player, until) {
    if (runJobs(player, until)) player.push(SCProtos.BuildGetProductQueue, queueList(player))
  },

  on: {
    workersFreed(player) {
      if (startJobs(player, player.now)) settle(player)
    },
  },

  handlers: {
    BuildGetProductQueue: queueList,
    AddProductToQueue: addJob,
    CancelProductQueue: cancelJob,
    BuildCollectProduct: collectGoods,
    BuildUnlockProductSlot: unlockSlot,
    BuildAccelerateProduct: speedUpJob,

    /** Closes the gaps in a box. Collecting doesn't, or cells would move under the finger that sweeps over them. */
    BuildUpdateFinishProduct(player, { buildId }) {
      if (!findBuilding(player, buildId)) throw new Refusal('noBuilding')
      const line = findLine(player, buildId)
      if (!line) return {}
      for (const [index, lot] of line.box.entries()) lot.slot = index + 1
      return { finishProduct: finishedGoodsOf(line) }
    },
  },
}

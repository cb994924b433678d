/** Fields and workshops: their queues of jobs, and the boxes in which finished goods wait. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../game/Feature.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding } from '../building/village.ts'
import { addJob } from './addJob.ts'
import { cancelJob } from './cancelJob.ts'
import { collectGoods } from './collectGoods.ts'
import { findLine } from './linesOf.ts'
import { finishedGoodsOf, queueList } from './queueList.ts'
import { runJobs } from './runJobs.ts'
import { settle } from './settle.ts'
import { speedUpJob } from './speedUpJob.ts'
import { startJobs } from './startJobs.ts'
import { unlockSlot } from './unlockSlot.ts'

const NO_BUILDING = 1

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
      if (!findBuilding(player, buildId)) throw new Refusal(NO_BUILDING)
      const line = findLine(player, buildId)
      if (!line) return {}
      for (const [index, lot] of line.box.entries()) lot.slot = index + 1
      return { finishProduct: finishedGoodsOf(line) }
    },
  },
}

/** Replaces the village's queues and boxes, and names the buildings that have to be drawn anew. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { buildData } from '../../../map/build/buildData.ts'

declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** The ids of the buildings that have changed; there may be none. */
    [EventType.UpdateProductQueue]: number[]
    [EventType.UpdateFinishProduct]: number[]
  }
}

type Boxes = ReturnType<typeof buildData.copyFinishProductMap>

export function applyQueueList({ productQueueList, finishProductList }: Proto.Building.G2C_BuildGetProductQueueList) {
  const oldBoxes = buildData.copyFinishProductMap()
  buildData.setOldBuildQueueMap(buildData.getProductingList())
  buildData.resetProductQueue(productQueueList)
  buildData.resetFinishProduct(finishProductList)
  const boxes = changedBoxes(oldBoxes, buildData.copyFinishProductMap())
  EventManager.sendEvent(EventType.UpdateProductQueue, changedQueues())
  EventManager.sendEvent(EventType.UpdateFinishProduct, boxes)
}

function changedQueues() {
  const emptied = buildData.getOldProductingBuildIDs().filter(buildId => !buildData.getProductQueue(buildId))
  return [...buildData.getProductingBuildIDs().filter(hasQueueChanged), ...emptied]
}

function hasQueueChanged(buildId: number) {
  const before = buildData.getOldProductQueue(buildId) ?? []
  const after = buildData.getProductQueue(buildId) ?? []
  if (before.length !== after.length) return true
  return after.some(({ status, endTime }, i) => status !== before[i].status || endTime !== before[i].endTime)
}

function changedBoxes(before: Boxes, after: Boxes) {
  const buildIds = new Set([...before.keys(), ...after.keys()])
  return [...buildIds].filter(buildId => before.get(buildId)?.length !== after.get(buildId)?.length)
}

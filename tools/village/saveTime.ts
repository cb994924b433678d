/** Speed-ups from the bag, for the main house and for goods that a task waits for. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { ProductQueueType } from '../../rules/production.ts'
import { AccelerateType, secondsSaved, UseType } from '../../rules/speedUp.ts'
import { TaskGoal } from '../../rules/task.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

/**
 * Spends speed-up items first on the work running at the main house, then on queued products that
 * a production task asks for. The server's time is asked once, and every remaining span is counted
 * from it. itemsFor turns such a span into a list of items, and an empty list means that no
 * request is sent.
 */
export async function saveTime(sight: Sight) {
  const { systemTime: now } = await sight.ask(CSProtos.SystemTime, {})
  const home = sight.sites.find(({ row }) => row.building === MAIN_HOUSE)!
  const work = sight.workAt(home.buildId)
  const forHome = work && itemsFor(sight, AccelerateType.Building, work.endTime - now)
  if (forHome?.length) {
    await sight.ask(CSProtos.BuildAccelerate, { buildId: home.buildId, type: UseType.Item, itemList: forHome })
  }
  const wished = sight.wishes(TaskGoal.productions).map(({ subject }) => subject)
  for (const { buildId, productNo, status, endTime } of sight.production.productQueueList) {
    const isWished = status === ProductQueueType.producing && wished.includes(productNo)
    // Entries that aren't being produced, or that no task names, get an empty list and so use up
    // no items.
    const itemList = isWished ? itemsFor(sight, AccelerateType.Produce, endTime - now) : []
    if (itemList.length > 0) await sight.ask(CSProtos.BuildAccelerateProduct, { buildId, type: UseType.Item, itemList })
  }
}

/** The longest first, without wasting any. */
function itemsFor(sight: Sight, target: AccelerateType, seconds: number): Proto.Common.Item[] {
  const items = [...sight.stock]
    .map(([itemNo, held]) => ({ itemNo, held, saved: secondsSaved(tables.Item[itemNo], target) }))
    .filter(({ held, saved }) => held > 0 && saved > 0)
    .sort((a, b) => b.saved - a.saved)
  const chosen: Proto.Common.Item[] = []
  for (const { itemNo, held, saved } of items) {
    // Rounding down keeps the time saved within what is left, and an end that has already passed
    // counts as 0. With 4000 seconds left, two items of 3600 and five of 300, it takes one of each
    // and leaves 100 seconds to run.
    const itemNum = Math.min(held, Math.floor(Math.max(0, seconds) / saved))
    seconds -= itemNum * saved
    if (itemNum > 0) chosen.push({ itemNo, itemNum })
  }
  return chosen
}

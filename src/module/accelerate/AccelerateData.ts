/** The ways to speed a job up that the bag allows, and what the guide reads of the speed-up window. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { BagData } from '../bag/BagData.ts'
import { ItemType } from '../bag/BagDefine.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { type AccelerateOption, AccelerateType } from './AccelerateDefine.ts'

const SHORTEST_FIRST = 1
const LONGEST_FIRST = -1

class SpeedUpModel {
  /** The window writes both whenever it shows. */
  accelerateType = AccelerateType.None
  accelerateEndTime = 0

  init() {}

  /** Diamonds; then, if the bag has anything for it, the quick use and each stack. */
  getAccelerateDatas(type: AccelerateType, endTime: number): AccelerateOption[] {
    const stacks = candidates(type, SHORTEST_FIRST)
    const items = [{ itemNo: DIAMOND_ITEM_ID }, ...(stacks.length > 0 ? [null, ...stacks] : [])]
    return items.map(item => ({ type, endTime, item }))
  }

  /** What the quick use spends: as much as fits into the time left, or else the one item that wastes least. */
  getUseItems(type: AccelerateType, endTime: number): Proto.Common.Item[] {
    const chosen: Proto.Common.Item[] = []
    let left = endTime - TimeManager.serverTime
    for (const stack of candidates(type, LONGEST_FIRST)) {
      const itemNum = Math.min(stack.itemNum, Math.floor(left / secondsOf(stack)))
      if (itemNum <= 0) continue
      chosen.push({ itemNo: stack.itemNo, itemNum })
      left -= itemNum * secondsOf(stack)
    }
    if (chosen.length > 0) return chosen
    const [shortest] = candidates(type, SHORTEST_FIRST)
    return shortest ? [{ itemNo: shortest.itemNo, itemNum: 1 }] : []
  }

  /** In seconds. */
  getSaving(items: readonly Proto.Common.Item[]) {
    return items.reduce((sum, item) => sum + secondsOf(item) * item.itemNum, 0)
  }
}

const secondsOf = ({ itemNo }: { itemNo: number }) => mainData.getItemSpeedUpTime(itemNo)

/** The target's own items come before the common ones. */
function candidates(type: AccelerateType, order: number) {
  const own = type === AccelerateType.Area ? AccelerateType.Building : type
  return [...new Set([own, AccelerateType.Common])].flatMap(subtype =>
    [...BagData.getItemsByType(ItemType.Use, subtype)].sort((a, b) => order * (secondsOf(a) - secondsOf(b))),
  )
}

export const AccelerateData = new SpeedUpModel()

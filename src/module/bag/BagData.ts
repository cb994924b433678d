/** The player's bag: currencies, materials and everything else that no building produces. Only `applyPushes` writes it. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { playerInfo } from '../main/playerInfo.ts'
import { ItemType, TabType } from './BagDefine.ts'
import { ItemContainer, type Stack } from './ItemContainer.ts'

class Bag extends ItemContainer {
  intBagData(stacks: readonly Stack[]) {
    this.init()
    this.update(stacks)
  }

  updateBagData(entries: readonly Stack[]) {
    this.update(entries)
  }

  getCapcity() {
    return playerInfo.bag.value
  }

  getIsFull() {
    return this.getTotalCount() >= this.getCapcity()
  }

  /** The cells of the bag's window, which never shows currencies. */
  getItemsByTab(tab: TabType, padded = false) {
    const lists = tab === TabType.All ? [...this.byType] : []
    return this.asCells(
      lists.flatMap(([type, stacks]) => (type === ItemType.Currency ? [] : stacks)),
      padded,
    )
  }

  /** Without a subtype this is the bag's own list. */
  getItemsByType(type: number, subtype = 0, sorted = false): readonly Stack[] {
    const held = this.byType.get(type)
    if (!held) {
      Log.e(`this kind of item is not exit, item type is ${type}`)
      return []
    }
    const stacks =
      subtype > 0
        ? held.filter(({ itemNo }) => ConfigManager.getConfigByKey('Item', itemNo)?.subtype === subtype)
        : held
    return sorted ? stacks.sort(this.sort) : stacks
  }
}

export const BagData = new Bag()

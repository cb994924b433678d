/** Shows the stacks of bag or storehouse in a list of cells; a tap on one opens its description. */

import { ItemPackType } from '../../../rules/items.ts'
import { WinType } from '../../core/Define.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { List } from '../../gui/index.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import type { Stack } from './ItemContainer.ts'

export class StackList {
  private stacks: readonly (Stack | undefined)[] = []

  constructor(
    private readonly list: List<ItemGrid>,
    private readonly packType: ItemPackType,
  ) {
    list.renderItem = (index, cell) => this.fill(cell, this.stacks[index])
  }

  show(stacks: readonly (Stack | undefined)[]) {
    this.stacks = stacks
    this.list.numItems = stacks.length
  }

  /** So that the next showing begins at the top, without first filling the cells where the last one ended. */
  clear() {
    this.show([])
    this.list.scrollTo(0)
  }

  private fill(cell: ItemGrid, stack?: Stack) {
    if (!stack) {
      cell.itemIcon = ''
      return cell.resetItem()
    }
    cell.setItemByItemNo(stack.itemNo, stack.itemNum)
    cell.uId = stack.itemId
    // Its layer would open a second one for a double tap.
    cell.touchCallback = () => once(this, () => this.describe(cell))
  }

  private describe(cell: ItemGrid) {
    const { x, y } = cell.rectIn()
    const stack = { itemId: cell.uId, type: this.packType, pos: { x, y } }
    UIManager.openWin(WinType.ItemDesc, this.packType === ItemPackType.Storehouse ? { ...stack, isShow: true } : stack)
  }
}

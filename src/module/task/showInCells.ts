/** Fills a list of item cells with a reward. */
import type { List } from '../../gui/index.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import type { Amounts } from './taskDefine.ts'

export function showInCells(list: List<ItemGrid>, reward: Amounts) {
  list.renderItem = (index, cell) => cell.setItemByItemNo(reward[index].id, reward[index].num)
  list.numItems = reward.length
}

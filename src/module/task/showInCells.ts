/** Fills a list of item cells with a reward. */
import type { List } from '../../gui/index.ts'
import type { UI_ItemGrid } from '../../ui/Common/UI_ItemGrid.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import type { Amounts } from './taskDefine.ts'

export function showInCells(list: List<UI_ItemGrid>, reward: Amounts) {
  list.renderItem = (index, cell) => (cell as ItemGrid).setItemByItemNo(reward[index].id, reward[index].num)
  list.numItems = reward.length
}

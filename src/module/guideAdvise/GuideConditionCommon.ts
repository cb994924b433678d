/** What a stage of the guide waits for by the fields of its own row. */
import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BagData } from '../bag/BagData.ts'
import { mainData } from '../main/mainData.ts'
import { ItemPackType } from '../main/mainDefine.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { taskData } from '../task/taskData.ts'

/** In the order in which they are asked. */
export const GuideConditionCommon = {
  playerLv: ({ player_lv }: GuideExRow) => mainData.playerInfo.level.value >= player_lv,
  mainHouseLv: ({ house_lv }: GuideExRow) => buildData.getBuildMainHouseLv() >= house_lv,
  topWin: ({ top_win }: GuideExRow) => isOnTop(top_win || '0'),
  item: ({ item }: GuideExRow) => item.every(({ id, num }) => heldOf(id) >= num),
  task: ({ task }: GuideExRow) => task.every(({ id, state }) => stateOf(id) === state),
}

/** The window's number, or the name of its content; "0" is any. */
function isOnTop(name: string) {
  const type = /^\d/.test(name) ? Number.parseInt(name, 10) : UIManager.getWinId(name)
  if (type === 0) return true
  return !!type && UIManager.isTopWin(type) && !!UIManager.getWin(type)?.isWinVisible()
}

/** In all stacks. */
function heldOf(itemNo: number) {
  const packType = mainData.getItemConf(itemNo)?.pack_type
  if (packType === ItemPackType.Bag) return BagData.getItemCountByItemNo(itemNo, true)
  if (packType === ItemPackType.Storehouse) return StorehouseData.getItemCountByItemNo(itemNo, true)
  Log.e('pack type error:', packType)
  return 0
}

function stateOf(taskNo: number) {
  const task = taskData.getTask(taskNo)
  return task && taskData.getTaskState(task)
}

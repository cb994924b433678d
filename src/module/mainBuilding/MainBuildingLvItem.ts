/** A building with its name, in the window of the main house's new level. */
import { BuildType } from '../../../rules/building.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { Log } from '../../core/Log.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_MainBuildingLvItem } from '../../ui/MainBuilding/UI_MainBuildingLvItem.ts'
import { type MainUnlock, MainUnlockType } from './MainBuildingDefine.ts'

export class MainBuildingLvItem extends BaseComp(UI_MainBuildingLvItem) {
  setData(entry?: MainUnlock | null) {
    if (entry) showUnlock(this, entry)
  }
}

type Cell = Pick<UI_MainBuildingLvItem, 'm_ctrlState' | 'm_ctrlType' | 'm_loaderIcon' | 'm_txtName' | 'm_txtCount'>

/** One thing that a level of the main house brings; the upgrade page has the same cells. */
export function showUnlock(cell: Cell, { id, param, type }: MainUnlock) {
  const row = buildData.getBuildingConf(id)
  if (!row) return Log.e('获取不到主屋配置')
  const other = row.type === BuildType.Productive ? 'Productive' : 'none'
  cell.m_ctrlState.selectedPage = row.type === BuildType.Material ? 'Material' : other
  cell.m_ctrlType.selectedIndex = type
  cell.m_loaderIcon.url = BUILD_ICON_PATH + row.icon
  cell.m_txtName.text = type === MainUnlockType.Level ? `${row.name} ${CommonText.Tips.level.format(param)}` : row.name
  cell.m_txtCount.text = type === MainUnlockType.Count ? `+${param}` : ''
}

/** Which tabs a building has, and how the open one is marked. */
import type { BuildingRow } from '../../../../tables/generated/Tables.ts'
import { BUILD_NO_MAINHOUSE, BuildType } from '../../../map/build/buildDefine.ts'
import type { UI_BuildingWin } from '../../../ui/Building/UI_BuildingWin.ts'
import { BuildingType } from '../BuildingDefine.ts'

export function tabStripOf({ type, building }: BuildingRow) {
  if (type === BuildType.Productive || type === BuildType.Material) return 'show'
  return building === BUILD_NO_MAINHOUSE ? 'MainShow' : 'hide'
}

/** Its button takes no taps, but keeps its colours. */
export function markTab({ m_btnProduce, m_btnUp, m_btnDress }: UI_BuildingWin, tab: BuildingType) {
  const open = tab === BuildingType.Produce ? m_btnProduce : tab === BuildingType.Dress ? m_btnDress : m_btnUp
  for (const button of [m_btnProduce, m_btnUp, m_btnDress]) {
    button.selected = button === open
    button.enabled = button !== open
    button.grayed = false
  }
}

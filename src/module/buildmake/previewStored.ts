/** Puts a stored building under the preview, on a free place. It leaves the store only when the player confirms. */
import { MapMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { buildmakeData } from './buildmakeData.ts'
import { findPlacement } from './findPlacement.ts'

export function previewStored(buildId: number, onLeave?: () => void) {
  const row = buildmakeData.getStoredRow(buildId)
  if (!row) return
  const isEditing = mapMgr.modes.MapMode === MapMode.changeLayout
  // The tiles of a building in hand would count as free.
  if (isEditing) mapMgr.modes.destroyLayoutBuild()
  const placement = findPlacement(row.building, { onLeave })
  if (!placement) return
  if (!isEditing) mapMgr.modes.enterChangeLayout()
  mapMgr.modes.changeLayoutBuild(buildId, row.id, placement)
}

/** Slides the map until a building stands in the window's frame. */
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { viewPosBelow } from '../../../map/mgr/MapSlides.ts'
import type { UI_BuildingWin } from '../../../ui/Building/UI_BuildingWin.ts'

/** About, at scale 1. A low frame gets less of a close-up, so that the roof stays in it. */
const heightOf = ({ width, height } = { width: 1, height: 1 }) => 100 + 32 * (width + height)

export function slideIntoFrame(view: UI_BuildingWin, buildId: number) {
  const viewPos = viewPosBelow(view.m_maskimg)
  const building = buildCtrl.getBuildObject(buildId)
  const maxScale = Math.max(1, view.m_hole.height / heightOf(building?.tileSize))
  // Trays and bubbles would cover the building, and the window says the same.
  mapMgr.slides.slipMapTo(building, null, { viewPos, isScale: true, isHideUI: true, maxScale })
}

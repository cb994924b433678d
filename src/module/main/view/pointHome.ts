/** Shows the arrow to the main house while the house is not in the middle of the screen. */
import { convertVec2 } from '../../../core/utils/geometry.ts'
import { Screen } from '../../../engine/index.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import type { UI_Navigation } from '../../../ui/Main/UI_Navigation.ts'
import { pointerPlace } from './pointerPlace.ts'

/**
 * Converts the middle of the main house to view coordinates, asks pointerPlace for a spot and an
 * angle, and moves the arrow there. It works once per call, so it has to run again after the map
 * has moved.
 */
export function pointHome(pointer: UI_Navigation) {
  const house = buildCtrl.getBuildObject(buildData.getBuildMainHouseData()?.buildId ?? 0)
  if (!house || !pointer.parent) return
  const { anchorPoint, toMiddle } = house
  const middle = mapMgr.camera.convertPixelToViewPos({ x: anchorPoint.x + toMiddle.x, y: anchorPoint.y + toMiddle.y })
  const place = pointerPlace(middle, Screen)
  pointer.visible = !!place
  if (!place) return
  const { x, y } = pointer.parent.toLocal(convertVec2(place.point))
  // Half the size is taken off so that the arrow's middle lands on the point: 300 with a width of
  // 80 gives 260.
  pointer.x = x - pointer.width / 2
  pointer.y = y - pointer.height / 2
  pointer.m_arrow.angle = place.angle
}

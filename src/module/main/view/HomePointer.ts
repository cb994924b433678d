/** The arrow to the main house, which shows while the house is not in the middle of the screen. */
import { convertVec2, linePolygon } from '../../../core/utils/geometry.ts'
import { type Point, rectsIntersect, Screen } from '../../../engine/index.ts'
import type { View } from '../../../gui/index.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import type { UI_Navigation } from '../../../ui/Main/UI_Navigation.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { FuncEnum, JumpType } from '../mainDefine.ts'

/** Of the screen's width and height, to each side of its centre. */
const REACH = 0.3
/** It stands out beyond the button. */
const ARROW_LENGTH = 24

export class HomePointer {
  constructor(
    private readonly pointer: UI_Navigation,
    private readonly offers: View,
    private readonly tools: View,
  ) {
    pointer.onTap = () => jumptoCtrl.jumpToByType(JumpType.FocusBuild, BUILD_NO_MAINHOUSE)
  }

  placeNavigation() {
    const { pointer } = this
    const place = mainCtrl.checkFuncMatchCondition(FuncEnum.Navigation) ? placeToHouse() : undefined
    pointer.visible = !!place
    if (!place || !pointer.parent) return
    const { x, y } = pointer.parent.toLocal(convertVec2(place.point))
    pointer.x = x - pointer.width / 2
    pointer.y = y - pointer.height / 2
    pointer.m_arrow.angle = place.angle
    this.makeWay()
  }

  /** Offers stand where its way ends on the right, tools and the current task where it ends below. */
  private makeWay() {
    const { pointer, offers, tools } = this
    const column = this.coveredPart(offers)
    if (column) pointer.x = column.x - pointer.width - ARROW_LENGTH
    const corner = this.coveredPart(tools)
    if (corner) pointer.y = corner.y - pointer.height - ARROW_LENGTH
  }

  private coveredPart(view: View) {
    if (!view.shown) return undefined
    const rect = view.rectIn(this.pointer.parent!)
    return rectsIntersect(rect, this.pointer) ? rect : undefined
  }
}

function placeToHouse() {
  const house = buildCtrl.getBuildObject(buildData.getBuildMainHouseData()?.buildId ?? 0)
  if (!house) return undefined
  const { anchorPoint, toMiddle } = house
  const middle = mapMgr.camera.convertPixelToViewPos({ x: anchorPoint.x + toMiddle.x, y: anchorPoint.y + toMiddle.y })
  return pointerPlace(middle, Screen)
}

/** Points have y upwards; the angle counts degrees clockwise from straight up. Nothing for a target in the middle. */
export function pointerPlace(target: Point, { width, height }: { width: number; height: number }) {
  const centre = { x: width / 2, y: height / 2 }
  const corner = (x: number, y: number) => ({ x: centre.x + x * REACH * width, y: centre.y + y * REACH * height })
  const point = linePolygon(centre, target, [corner(-1, 1), corner(-1, -1), corner(1, -1), corner(1, 1)])
  if (!point) return undefined
  // Along the whole way, so that a target just beyond the edge has a direction too.
  const angle = (Math.atan2(target.x - centre.x, target.y - centre.y) * 180) / Math.PI
  return { point, angle: point.x === target.x && point.y === target.y ? -90 : angle }
}

/** The arrow to the main house, which shows while the house is not in the middle of the screen. */
import { TimerManager } from '../../../core/TimerManager.ts'
import { convertVec2, linePolygon } from '../../../core/utils/geometry.ts'
import { type Point, type Rect, Screen } from '../../../engine/index.ts'
import { View } from '../../../gui/index.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import type { UI_Navigation } from '../../../ui/Main/UI_Navigation.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum, JumpType } from '../mainDefine.ts'

/** Of the screen's width and height, to each side of its centre. */
const REACH = 0.3
/** It stands out beyond the button. */
const ARROW_LENGTH = 24

export class HomePointer {
  private readonly pointer: UI_Navigation
  /** Whatever else on the main screen takes touches. */
  private readonly buttons: View[]
  /** Where its middle can't be. Worked out once until a button changes: the map tells of every step. */
  private taken?: Rect[]

  constructor(screen: UI_MainView, timerOwner: object) {
    this.pointer = screen.m_navigation
    this.pointer.onTap = () => jumptoCtrl.jumpToByType(JumpType.FocusBuild, BUILD_NO_MAINHOUSE)
    const parts = [...partsOf(screen)].filter(part => part !== this.pointer)
    this.buttons = parts.filter(part => part.opaque)
    // They come, go and close up at any time. Their places are known once the layout has run.
    const lookAgain = () => {
      this.taken = undefined
      TimerManager.unscheduleForTarget(timerOwner, this.placeNavigation)
      TimerManager.scheduleOnceByFrame(this.placeNavigation, timerOwner)
    }
    for (const part of parts) for (const change of ['shown', 'hidden', 'moved']) part.on(change, lookAgain)
  }

  readonly placeNavigation = () => {
    const { pointer } = this
    const place = mainData.isFuncUnlock(FuncEnum.Navigation) ? placeToHouse() : undefined
    pointer.visible = !!place
    if (!place || !pointer.parent) return
    const [wanted, middle] = [place.point, mapMgr.camera.viewCenter].map(point =>
      pointer.parent!.toLocal(convertVec2(point)),
    )
    this.taken ??= this.takenPlaces()
    const { x, y } = freePlace(wanted, middle, this.taken)
    pointer.x = x - pointer.width / 2
    pointer.y = y - pointer.height / 2
    pointer.m_arrow.angle = place.angle
  }

  private takenPlaces() {
    const { pointer, buttons } = this
    const [besides, above] = [pointer.width / 2 + ARROW_LENGTH, pointer.height / 2 + ARROW_LENGTH]
    return buttons
      .filter(button => button.shown)
      .map(button => {
        const { x, y, width, height } = button.rectIn(pointer.parent!)
        return { x: x - besides, y: y - above, width: width + 2 * besides, height: height + 2 * above }
      })
  }
}

/** The views in it, down to those that take touches. */
function* partsOf(view: View): Generator<View> {
  for (const child of view.children) {
    if (!(child instanceof View)) continue
    yield child
    if (!child.opaque) yield* partsOf(child)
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

/** The first point on the way to the middle that lies in none of the rectangles. */
export function freePlace(wanted: Point, middle: Point, taken: readonly Rect[]): Point {
  const [dx, dy] = [middle.x - wanted.x, middle.y - wanted.y]
  const isInside = (at: number, start: number, length: number) => at > start && at < start + length
  /** The share of the way at which it leaves the rectangle. */
  const exit = ({ x, y, width, height }: Rect) =>
    Math.min(
      dx ? (x + (dx > 0 ? width : 0) - wanted.x) / dx : Infinity,
      dy ? (y + (dy > 0 ? height : 0) - wanted.y) / dy : Infinity,
    )
  let share = 0
  const here = () => ({ x: wanted.x + dx * share, y: wanted.y + dy * share })
  for (let left = [...taken]; share < 1; ) {
    const { x, y } = here()
    const under = left.find(rect => isInside(x, rect.x, rect.width) && isInside(y, rect.y, rect.height))
    if (!under) break
    // A way that has left a rectangle never comes back to it.
    left = left.filter(rect => rect !== under)
    share = Math.min(1, exit(under))
  }
  return here()
}

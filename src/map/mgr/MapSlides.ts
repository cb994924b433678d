/** Slides the view to a building, a person or an area, with touch turned off meanwhile. */
import { TILE_H, TILE_W, toPixel } from '../../../map/geometry.ts'
import { Log } from '../../core/Log.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { guarded, type Point, Screen, tween } from '../../engine/index.ts'
import { arrangeNow, type View } from '../../gui/index.ts'
import { notePlace } from '../../module/friendManor/notePlace.ts'
import { areaData } from '../area/areaData.ts'
import type { Size } from '../mapDefine.ts'
import type { MapCamera } from './MapCamera.ts'
import type { MapForeground, Subjects } from './MapForeground.ts'
import type { MapLayers } from './MapLayers.ts'
import type { MapModes } from './MapModes.ts'
import type { MapTouch } from './MapTouch.ts'
import { viewLimits } from './viewLimits.ts'

/** A building object (it has a `tileSize`), a person object, or the id of an area. */
type SlideTarget = { tileX: number; tileY: number; tileSize?: Size } | number

export interface SlideOptions {
  /** Seconds on the way, and seconds of rest before the callback. */
  time?: number
  delayTime?: number
  /** Where on the screen the target arrives; the middle, if not given. */
  viewPos?: Point
  /** Zooms in on arrival, and hides the widgets: `recoverMapScale` takes both back. */
  isScale?: boolean
  isHideUI?: boolean
  /** Nothing covers them until `recoverMapScale`. */
  subjects?: Subjects
  /** Limits the zoom, for a target that must fit into a frame. */
  maxScale?: number
  /** The callback opens a window: not if the player has gone to another one or another place on the way. */
  opens?: boolean
}

const CLOSE_UP = 2
const BELOW_MARK = 20
const SLIDE_SECONDS = 0.4
const ZOOM_STEPS = 3
const TOUCH_AGAIN_SECONDS = 0.05

export class MapSlides {
  /** The one that steers. An earlier slide that is still under way only calls back. */
  private slide?: object
  /** A window that closes before its slide has ended must not leave the map zoomed in. */
  private wantsCloseUp = false

  constructor(
    private readonly layers: MapLayers,
    private readonly camera: MapCamera,
    private readonly touch: MapTouch,
    private readonly modes: MapModes,
    private readonly foreground: MapForeground,
  ) {}

  slipMapTo(target: SlideTarget | null | undefined, callback?: (() => void) | null, options?: SlideOptions | null) {
    const node = this.layers.mapNode
    const goal = target === undefined || target === null ? undefined : slideGoal(target)
    if (!node || !goal) {
      Log.w('The map cannot slide to', target)
      return callback?.()
    }
    const { time, delayTime = 0, viewPos, isScale, isHideUI, maxScale = Infinity, opens, subjects } = options ?? {}
    const isStillHere = notePlace(this.modes)
    this.touch.disableMapTouch()
    if (isHideUI && this.layers._uiLayer) this.layers._uiLayer.active = false
    if (subjects) this.foreground.clearFor(subjects)
    const from = this.camera.convertPixelToViewPos(goal.point)
    const slide = tween(node)
    const steer = (share: number) => {
      const to = viewPos ?? this.camera.viewCenter
      const onTheWay = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share }
      if (this.slide === slide) this.camera.pin(goal.point, onTheWay)
    }
    const arrive = () => {
      steer(1)
      const isAwaited = !opens || (this.slide === slide && isStillHere())
      if (isAwaited) guarded(callback ?? undefined)
      if (this.slide !== slide) return
      // It is the opened window that takes the zoom back.
      if (isScale && isAwaited) this.zoomInSteps({ ...goal, scale: Math.min(goal.scale, maxScale) }, viewPos)
      // The timer is the slide's own: a window that opens now cancels those of the map.
      TimerManager.scheduleOnce(() => this.slide === slide && this.touch.enableMapTouch(), slide, TOUCH_AGAIN_SECONDS)
    }
    this.slide = slide
    this.wantsCloseUp = !!isScale
    slide
      .during(time || SLIDE_SECONDS, steer)
      .wait(delayTime)
      .call(arrive)
      .start()
  }

  recoverMapScale() {
    this.wantsCloseUp = false
    this.camera.scaleMap(1)
    this.touch.enableMapTouch()
    if (this.layers._uiLayer) this.layers._uiLayer.active = true
    this.foreground.restore()
  }

  forget() {
    this.slide = undefined
  }

  /** Each step aims anew: near the edge, the limits of the wider view have kept the target from its place. */
  private zoomInSteps({ point, scale }: { point: Point; scale: number }, pivot = this.camera.viewCenter) {
    const step = (scale - this.camera.scale) / ZOOM_STEPS
    const zoom = () => {
      const view = { width: Screen.width, height: Screen.height, scale: this.camera.scale + step }
      if (this.wantsCloseUp) this.camera.pin(point, viewLimits.reach(point, pivot, view), view.scale)
    }
    this.touch.slip(zoom, ZOOM_STEPS)
  }
}

/** Where the map brings what a window shows through its frame: a point of the view, just below the window's mark. */
export function viewPosBelow(mark: View) {
  arrangeNow()
  const { x, y } = mark.rectIn()
  return { x, y: Screen.height - y - BELOW_MARK }
}

/** A point of the map, and the scale at which what is there is seen best. */
function slideGoal(target: SlideTarget): { point: Point; scale: number } | undefined {
  if (typeof target === 'number') {
    const tile = areaData.getInitAreaConf(target)?.ui_tile_pos
    return tile && { point: bottomCorner(tile[0], tile[1]), scale: CLOSE_UP }
  }
  const corner = bottomCorner(target.tileX, target.tileY)
  if (!target.tileSize) return { point: corner, scale: CLOSE_UP }
  const { width, height } = target.tileSize
  const middle = { x: corner.x + ((height - width) * TILE_W) / 4, y: corner.y + ((width + height) * TILE_H) / 4 }
  return { point: middle, scale: 2.15 - 0.15 * Math.min(width, height) }
}

const bottomCorner = (x: number, y: number) => toPixel(x + 1, y + 1)

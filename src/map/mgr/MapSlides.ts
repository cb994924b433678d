/** The part of `mapMgr` that slides the view to a building, a person or an area, with touch turned off meanwhile. */
import { Log } from '../../core/Log.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { guarded, type Point, tween } from '../../engine/index.ts'
import { type SlideTarget, slideGoal } from './camera/slideGoal.ts'
import { viewLimits } from './camera/viewLimits.ts'
import { MapTouch } from './MapTouch.ts'

export interface SlideOptions {
  /** Seconds on the way, and seconds of rest before the callback. */
  time?: number
  delayTime?: number
  /** Where on the screen the target arrives; the middle, if not given. */
  viewPos?: Point
  /** Zooms in on arrival, and hides the widgets: `recoverMapScale` takes both back. */
  isScale?: boolean
  isHideUI?: boolean
  /** Limits the zoom, for a target that must fit into a frame. */
  maxScale?: number
}

const SLIDE_SECONDS = 0.4
const ZOOM_STEPS = 3
const TOUCH_AGAIN_SECONDS = 0.05

export class MapSlides extends MapTouch {
  /** The one that steers. An earlier slide that is still under way only calls back. */
  private slide?: object
  /** A window that closes before its slide has ended must not leave the map zoomed in. */
  private wantsCloseUp = false

  slipMapTo(target: SlideTarget | null | undefined, callback?: (() => void) | null, options?: SlideOptions | null) {
    const node = this.mapNode
    const goal = target === undefined || target === null ? undefined : slideGoal(target)
    if (!node || !goal) {
      Log.w('The map cannot slide to', target)
      return callback?.()
    }
    const { time, delayTime = 0, viewPos, isScale, isHideUI, maxScale = Infinity } = options ?? {}
    this.disableMapTouch()
    if (isHideUI && this._uiLayer) this._uiLayer.active = false
    const from = this.convertPixelToViewPos(goal.point)
    const slide = tween(node)
    const steer = (share: number) => {
      const to = viewPos ?? this.viewCenter
      const onTheWay = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share }
      if (this.slide === slide) this.pin(goal.point, onTheWay)
    }
    const arrive = () => {
      steer(1)
      guarded(callback ?? undefined)
      if (this.slide !== slide) return
      if (isScale) this.zoomInSteps({ ...goal, scale: Math.min(goal.scale, maxScale) }, viewPos)
      // The timer is the slide's own: a window that opens now cancels those of the map.
      TimerManager.scheduleOnce(() => this.slide === slide && this.enableMapTouch(), slide, TOUCH_AGAIN_SECONDS)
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
    this.scaleMap(1)
    this.enableMapTouch()
    if (this._uiLayer) this._uiLayer.active = true
  }

  protected forgetSlide() {
    this.slide = undefined
  }

  /** Each step aims anew: near the edge, the limits of the wider view have kept the target from its place. */
  private zoomInSteps({ point, scale }: { point: Point; scale: number }, pivot = this.viewCenter) {
    const step = (scale - this.scale) / ZOOM_STEPS
    const zoom = () => {
      const view = { ...this._curViewSize, scale: this.scale + step }
      if (this.wantsCloseUp) this.pin(point, viewLimits.reach(point, pivot, view), view.scale)
    }
    TimerManager.scheduleByFrame(zoom, this, ZOOM_STEPS)
  }
}

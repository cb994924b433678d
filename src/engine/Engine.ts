/** Starts the engine and runs its frames. */
import { Assets } from './assets/Assets.ts'
import { preparePage } from './device/preparePage.ts'
import { watchPageSize } from './device/watchPageSize.ts'
import { watchVisibility } from './device/watchVisibility.ts'
import { Input } from './input/Input.ts'
import { listenToPointers } from './input/listenToPointers.ts'
import { FramePacer } from './render/FramePacer.ts'
import { Painter } from './render/Painter.ts'
import { Emitter } from './scene/Emitter.ts'
import { guarded } from './scene/guarded.ts'
import { Node } from './scene/Node.ts'
import { Scheduler } from './scene/Scheduler.ts'
import { Fonts } from './text/Fonts.ts'
import { Tweens } from './tween/Tweens.ts'

interface EngineEvents {
  hide: []
  show: []
  /** After the components' `update`, before the tweens. */
  update: [seconds: number]
  /** After the components' `lateUpdate`. */
  beforeDraw: []
}

class GameEngine {
  readonly events = new Emitter<EngineEvents>()
  frameRate = 30
  private readonly pacer = new FramePacer()
  private started?: Promise<void>
  private isPaused = false
  private isHidden = false

  /** Pixi's renderer, once `start` has finished. */
  get renderer() {
    return Painter.renderer!
  }

  /** Fills `host` with the canvas. A second call only waits for the first. */
  start(host: HTMLElement = document.body) {
    this.started ??= this.setUp(host)
    return this.started
  }

  /** Stops the loop, so that a test can `step` by hand. */
  pause() {
    this.isPaused = true
  }

  resume() {
    this.isPaused = false
    this.pacer.reset()
  }

  /** One whole frame. Without `start` it does everything but draw, so it runs on Node too. */
  step(seconds: number) {
    Scheduler.start()
    Scheduler.update(seconds)
    this.events.emit('update', seconds)
    Tweens.update(seconds)
    Scheduler.lateUpdate(seconds)
    this.events.emit('beforeDraw')
    guarded(Painter.draw, Painter)
    Node.removeDestroyed()
    Assets.freeUnused()
  }

  /** For a change that no container knows of, such as new pixels in a texture: an unchanged screen is not drawn. */
  redraw() {
    Painter.invalidate()
  }

  /** After a change of scene: pictures that the next frame does not show leave the graphics card at once. */
  dropUnseen() {
    Painter.dropUnseen()
  }

  private async setUp(host: HTMLElement) {
    const canvas = document.createElement('canvas')
    preparePage(canvas, host)
    watchPageSize(canvas)
    listenToPointers(canvas)
    void Fonts.load()
    await Promise.all([Assets.loadCatalog(), Painter.start(canvas)])
    watchVisibility(isHidden => this.setHidden(isHidden))
    requestAnimationFrame(this.onRefresh)
  }

  private readonly onRefresh = (now: number) => {
    requestAnimationFrame(this.onRefresh)
    if (this.isPaused || this.isHidden) return
    const seconds = this.pacer.secondsAt(now, this.frameRate)
    if (seconds > 0) this.step(seconds)
  }

  private setHidden(isHidden: boolean) {
    this.isHidden = isHidden
    this.pacer.reset()
    Input.cancelAll()
    // Phones throw the canvas's picture away in the background.
    this.redraw()
    this.events.emit(isHidden ? 'hide' : 'show')
  }
}

export const Engine = new GameEngine()

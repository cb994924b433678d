/** What every widget on the map derives from. Its listeners and timers end with it. */
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Component, type Node } from '../../engine/index.ts'

export class BaseUI<Params = unknown> extends Component {
  /** What `createUI` was given. Like `uiNode`, it is there before any hook runs. */
  params!: Params
  /** The prefab's instance: the child "ui" of `node`. */
  uiNode!: Node

  protected _onLoad() {}
  protected _start() {}
  protected _onEnable() {}
  protected _onDisable() {}
  protected _update(_seconds: number) {}
  protected _lateUpdate(_seconds: number) {}
  /** Runs also for a widget that was never in view, and so never loaded. */
  protected _onDestroy() {}

  override onLoad() {
    this._onLoad()
  }

  override start() {
    this._start()
  }

  override onEnable() {
    this._onEnable()
  }

  override onDisable() {
    this._onDisable()
    // `onDestroy` comes only at the end of the frame.
    if (!this.isValid) this.stopListening()
  }

  override update(seconds: number) {
    this._update(seconds)
  }

  override lateUpdate(seconds: number) {
    this._lateUpdate(seconds)
  }

  override onDestroy() {
    try {
      this._onDestroy()
    } finally {
      this.stopListening()
    }
  }

  /** Ends the widget. */
  hide() {
    this.node.destroy()
    this.stopListening()
  }

  /** A node of the prefab, by its path below "ui". */
  protected child(path: string) {
    const node = this.uiNode.find(path)
    if (!node) throw new Error(`The widget has no "${path}"`)
    return node
  }

  private stopListening() {
    EventManager.unregAllEvent(this)
    TimerManager.unscheduleForTarget(this)
  }
}

/** The base of every window: four hooks in a fixed order, and no listener or timer that outlives a showing. */
import { guarded } from '../engine/index.ts'
import { arrangeNow, type Component, Graph, Window } from '../gui/index.ts'
import { EventType, WinStack, type WinType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { Log } from './Log.ts'
import { SoundManager } from './SoundManager.ts'
import { endTap } from './singleTap.ts'
import type { ParamsOf, ShowCallback, WindowManager } from './UIManager.ts'
import { addWaitingSign } from './windows/addWaitingSign.ts'
import { closeOnBlankTap } from './windows/closeOnBlankTap.ts'
import { Flight } from './windows/Flight.ts'
import { PackageSource } from './windows/PackageSource.ts'
import { isDialogLayer, ShowOrder } from './windows/ShowOrder.ts'
import { dropListenersAndTimers, followRenewals } from './windows/subscriptions.ts'

declare module './EventManager.ts' {
  interface EventPayloads {
    [EventType.OpenWin]: BaseWindow
    [EventType.CloseWin]: BaseWindow
  }
}

export class BaseWindow<Type extends WinType = WinType, Content extends Component = Component> extends Window<Content> {
  winType!: Type
  winStack = WinStack.None
  /** `UIManager`, which has made it: it puts the windows in order, and hears when one comes or goes. */
  manager!: WindowManager
  params!: ParamsOf<Type>
  /** Its place among the dialogues, from `ShowOrder`. */
  showTurn = 0
  showCallback?: ShowCallback
  /**
   * In `doShown`: nobody has opened it anew, it was only covered. So what the player had chosen in it stays: the tab, the
   * page, the building, the place in a list.
   */
  comesBack = false
  /** While its own `show` runs. */
  startShowing = false
  /** A tap beside the content closes the window. */
  enableBlankClose = true
  /** Switch it off in `doInit`, and the content is as large as the screen. */
  enableCenter = true
  /** From a hide to the next show: listeners and timers that come late, as after an `await`, are refused. */
  refusesCallbacks = false
  override modal = true

  /** Pairs every `OpenWin` with one `CloseWin`. */
  private _openSuccess = false
  readonly #flight = new Flight(this)
  readonly #packages: PackageSource[] = []
  #hideSteps: (() => void)[] = []
  #waitingSign?: Component
  #hasBegunInit = false
  #isDestroying = false

  constructor() {
    super()
    guarded(this.doInitRes, this)
  }

  /** Call `initRes` here. It runs before the fields of the class exist. */
  protected doInitRes() {}
  /** Once, when the package is there: set `contentPane` and wire the buttons. */
  protected doInit() {}
  /** At every show: read `params`, add listeners and timers, fill the view. */
  protected doShown() {}
  /** After a reconnection, when the models know the truth again: fill the view anew. */
  protected doRefresh() {}
  /** At every hide after `doInit`. Listeners and timers end by themselves. */
  protected doHide() {}

  /** While it flies out. It counts as shown until then. */
  get isAnimating() {
    return this.#flight.isLeaving
  }

  /** One whose package failed is not kept, so that the next opening tries again. */
  get isReusable() {
    return !this.#isDestroying && !this.#packages.some(source => source.isMissing)
  }

  /** Without `widgets` it does not wait for the classes of the common cells: for the login and for bad news. */
  initRes(address: string, { widgets = true } = {}) {
    const source = new PackageSource(address, () => this.destroy(), widgets)
    this.#packages.push(source)
    this.addSource(source)
  }

  /** For `UIManager`; everybody else calls its `openWin`. It comes to the front, unless it is given its former place. */
  override show(callback?: ShowCallback, showTurn = ShowOrder.next()) {
    // It may be opened again from within its own hiding.
    this.#runHideSteps()
    if (this.#isDestroying) return
    Object.assign(this, { showTurn, showCallback: callback, refusesCallbacks: false, startShowing: true })
    super.show()
    this.startShowing = false
    if (this.isShowing && !this.#hasBegunInit && this.takesTouches) this.#waitingSign ??= addWaitingSign(this)
    this.manager.sortShowingWins()
  }

  override hide(silent = false) {
    if (this.isAnimating || this.#isDestroying) return
    if (!silent && this.isShowing) {
      endTap()
      SoundManager.play('All', 'close')
    }
    this.visible = true
    super.hide()
  }

  /** If it is flying out, it has arrived now. */
  endFlyOut() {
    if (this.isAnimating) this.hideImmediately()
  }

  override destroy() {
    if (this.#isDestroying) return
    this.#isDestroying = true
    super.destroy()
    dropListenersAndTimers(this)
    this.manager.handleWinDestroyed(this)
  }

  /** Dims what lies below. */
  addBlackBg() {
    const dim = this.addChildAt(Object.assign(new Graph(), { color: '#000000', alpha: 153 / 255 }), 0)
    dim.followSize()
  }

  /** Stretches the content of a full-screen window; its element `safeArea` keeps away from the notch. */
  fitSpecialScreen() {
    if (this.manager.isWinFull(this.winType)) this.contentPane?.followSize()
    arrangeNow()
  }

  isWinVisible() {
    return this.visible && !!this.contentPane?.visible
  }

  onWinVisibleChange() {
    if (this._openSuccess) guarded(() => EventManager.sendEvent(EventType.WinVisibleChange))
  }

  protected override get takesTouches() {
    return this.isInitialised ? super.takesTouches : this.modal && this.#blocksWhileLoading
  }

  protected override onInit() {
    this.#hasBegunInit = true
    this.#waitingSign?.destroy()
    try {
      this.doInit()
      if (!this.destroyed && this.contentPane) this.#setUpContent()
    } finally {
      // It has closed itself and was disposed before it made its content.
      if (this.destroyed) this.contentPane?.destroy()
    }
  }

  protected override doShowAnimation() {
    try {
      this.onShown()
    } catch (error) {
      Log.e(error)
      this.hide(true)
    }
    if (this._openSuccess && !this.isAnimating) this.#flight.flyIn()
  }

  protected override onShown() {
    this.doShown()
    // What a double tap opens must not take its second touch. A notice that lets touches through takes none.
    if (this.touchable && isDialogLayer(this.winStack)) endTap()
    this.comesBack = true
    if (this.doRefresh !== BaseWindow.prototype.doRefresh) followRenewals(this, this.doRefresh)
    const callback = this.showCallback
    this.showCallback = undefined
    if (!this.isShowing || this._openSuccess) return
    this.manager.handleWinShow(this)
    this._openSuccess = true
    callback?.(this)
    EventManager.sendEvent(EventType.OpenWin, this as BaseWindow)
  }

  protected override doHideAnimation() {
    if (this._openSuccess && !this.startShowing) this.#flight.flyOut()
    else this.hideImmediately()
  }

  protected override onHide() {
    const wasOpen = this._openSuccess
    this._openSuccess = false
    this.#flight.land()
    this.#hideSteps = [
      () => wasOpen && EventManager.sendEvent(EventType.CloseWin, this as BaseWindow),
      () => this.#hasBegunInit && this.doHide(),
      () => dropListenersAndTimers(this),
    ]
    this.#runHideSteps()
    if (this.isShowing) return
    this.refusesCallbacks = true
    if (!this.#isDestroying) this.manager.handleWinHide(this)
  }

  #runHideSteps() {
    while (this.#hideSteps.length > 0) guarded(this.#hideSteps.shift())
  }

  /** Before its content is there, it takes all touches, unless it is one of the screens that one plays through. */
  get #blocksWhileLoading() {
    const { winStack } = this
    const isOverlay = winStack < WinStack.BottomMax || winStack === WinStack.MsgTip || winStack === WinStack.MainEffect
    return !(isOverlay && this.manager.isWinFull(this.winType))
  }

  #setUpContent() {
    const content = this.contentPane
    if (!this.manager.isWinFull(this.winType)) {
      if (!this.enableCenter) content.followSize()
      if (content.opaque) closeOnBlankTap(this)
    }
    this.fitSpecialScreen()
    // The content is shown and hidden with the window, so it tells of both.
    for (const change of ['shown', 'hidden']) content.on(change, this.onWinVisibleChange, this)
  }
}

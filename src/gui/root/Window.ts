/** A view as large as the screen that loads what it needs, makes its content once, and is shown and hidden in steps. */
import type { Container } from 'pixi.js'
import { Camera, guarded, Screen } from '../../engine/index.ts'
import type { Component } from '../component/Component.ts'
import { List } from '../list/List.ts'
import { arrangeNow } from '../view/arranging.ts'
import { View } from '../view/View.ts'
import { Root } from './Root.ts'

/** Something that has to be there before a window is first shown. */
export interface WindowSource {
  readonly loaded: boolean
  /** Calls back when it is done, at once or later, also when it has failed. */
  load(done: () => void): void
}

export class Window<Content extends Component = Component> extends View {
  /** Takes every touch of the screen while its content is opaque, so that nothing below it is reached. */
  modal = false

  readonly #sources: WindowSource[] = []
  #content?: Content
  #state: 'new' | 'loading' | 'initialised' = 'new'
  #isShowing = false

  constructor() {
    super()
    this.rules = { box: 'stack', size: ['fill', 'fill'] }
    // What scrolls or counts down in one window does not make Pixi batch the others again.
    this.isRenderGroup = true
    this.on('removed', () => {
      if (!this.#isShowing) return
      this.#isShowing = false
      guarded(this.onHide, this)
    })
  }

  /** Set it in `onInit`. A full screen fills the window; other content stays in its middle. */
  get contentPane() {
    return this.#content as Content
  }
  set contentPane(content) {
    this.#content?.removeFromParent()
    this.#content = content
    if (content.screen) content.followSize()
    this.addArranged(content)
    arrangeNow()
  }

  /** On the root: also while its sources load, and until its hide animation has ended. */
  get isShowing() {
    return this.#isShowing
  }

  /** False while its sources load; it may be hidden even then. */
  get isInitialised() {
    return this.#state === 'initialised'
  }

  addSource(source: WindowSource) {
    this.#sources.push(source)
  }

  /** With its sources loaded, every step has run when this returns. */
  show() {
    if (this.#isShowing || this.destroyed) return
    this.#isShowing = true
    this.isRenderGroup = true
    Root.instance.open(this)
    if (this.#state === 'new') this.#load()
    else if (this.isInitialised) this.#appear()
  }

  /** For idle time, in small steps: loads its sources and makes its content, so that the first `show` has less to do. */
  *prepare() {
    if (this.#state !== 'new') return
    // As on the root: what its lists show depends on it.
    this.resize(0, Screen.width)
    this.resize(1, Screen.height)
    this.#load()
    yield
    for (const list of listsIn(this)) yield* list.prepare()
    if (this.isInitialised && !this.destroyed) Camera.prepare(this)
  }

  hide() {
    if (!this.#isShowing) return
    if (this.isInitialised) this.doHideAnimation()
    else this.hideImmediately()
  }

  hideImmediately() {
    // For Pixi all that lies in a render group is seen: the texts of a closed window would stay on the graphics card.
    if (this.parent) this.isRenderGroup = false
    this.removeFromParent()
  }

  /** Pixi keeps the buffers of a destroyed render group for ever, but reuses those of one that is given back. */
  override destroy() {
    if (!this.destroyed) this.isRenderGroup = false
    super.destroy()
  }

  /** Once, when the sources have loaded. */
  protected onInit() {}

  /** Each time it is on the root and initialised. It must call `onShown`. */
  protected doShowAnimation() {
    this.onShown()
  }

  protected onShown() {}

  /** It must call `hideImmediately`, now or later. */
  protected doHideAnimation() {
    this.hideImmediately()
  }

  /** Exactly once each time it leaves the root, whichever way: also from inside `show`, and by `destroy`. */
  protected onHide() {}

  protected override get takesTouches() {
    return this.opaque || (this.modal && !!this.#content?.opaque)
  }

  #load() {
    this.#state = 'loading'
    const waiting = new Set(this.#sources.filter(source => !source.loaded))
    if (waiting.size === 0) this.#init()
    for (const source of [...waiting]) source.load(() => waiting.delete(source) && waiting.size === 0 && this.#init())
  }

  #init() {
    if (this.destroyed) return
    guarded(this.onInit, this)
    this.#state = 'initialised'
    this.#appear()
  }

  #appear() {
    if (!this.#isShowing) return
    arrangeNow()
    this.doShowAnimation()
  }
}

const listsIn = (view: Container): List[] =>
  view.children.flatMap(child => [...(child instanceof List ? [child] : []), ...listsIn(child)])

/** Behaviour or a drawing on a node. Subclasses fill in the hooks they need; `node.addComponent` makes them. */
import { guarded } from './guarded.ts'
import type { Node } from './Node.ts'
import { Scheduler } from './Scheduler.ts'

export type ComponentClass<Kind extends Component> = new (node: Node) => Kind

export class Component {
  /** For the scheduler: what `schedule` was asked for. */
  repeats?: ((seconds: number) => void)[]
  readonly #state = { enabled: true, loaded: false, running: false }

  constructor(readonly node: Node) {}

  /** Once, when the node is first active in the scene; also for a component that is not enabled. */
  onLoad?(): void
  /** Whenever it begins to run: it is enabled and its node is active in the scene. */
  onEnable?(): void
  /** Once, at the beginning of the first frame in which it runs. */
  start?(): void
  update?(seconds: number): void
  /** After every component's `update` and the tweens. */
  lateUpdate?(seconds: number): void
  onDisable?(): void
  /** At the end of the frame in which the node was destroyed; also if it never loaded, so that it can let go. */
  onDestroy?(): void

  get isValid() {
    return this.node.isValid
  }

  get enabled() {
    return this.#state.enabled
  }
  set enabled(enabled) {
    this.#state.enabled = enabled
    this.followNode()
  }

  /** Calls back again and again while the component runs, at most once a frame. */
  schedule(callback: () => void, everySeconds: number) {
    let waited = 0
    this.repeats ??= []
    this.repeats.push(seconds => {
      waited += seconds
      if (waited < everySeconds - 1e-9 || !this.#state.running) return
      waited = Math.min(waited - everySeconds, everySeconds)
      guarded(callback, this)
    })
    if (this.#state.running) Scheduler.add(this)
  }

  /** For the node: runs `onLoad` if it is due. */
  loadWithNode() {
    if (this.#state.loaded || !this.node.activeInHierarchy) return
    this.#state.loaded = true
    guarded(this.onLoad, this)
  }

  /** For the node: begins or ends to run if that is due. */
  followNode() {
    const state = this.#state
    const running = state.loaded && state.enabled && this.node.activeInHierarchy
    if (running === state.running) return
    state.running = running
    if (running) Scheduler.add(this)
    else Scheduler.remove(this)
    guarded(running ? this.onEnable : this.onDisable, this)
  }
}

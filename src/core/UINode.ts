/** Shows a prefab, as its child "ui". */
import { type Node, PrefabAsset } from '../engine/index.ts'
import { type OnLoaded, ResNode } from './ResNode.ts'

export class UINode extends ResNode<PrefabAsset> {
  #ui?: Node

  constructor(path: string, callback?: OnLoaded<UINode>) {
    super(path, PrefabAsset, callback)
  }

  /** The instance; none before it has loaded. */
  get ui() {
    return this.#ui
  }

  protected override onResLoaded(prefab: PrefabAsset) {
    super.onResLoaded(prefab)
    this.#ui?.destroy()
    this.#ui = prefab.instantiate()
    this.#ui.name = 'ui'
    this.addChild(this.#ui, 0)
  }
}

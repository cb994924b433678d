/** A node that shows one asset, loaded by its path. It is empty until then; of several paths the latest counts. */
import { type Asset, type AssetClass, Node } from '../engine/index.ts'
import { ResComp } from './ResComp.ts'
import { ResManager } from './ResManager.ts'

/** Declared as a method, so that each kind of node can hand its own callback to the base. */
export type OnLoaded<Loaded> = { call(node: Loaded, ok: boolean): void }['call']

export class ResNode<Kind extends Asset = Asset> extends Node {
  #shownPath?: string
  #wantedPath?: string
  #answeredPath?: string

  /** The callback never runs inside the constructor, nor once the node is destroyed. An empty path loads nothing. */
  constructor(
    path: string,
    private readonly assetClass: AssetClass<Kind>,
    callback?: OnLoaded<ResNode<Kind>>,
  ) {
    super()
    if (path) this.resetRes(path, callback)
  }

  /** The latest path has neither arrived nor failed yet. */
  get isLoading() {
    return this.#wantedPath !== this.#shownPath && this.#wantedPath !== this.#answeredPath
  }

  /** What it shows stays until the new asset is there, and for good if that fails. */
  resetRes(path: string, callback?: OnLoaded<this>) {
    this.#wantedPath = path
    if (path === this.#shownPath) return callback?.(this, true)
    ResManager.loadRes(path, this.assetClass, (_error, asset) => {
      if (!this.isValid || path !== this.#wantedPath) return
      this.#answeredPath = path
      if (asset && path !== this.#shownPath) {
        this.#shownPath = path
        this.onResLoaded(asset)
      }
      callback?.(this, !!asset)
    })
  }

  /** The kinds build their display here, after calling this. */
  protected onResLoaded(asset: Kind) {
    const holder = this.getComponent(ResComp) ?? this.addComponent(ResComp)
    holder.resetAsset(asset)
  }
}

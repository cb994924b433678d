/** Shows a skeleton, which stands on the node's position and gives the node its size and anchor. */
import { Skeleton, SkeletonAsset } from '../engine/index.ts'
import { type OnLoaded, ResNode } from './ResNode.ts'

export class SpineNode extends ResNode<SkeletonAsset> {
  #spine?: Skeleton

  constructor(path: string, callback?: OnLoaded<SpineNode>) {
    super(path, SkeletonAsset, callback)
  }

  /** None before it has loaded. */
  get spine() {
    return this.#spine
  }

  /** It does nothing before the skeleton has loaded: call it in the callback. The next `play` drops `onComplete`. */
  play(animation: string, loop = false, onComplete?: (node: this, animation: string) => void) {
    this.#spine?.play(animation, { loop, onComplete: onComplete && (() => onComplete(this, animation)) })
  }

  protected override onResLoaded(skeleton: SkeletonAsset) {
    super.onResLoaded(skeleton)
    this.#spine ??= this.addComponent(Skeleton)
    this.#spine.asset = skeleton
  }
}

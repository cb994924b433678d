/** Shows a skeleton with its bounds fitted into the view. What is set before it has loaded takes effect then. */
import { Assets, Node, Skeleton, SkeletonAsset } from '../../engine/index.ts'
import { AssetSlot } from './AssetSlot.ts'
import { FittedView } from './FittedView.ts'

/**
 * Fits a skeleton's bounds into the view and plays one animation on it. An asset comes through
 * `url`, with a reference held in the slot, or straight from the caller, without one there. Both
 * ways end in `#show`, which sets the size and then calls `play` with the name and callback kept
 * from earlier.
 */
export class SkeletonLoader extends FittedView {
  readonly skeleton = this.node.addChild(new Node('skeleton')).addComponent(Skeleton)
  loop = true

  readonly #slot = new AssetSlot<SkeletonAsset>()
  #url = ''
  #animation = ''
  #onComplete?: () => void

  constructor() {
    super()
    this.on('destroyed', () => this.#slot.clear())
  }

  get url() {
    return this.#url
  }
  set url(url) {
    if (url === this.#url || this.destroyed) return
    // Must come before the next line, because the asset setter resets `#url`.
    this.asset = undefined
    this.#url = url
    if (url) this.#slot.fill(Assets.load(url, SkeletonAsset), asset => this.#show(asset))
  }

  /** For a skeleton that the caller has loaded. */
  set asset(asset: SkeletonAsset | undefined) {
    this.#url = asset?.path ?? ''
    // Also outdates a load under way, which could otherwise replace the caller's asset.
    this.#slot.clear()
    this.#show(asset)
  }

  get animation() {
    return this.#animation
  }
  set animation(name) {
    if (name !== this.#animation) this.play(name)
  }

  get playing() {
    return this.skeleton.speed > 0
  }
  set playing(playing) {
    // Resuming sets the speed to 1, whatever it was before the pause.
    this.skeleton.speed = Number(playing)
  }

  /** From its first frame, also when it is playing already. */
  play(animation = this.#animation, onComplete?: () => void) {
    this.#animation = animation
    this.#onComplete = onComplete
    if (!animation) this.skeleton.setToSetupPose()
    else if (this.skeleton.asset) this.skeleton.play(animation, { loop: this.loop, onComplete })
  }

  protected override onResize() {
    const { node } = this.skeleton
    const { x, y, scaleX, scaleY } = this.fitted
    node.setScale(scaleX, scaleY)
    // Nodes count from the view's middle, with y upwards. Content 200 wide at x 100 in a view of
    // 300, with anchorX 0.5, gets 100 + 100 - 150 = 50.
    node.setPosition(
      x + node.anchorX * node.width * scaleX - this.width / 2,
      this.height / 2 - y - (1 - node.anchorY) * node.height * scaleY,
    )
  }

  #show(asset: SkeletonAsset | undefined) {
    this.skeleton.asset = asset
    this.setSourceSize(asset ? [asset.bounds.width, asset.bounds.height] : [0, 0])
    this.play(this.#animation, this.#onComplete)
  }
}

/** Shows a skeleton with its (0, 0) on the node's position, and plays its animations. */
import { Drawing } from '../drawing/Drawing.ts'
import { exchangeRef } from '../drawing/exchangeRef.ts'
import { Emitter } from '../scene/Emitter.ts'
import { guarded } from '../scene/guarded.ts'
import { Mounts } from './Mounts.ts'
import { Playback } from './Playback.ts'
import { Pose } from './Pose.ts'
import type { SkeletonAsset } from './SkeletonAsset.ts'
import { SkeletonView } from './SkeletonView.ts'

export interface PlayOptions {
  loop?: boolean
  /** What track 1 keys holds over track 0. */
  track?: 0 | 1
  /** At the end, and of a loop at the end of each round. The next `play` on the track drops it. */
  onComplete?: (animation: string) => void
}

export class Skeleton extends Drawing<SkeletonView> {
  readonly events = new Emitter<{ event: [name: string, text: string] }>()
  speed = 1
  private readonly tracks: (Playback | undefined)[] = [undefined, undefined]
  /** By track: the completion of an animation that does not exist, due in the next frame. */
  private readonly overdue: ((() => void) | undefined)[] = [undefined, undefined]
  private readonly mounts = new Mounts(this.node)
  private pose?: Pose
  #asset?: SkeletonAsset

  /** Another one starts in its set-up pose, without animations and mounts; its bounds become the node's rectangle. */
  get asset() {
    return this.#asset
  }
  set asset(asset) {
    if (asset === this.#asset || !this.isValid) return
    this.#asset = exchangeRef(this.#asset, asset)
    this.mounts.destroyAll()
    this.pose = asset && new Pose(asset.rig)
    this.show(this.pose && new SkeletonView(this.pose))
    this.setToSetupPose()
    if (!asset) return
    const { x, y, width, height } = asset.bounds
    this.node.setSize(width, height)
    this.node.setAnchor(-x / width || 0, -y / height || 0)
  }

  get animations() {
    return Object.keys(this.#asset?.rig.data.animations ?? {})
  }

  /** What was last played on track 0. */
  get animation() {
    return this.tracks[0]?.name
  }

  /** Seconds of one round at speed 1. */
  duration(animation: string) {
    return this.#asset?.rig.clip(animation)?.seconds ?? 0
  }

  /** The ground that a walk covers in one round, in the node's units. */
  travel(animation: string) {
    return this.#asset?.rig.data.animations[animation]?.travel ?? 0
  }

  /** An unknown name changes no picture, but completes in the next frame: windows wait for that to go on. */
  play(name: string, { loop = false, track = 0, onComplete }: PlayOptions = {}) {
    const clip = this.#asset?.rig.clip(name)
    const complete = onComplete && (() => guarded(onComplete, undefined, name))
    const former = this.tracks[track]
    this.overdue[track] = clip ? undefined : complete
    if (former) former.onComplete = undefined
    if (!clip) return console.warn(`Skeleton "${this.#asset?.path}" has no animation "${name}"`)
    if (former) former.running = false
    const onEvent = (event: string, text: string) => this.events.emit('event', event, text)
    this.tracks[track] = new Playback(name, clip, { loop, onEvent, onComplete: complete })
    this.poseAnew()
  }

  /** Jumps to a time of the animation, without the events on the way. */
  seek(seconds: number, track: 0 | 1 = 0) {
    this.tracks[track]?.seek(seconds)
    this.poseAnew()
  }

  /** Ends all animations without completing them. */
  setToSetupPose() {
    for (const playback of this.tracks) if (playback) playback.running = false
    this.tracks.fill(undefined)
    this.overdue.fill(undefined)
    this.poseAnew()
  }

  /** Where a bone is now, as a child of the node would have it. */
  bone(name: string) {
    const index = this.pose?.rig.findBone(name) ?? -1
    return index < 0 ? undefined : this.pose?.placeOf(index)
  }

  /** The child that follows a bone, in front of the pictures. None where there is no such bone. */
  mount(bone: string) {
    return this.pose && this.mounts.at(bone, this.pose)
  }

  override update(seconds: number) {
    const lowerMoves = this.advance(0, seconds)
    const upperMoves = this.advance(1, seconds)
    if (lowerMoves || upperMoves) this.applyTracks(this.tracks[1] ? undefined : this.tracks[0]?.clip.changedSlots)
  }

  override onDestroy() {
    this.#asset = exchangeRef(this.#asset, undefined)
    this.pose = undefined
  }

  /** Whether the pose may have changed. */
  private advance(track: number, seconds: number) {
    const playback = this.tracks[track]
    const overdue = this.overdue[track]
    if (overdue) {
      this.overdue[track] = undefined
      overdue()
    }
    if (!playback?.running) return false
    playback.advance(seconds * this.speed)
    return !playback.clip.isStill
  }

  private poseAnew() {
    this.pose?.reset()
    this.applyTracks()
  }

  private applyTracks(changedSlots?: number[]) {
    const { pose, tracks } = this
    if (!pose) return
    for (const playback of tracks) if (playback) pose.apply(playback.clip, playback.seconds)
    const { allSlots } = pose.rig
    this.view?.refresh(tracks[1]?.clip.order ?? tracks[0]?.clip.order ?? allSlots, changedSlots ?? allSlots)
    this.mounts.follow(pose)
  }
}

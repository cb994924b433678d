/** One animation of a rig, with lists of just what it moves, so that a frame spends nothing on the rest. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import type { Keys } from '../formats/Keys.ts'
import type { SkeletonAnimation } from '../formats/SkeletonData.ts'
import type { Rig } from './Rig.ts'

/** What can be keyed on a bone, in the order in which a pose keeps the values. */
export const CHANNELS = ['x', 'y', 'rotation', 'scaleX', 'scaleY', 'stretch'] as const

interface BoneChannel {
  /** Place of the value in the rig's `setUp`. */
  at: number
  keys: Keys
  multiplies: boolean
}

interface SlotChannel {
  slot: number
  alpha: Keys | undefined
  pictures: { seconds: number; picture: PictureFrame | undefined }[] | undefined
}

export class Clip {
  readonly seconds: number
  readonly events: NonNullable<SkeletonAnimation['events']>
  /** The slots that it draws, if it chooses any. */
  readonly order: number[] | undefined
  readonly boneChannels: BoneChannel[]
  readonly slotChannels: SlotChannel[]
  /** Keyed bones and all that hang on them, parents first. */
  readonly movedBones: number[]
  readonly changedSlots: number[]
  readonly isStill: boolean

  constructor(rig: Rig, animation: SkeletonAnimation) {
    this.seconds = animation.seconds
    this.events = (animation.events ?? []).toSorted((a, b) => a[0] - b[0])
    this.order = animation.order?.map(name => rig.slotIndex(name))
    this.boneChannels = boneChannelsOf(rig, animation)
    this.slotChannels = slotChannelsOf(rig, animation)

    const moved = new Set(this.boneChannels.map(({ at }) => Math.floor(at / CHANNELS.length)))
    for (const bone of rig.allBones) if (moved.has(rig.parents[bone])) moved.add(bone)
    const keyed = new Set(this.slotChannels.map(({ slot }) => slot))
    this.movedBones = rig.allBones.filter(bone => moved.has(bone))
    this.changedSlots = rig.allSlots.filter(slot => keyed.has(slot) || moved.has(rig.slots[slot].bone))
    this.isStill = moved.size + keyed.size === 0
  }
}

function boneChannelsOf(rig: Rig, { bones = {} }: SkeletonAnimation): BoneChannel[] {
  return Object.entries(bones).flatMap(([name, track]) => {
    const first = rig.boneIndex(name) * CHANNELS.length
    return CHANNELS.flatMap((channel, offset) => {
      const keys = track[channel]
      return keys?.length ? [{ at: first + offset, keys, multiplies: offset >= CHANNELS.indexOf('scaleX') }] : []
    })
  })
}

function slotChannelsOf(rig: Rig, { slots = {} }: SkeletonAnimation): SlotChannel[] {
  return Object.entries(slots).map(([name, { alpha, picture }]) => ({
    slot: rig.slotIndex(name),
    alpha: alpha?.length ? alpha : undefined,
    pictures: picture?.length ? picture.map(([seconds, name]) => ({ seconds, picture: rig.picture(name) })) : undefined,
  }))
}

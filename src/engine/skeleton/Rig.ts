/** A skeleton's data with names turned into numbers: made once for an asset and shared by all who show it. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import type { BoneData, SkeletonData } from '../formats/SkeletonData.ts'
import { Clip } from './Clip.ts'

/**
 * A slot as the set-up pose shows it. `bone` is an index into the rig's `parents`.
 */
export interface Slot {
  bone: number
  picture: PictureFrame | undefined
  alpha: number
  tint: number
  additive: boolean
}

type Pictures = (name: string) => PictureFrame | undefined

export class Rig {
  /** For each bone; -1 where it has none. */
  readonly parents: number[]
  /**
   * Four numbers that `Pose` multiplies into the bone's axes before its own turn; undefined leaves
   * the axes as they are.
   */
  readonly planes: BoneData['plane'][]
  /** The set-up pose: bone after bone, all `CHANNELS` of each. */
  readonly setUp: Float64Array
  readonly slots: Slot[]
  readonly allBones: number[]
  readonly allSlots: number[]
  /** Those whose picture an animation exchanges. */
  readonly swappedSlots: number[]
  private readonly clips = new Map<string, Clip>()

  constructor(
    readonly data: SkeletonData,
    private readonly pictures: Pictures,
  ) {
    // Poses place bones in the order of the data, so a parent has to be listed before its
    // children.
    this.parents = data.bones.map(({ parent }) => (parent === undefined ? -1 : this.boneIndex(parent)))
    this.planes = data.bones.map(bone => bone.plane)
    this.setUp = Float64Array.from(data.bones.flatMap(setUpOf))
    this.slots = data.slots.map(({ bone, picture, alpha = 1, tint = 0xffffff, additive = false }) => ({
      bone: this.boneIndex(bone),
      picture: this.picture(picture),
      alpha,
      tint,
      additive,
    }))
    this.allBones = [...data.bones.keys()]
    this.allSlots = [...data.slots.keys()]
    // A clip looks up bones, slots and pictures in this rig while it is built, so the fields above
    // must be filled first. A name that is not found throws here.
    for (const [name, animation] of Object.entries(data.animations)) this.clips.set(name, new Clip(this, animation))
    const channels = [...this.clips.values()].flatMap(clip => clip.slotChannels)
    // A slot for which the clips key only the alpha is left out.
    this.swappedSlots = this.allSlots.filter(slot =>
      channels.some(channel => channel.slot === slot && channel.pictures),
    )
  }

  clip(name: string) {
    return this.clips.get(name)
  }

  /** -1 where there is none of that name. */
  findBone(name: string) {
    return this.data.bones.findIndex(bone => bone.name === name)
  }

  boneIndex(name: string) {
    const index = this.findBone(name)
    if (index < 0) throw new Error(`there is no bone "${name}"`)
    return index
  }

  slotIndex(name: string) {
    const index = this.data.slots.findIndex(slot => slot.name === name)
    if (index < 0) throw new Error(`there is no slot "${name}"`)
    return index
  }

  /**
   * No name means an empty slot and is allowed; a name without a picture throws.
   */
  picture(name: string | undefined) {
    if (!name) return undefined
    const picture = this.pictures(name)
    if (!picture) throw new Error(`there is no picture "${name}" in ${this.data.atlases.join(', ')}`)
    return picture
  }
}

/**
 * The order has to match `CHANNELS`. Scales and stretch start at 1 because keyed scales are
 * multiplied with them and the stretch is a factor on the children's y.
 */
const setUpOf = ({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 }: BoneData) => [
  x,
  y,
  rotation,
  scaleX,
  scaleY,
  1,
]

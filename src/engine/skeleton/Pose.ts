/** Where the bones of one skeleton stand and what its slots show. y points down, as in the data. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { CHANNELS, type Clip } from './Clip.ts'
import type { Rig } from './Rig.ts'
import { valueAt } from './valueAt.ts'

/** A matrix takes a, b, c, d, x, y. */
export const MATRIX = 6
const RADIANS = Math.PI / 180

export class Pose {
  /** Bone after bone, its matrix in the skeleton's space. */
  readonly matrices: Float64Array
  readonly alphas: Float64Array
  readonly pictures: (PictureFrame | undefined)[] = []
  /**
   * The channel values from which `matrices` is worked out: the set-up pose with the keyed changes
   * already in it.
   */
  private readonly values: Float64Array

  constructor(readonly rig: Rig) {
    this.matrices = new Float64Array(rig.parents.length * MATRIX)
    this.alphas = new Float64Array(rig.slots.length)
    // A copy, because the poses of one rig share its `setUp`, and `apply` writes into this array.
    this.values = rig.setUp.slice()
    this.reset()
  }

  /** Back to the set-up pose. */
  reset() {
    const { setUp, slots, allBones } = this.rig
    this.values.set(setUp)
    for (let slot = 0; slot < slots.length; slot++) {
      this.alphas[slot] = slots[slot].alpha
      this.pictures[slot] = slots[slot].picture
    }
    this.placeAll(allBones)
  }

  /** Takes over what the clip keys, as it is at that time, and leaves the rest. */
  apply(clip: Clip, seconds: number) {
    const { setUp } = this.rig
    for (const { at, keys, multiplies } of clip.boneChannels) {
      const value = valueAt(keys, seconds)
      // Counted from the set-up pose, not from the last value, so applying a clip again piles
      // nothing up. A set-up x of 5 keyed with 2 gives 7; a set-up scale of 2 keyed with 1.5 gives
      // 3.
      this.values[at] = multiplies ? setUp[at] * value : setUp[at] + value
    }
    for (const { slot, alpha, pictures } of clip.slotChannels) {
      if (alpha) this.alphas[slot] = valueAt(alpha, seconds)
      if (!pictures) continue
      // Pictures switch without blending: the last key that is not later than `seconds` counts,
      // and before the first key the first one does.
      let key = pictures.length - 1
      while (key > 0 && pictures[key].seconds > seconds) key--
      this.pictures[slot] = pictures[key].picture
    }
    this.placeAll(clip.movedBones)
  }

  /** A bone as a node would have it: y up, degrees clockwise. */
  placeOf(bone: number) {
    const { matrices: m } = this
    const at = bone * MATRIX
    // A negative determinant means that the bone is mirrored. The flip is put on `scaleX`, so
    // `scaleY` is never negative: a bone flipped by `scaleY` comes out as `scaleX` -1 and half a
    // turn.
    const mirror = m[at] * m[at + 3] < m[at + 1] * m[at + 2] ? -1 : 1
    return {
      x: m[at + 4],
      y: 0 - m[at + 5],
      rotation: Math.atan2(mirror * m[at + 1], mirror * m[at]) / RADIANS,
      scaleX: mirror * Math.hypot(m[at], m[at + 1]),
      scaleY: Math.hypot(m[at + 2], m[at + 3]),
    }
  }

  stretchOf(bone: number) {
    return this.values[bone * CHANNELS.length + 5]
  }

  /**
   * Parents must come before their children in `bones`, since a bone starts from the finished
   * matrix of its parent.
   */
  private placeAll(bones: number[]) {
    for (const bone of bones) {
      this.placeOnParent(bone)
      this.turnAndScale(bone)
    }
  }

  private placeOnParent(bone: number) {
    const { matrices: m, values } = this
    const parent = this.rig.parents[bone]
    const at = bone * MATRIX
    const x = values[bone * CHANNELS.length]
    const y = values[bone * CHANNELS.length + 1]
    if (parent < 0) {
      m[at] = m[at + 3] = 1
      m[at + 1] = m[at + 2] = 0
      m[at + 4] = x
      m[at + 5] = y
      return
    }
    const from = parent * MATRIX
    // The parent's stretch moves the child along y but is left out of the axes copied below, so
    // the child keeps its shape.
    const along = y * this.stretchOf(parent)
    for (let i = 0; i < 4; i++) m[at + i] = m[from + i]
    m[at + 4] = m[from] * x + m[from + 2] * along + m[from + 4]
    m[at + 5] = m[from + 1] * x + m[from + 3] * along + m[from + 5]
  }

  /**
   * Works on the axes that `placeOnParent` has just written; without that step before it, turns
   * and scales would pile up from frame to frame.
   */
  private turnAndScale(bone: number) {
    const { matrices: m, values } = this
    const at = bone * MATRIX
    const plane = this.rig.planes[bone]
    if (plane) layInto(m, at, plane)
    const angle = values[bone * CHANNELS.length + 2] * RADIANS
    const scaleX = values[bone * CHANNELS.length + 3]
    const scaleY = values[bone * CHANNELS.length + 4]
    const cos = angle ? Math.cos(angle) : 1
    const sin = angle ? Math.sin(angle) : 0
    for (let row = at; row < at + 2; row++) {
      // Both are read before either is written, as each result needs the two old values.
      const across = m[row]
      const down = m[row + 2]
      m[row] = (across * cos + down * sin) * scaleX
      m[row + 2] = (down * cos - across * sin) * scaleY
    }
  }
}

function layInto(m: Float64Array, at: number, plane: number[]) {
  for (let row = at; row < at + 2; row++) {
    const across = m[row]
    const down = m[row + 2]
    m[row] = across * plane[0] + down * plane[1]
    m[row + 2] = across * plane[2] + down * plane[3]
  }
}

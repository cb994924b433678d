/** From an effect's layers to bones, slots and keys. Its set-up pose is empty: only an animation shows anything. */
import type {
  BoneData,
  BoneTrack,
  SkeletonAnimation,
  SkeletonData,
  SlotData,
} from '../../../src/engine/formats/SkeletonData.ts'
import type { Effect, Layer, Motion, Scene, Value } from './Effect.ts'
import { frameName } from './framesOf.ts'
import { keysOf } from './keysOf.ts'

/** For each property of a bone: the value that needs no keys, and the error that nobody sees. */
const CHANNELS = { x: [0, 0.7], y: [0, 0.7], rotation: [0, 0.4], scaleX: [1, 0.012], scaleY: [1, 0.012] } as const
/**
 * Finer than 0.1, so keysOf rounds alpha to three decimals instead of one.
 */
const ALPHA_TOLERANCE = 0.015
const ROOT = 'root'

/** A layer, with its clock and its alpha as functions of the animation's time. */
interface Placed {
  layer: Layer
  bone: string
  parent?: string
  clock: Motion
  alpha: Motion
}

/**
 * Flattens the layers of each scene into placed ones, then derives bones, slots and keys from that
 * one list.
 */
export function skeletonOf({ bounds, stands, enlarge = 1, animations }: Effect, atlas: string): SkeletonData {
  const [x, y, width, height] = bounds.map(length => length * enlarge)
  // Moves the foot of the bounds to y = 0. Bounds from -80 to 20 give a lift of 20 and then reach
  // from -100 to 0; the root bone moves up by as much.
  const lift = stands ? y + height : 0
  const root: BoneData = { name: ROOT, y: -lift, scaleX: enlarge, scaleY: enlarge }
  const scenes = Object.entries(animations).map(([name, scene]) => ({ name, ...scene, placed: placeAll(scene) }))
  const all = scenes.flatMap(scene => scene.placed)
  return {
    atlases: [atlas],
    bounds: [x, y - lift, width, height],
    bones: [root, ...unique(all.map(({ bone, parent }) => ({ name: bone, parent })))],
    slots: unique(all.filter(({ layer }) => layer.picture).map(slotOf)),
    animations: Object.fromEntries(scenes.map(({ name, placed, seconds }) => [name, animationOf(placed, seconds)])),
  }
}

/** Bones are named by their place among the layers, so the animations of one effect share them. */
const unique = <T extends { name: string }>(list: T[]) => [...new Map(list.map(item => [item.name, item])).values()]

const read = (value: Value, seconds: number) => (typeof value === 'number' ? value : value(seconds))

function placeAll({ layers }: Scene) {
  const stage: Placed = { layer: {}, bone: ROOT, clock: time => time, alpha: () => 1 }
  return layers.flatMap((layer, index) => place(layer, `${index}`, stage))
}

function place(layer: Layer, bone: string, parent: Placed): Placed[] {
  const { start = 0, lasts = Number.POSITIVE_INFINITY, every, children = [] } = layer
  const own: Motion = time => {
    const since = parent.clock(time) - start
    // The remainder of a negative number is negative in JavaScript, hence the second one: with
    // `every` 0.9, -0.45 becomes 0.45. A repeating layer is therefore never before its start, and
    // `start` only shifts its phase.
    return every ? ((since % every) + every) % every : since
  }
  // Held between 0 and `lasts`, so that motions rest at their first or last value while the layer
  // is hidden and need no keys there.
  const clock: Motion = time => Math.min(lasts, Math.max(0, own(time)))
  // Bones have no channel for alpha, so it is multiplied down from parent to child here. A layer
  // without a picture still dims or hides its children this way.
  const alpha: Motion = time =>
    own(time) < 0 || own(time) > lasts ? 0 : parent.alpha(time) * read(layer.alpha ?? 1, clock(time))
  const placed = { layer, bone, parent: parent.bone, clock, alpha }
  // The parent comes before its children, which puts its bone first in the skeleton and its
  // picture behind theirs.
  return [placed, ...children.flatMap((child, index) => place(child, `${bone}.${index}`, placed))]
}

function slotOf({ layer: { picture, tint, additive }, bone }: Placed): SlotData {
  const frame = frameName(picture!)
  // Animations share bones but may show different pictures on them. Picture, tint and blending are
  // fixed for a slot, so each combination gets its own name and slot.
  const name = `${bone}:${frame}${tint ?? ''}${additive ? '+' : ''}`
  // The tint must be written as # and six digits, since the rest is read as one hexadecimal
  // number.
  return { name, bone, picture: frame, alpha: 0, tint: tint ? Number.parseInt(tint.slice(1), 16) : undefined, additive }
}

function animationOf(placed: Placed[], seconds: number): SkeletonAnimation {
  // Alpha keys are written even when they are constant, because the slot's own alpha is 0 and it
  // would stay hidden without them.
  const slots = placed
    .filter(({ layer }) => layer.picture)
    .map(each => [slotOf(each).name, { alpha: keysOf(each.alpha, seconds, ALPHA_TOLERANCE) }] as const)
  return {
    seconds,
    order: slots.map(([name]) => name),
    bones: Object.fromEntries(placed.map(each => [each.bone, trackOf(each, seconds)])),
    slots: Object.fromEntries(slots),
  }
}

function trackOf({ layer, clock }: Placed, seconds: number): BoneTrack {
  const track: BoneTrack = {}
  for (const channel of Object.keys(CHANNELS) as (keyof typeof CHANNELS)[]) {
    const [rest, tolerance] = CHANNELS[channel]
    const factor = channel.startsWith('scale') ? (layer.scale ?? 1) : 1
    // The layer's properties are read on its own clock, but the keys are in the animation's time.
    // `scale` multiplies both scaleX and scaleY, so a layer may use all three.
    const motion: Motion = time => read(layer[channel] ?? rest, clock(time)) * read(factor, clock(time))
    const keys = keysOf(motion, seconds, tolerance)
    // A channel that stays at its resting value is left out.
    if (keys.length > 1 || keys[0][1] !== rest) track[channel] = keys
  }
  return track
}

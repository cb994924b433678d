/** A skeleton of things that move by themselves: a building with its wheels and smoke, a truck, a cloud. */
import type { SkeletonAnimation } from '../../src/engine/formats/SkeletonData.ts'
import { copiesOf, drawPart, PLANE, type PlacedPart } from '../house/motion.ts'
import { sprite } from '../house/sprite.ts'
import { measure } from '../sprites/measure.ts'
import { addSprite, ON_MAP } from '../sprites/Sprite.ts'
import { commonSeconds, partTracks } from './partTracks.ts'
import { boundsOf, type Rigged, rounded } from './Rigged.ts'

interface Size {
  /** How much larger than drawn it is, for the game to show it scaled down. */
  enlarge?: number
  /** Pixels for each unit of the drawings. */
  scale?: number
}

/** A finished drawing as a part that stays where it is. */
export const stillPart = (name: string, svg: string, x = 0, y = 0): PlacedPart => ({
  name,
  svg,
  x,
  y,
  motion: { kind: 'still' },
  contour: false,
})

/** Each animation shows its own parts, back to front. Their bones and slots are named `<part><number>`. */
export function partsSkeleton(animations: Record<string, PlacedPart[]>, { enlarge = 1, scale = ON_MAP }: Size = {}) {
  const [usual] = Object.values(animations)
  const solid = usual.filter(({ motion }) => motion.kind !== 'rise')
  const bounds = boundsOf(measure((solid.length > 0 ? solid : usual).map(part => drawPart(part)).join('')), enlarge)
  const root = { name: 'root', scaleX: rounded(enlarge, 4), scaleY: rounded(enlarge, 4) }
  const rigged: Rigged = { data: { bounds, bones: [root], slots: [], animations: {} }, sprites: {} }
  for (const [name, parts] of Object.entries(animations)) {
    const animation = { seconds: commonSeconds(parts), order: [], bones: {}, slots: {} }
    for (const part of parts) addPart(rigged, animation, { scale, ...part })
    rigged.data.animations[name] = animation
  }
  return rigged
}

type Growing = Required<Pick<SkeletonAnimation, 'seconds' | 'order' | 'bones' | 'slots'>>

function addPart({ data, sprites }: Rigged, animation: Growing, part: PlacedPart & { scale: number }) {
  const svg = part.contour === false ? part.svg : sprite(part.svg)
  const picture = addSprite(sprites, part.name, { svg, scale: part.scale })
  const plane = part.plane && part.plane !== 'screen' ? PLANE[part.plane] : undefined
  const copies = copiesOf(part.motion)
  for (let copy = 0; copy < copies; copy++) {
    const name = `${part.name}${data.slots.length}`
    data.bones.push({ name, parent: 'root', x: rounded(part.x), y: rounded(part.y), plane: plane && [...plane] })
    data.slots.push({ name, bone: name, picture })
    animation.order.push(name)
    const tracks = partTracks(part, { seconds: animation.seconds, ahead: copy / copies })
    if (tracks) animation.bones[name] = tracks.bone
    if (tracks?.slot) animation.slots[name] = tracks.slot
  }
}

/** A person or an animal as a skeleton. Each view has bones and slots of its own; those of the back begin with "back-". */
import type { BoneTrack, SkeletonAnimation, SlotTrack } from '../../src/engine/formats/SkeletonData.ts'
import { ellipse } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Clip, Figure, FigurePart, Track } from '../people/motion.ts'
import type { View } from '../people/parts.ts'
import { addSprite, type Sprites } from '../sprites/Sprite.ts'
import { clipKeys } from './clipKeys.ts'
import { boundsOf, type Rigged, rounded } from './Rigged.ts'

export interface FigurePlan {
  /** The clip and the side that each animation shows. */
  animations: Record<string, [clip: string, view: View]>
  /** Units of the skeleton for each unit of a figure of full size. */
  enlarge: number
  /** Pixels for each unit of the parts. */
  scale: number
}

/** The frame of what a part shows: a face's "blink", a tool's "hoe". Without a name, the usual one. */
type FrameOf = (part: FigurePart, shown?: string) => string | undefined

const nameIn = (view: View, part: string) => (view === 'front' ? part : `back-${part}`)

export function figureSkeleton(figure: Figure, { animations, enlarge, scale }: FigurePlan): Rigged {
  const sprites: Sprites = {}
  const frameOf: FrameOf = (part, shown = part.usual) => {
    const svg = shown && part.pictures[shown]
    return svg ? addSprite(sprites, shown, { svg, scale }) : undefined
  }
  const size = rounded(figure.size * enlarge, 3)
  const data: Rigged['data'] = {
    bounds: boundsOf(figure.field, enlarge),
    bones: [{ name: 'root', scaleX: size, scaleY: size }],
    slots: figure.shadow > 0 ? [{ name: 'shadow', bone: 'root', picture: shadowOf(figure, sprites, scale) }] : [],
    animations: {},
  }
  for (const view of new Set(Object.values(animations).map(([, side]) => side))) {
    data.bones.push(...bonesOf(figure.parts[view], view))
    for (const part of figure.parts[view].filter(isSeen)) {
      data.slots.push({ name: nameIn(view, part.name), bone: nameIn(view, part.name), picture: frameOf(part) })
    }
  }
  for (const [name, [clip, view]] of Object.entries(animations)) {
    const { travel } = figure.clips[view][clip]
    const animation = animationOf(figure, { clip: figure.clips[view][clip], view, frameOf })
    data.animations[name] = { ...animation, travel: travel && rounded(travel * size) }
  }
  return { data, sprites }
}

const isSeen = ({ pictures }: FigurePart) => Object.keys(pictures).length > 0

function shadowOf({ shadow }: Figure, sprites: Sprites, scale: number) {
  const svg = ellipse(shadow * 0.15, 0, shadow, shadow * 0.3, C.shadow, { opacity: 0.26 })
  return addSprite(sprites, 'shadow', { svg, scale })
}

/** Parts are listed as they are drawn, bones must follow their parents. */
function bonesOf(parts: FigurePart[], view: View, parent?: string): Rigged['data']['bones'] {
  return parts
    .filter(part => part.on === parent)
    .flatMap(({ name, at: [x, y], turn }) => [
      {
        name: nameIn(view, name),
        parent: parent ? nameIn(view, parent) : 'root',
        x: rounded(x) || undefined,
        y: rounded(y) || undefined,
        rotation: turn || undefined,
      },
      ...bonesOf(parts, view, name),
    ])
}

interface Shown {
  clip: Clip
  view: View
  frameOf: FrameOf
}

function animationOf(figure: Figure, shown: Shown): SkeletonAnimation {
  const { clip, view } = shown
  const parts = figure.parts[view]
  const over = view === 'front' ? (clip.over ?? []) : []
  const seen = parts.filter(isSeen).map(({ name }) => name)
  const order = [...seen.filter(name => !over.includes(name)), ...over].map(name => nameIn(view, name))
  const tracks = <T>(trackOf: (part: FigurePart) => T | undefined) =>
    Object.fromEntries(
      parts.flatMap(part => {
        const track = trackOf(part)
        return track ? [[nameIn(view, part.name), track] as const] : []
      }),
    )
  return {
    seconds: clip.seconds,
    order: figure.shadow > 0 ? ['shadow', ...order] : order,
    bones: tracks(part => boneTrack(clip.tracks[part.name], clip)),
    slots: tracks(part => slotTrack(part, shown)),
  }
}

/** Degrees and units that nobody sees on a figure of 76 pixels. */
const TOLERANCE = { turn: 0.8, place: 0.25, stretch: 0.008 }

function boneTrack({ turn, x, y, stretch }: Track = {}, clip: Clip): BoneTrack | undefined {
  if (!(turn || x || y || stretch)) return undefined
  return {
    rotation: turn && clipKeys(turn, clip, TOLERANCE.turn),
    x: x && clipKeys(x, clip, TOLERANCE.place),
    y: y && clipKeys(y, clip, TOLERANCE.place),
    stretch: stretch && clipKeys(stretch, clip, TOLERANCE.stretch),
  }
}

function slotTrack(part: FigurePart, { clip, frameOf }: Shown): SlotTrack | undefined {
  const show: Track['show'] = part.name === 'tool' && clip.tool ? [[0, clip.tool]] : clip.tracks[part.name]?.show
  if (!show || !isSeen(part)) return undefined
  return { picture: show.map(([moment, shown]) => [rounded(moment * clip.seconds, 3), frameOf(part, shown) ?? '']) }
}

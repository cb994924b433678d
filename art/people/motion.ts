/**
 * Figures and their motions as data, the same for people and animals.
 * Front looks to the lower right, back to the upper right; the game mirrors them for the other two directions.
 * A grown-up is 200 units high, y points down, (0, 0) is the ground between the feet.
 */
import type { Field } from '../baking/Picture.ts'
import type { Pt } from '../kit/index.ts'
import type { View } from './parts.ts'

/** Moments run from 0 to 1; after the last key the value runs back to the first. */
export type Keys = [moment: number, value: number][]
export interface Track {
  /** Degrees, clockwise. */
  turn?: Keys
  x?: Keys
  y?: Keys
  /** Lengthens the part's picture along its own y and moves what hangs on it, but is not passed on. */
  stretch?: Keys
  /** One of the part's pictures; a face has still, blink, talk and joy. */
  show?: [moment: number, picture: string][]
}
export interface Clip<Name extends string = string, Thing extends string = string> {
  seconds: number
  ease: 'smooth' | 'linear'
  /** Ground covered in one round: played at speed / travel rounds a second, no foot slides. */
  travel?: number
  /** What the hand holds in place of the figure's own thing. */
  tool?: Thing | 'none'
  /** Drawn last in the front view: the far hand comes forward when both hands work. */
  over?: Name[]
  tracks: Partial<Record<Name, Track>>
}

/** It hangs on the part `on` at the point `at`; its own joint is (0, 0). */
export interface FigurePart {
  name: string
  on?: string
  at: Pt
  turn?: number
  /** Drawings of what it can show. */
  pictures: Record<string, string>
  usual?: string
}
export interface Figure {
  size: number
  /** Half width of the shadow. */
  shadow: number
  /** The side that those show who never get up. */
  settled?: View
  /** What it covers when it stands, `size` included. */
  field: Field
  /** In drawing order. */
  parts: Record<View, FigurePart[]>
  clips: Record<View, Record<string, Clip>>
}

const wrapped = (moment: number) => moment - Math.floor(moment)

/** The value of one track at a moment (0..1); the round closes by itself. */
export function valueAt(keys: Keys, moment: number, ease: Clip['ease']) {
  const t = wrapped(moment)
  const next = keys.findIndex(key => key[0] > t)
  const [t0, v0] = keys.at(next < 0 ? -1 : next - 1)!
  const [t1, v1] = keys[Math.max(0, next)]
  const length = wrapped(t1 - t0) || 1
  const part = wrapped(t - t0) / length
  return v0 + (v1 - v0) * (ease === 'smooth' ? part * part * (3 - 2 * part) : part)
}

export interface Moment {
  turn: number
  x: number
  y: number
  stretch: number
  show?: string
}

/** Where every part of a clip stands at a moment. */
export function poseAt<Name extends string>(clip: Clip<Name>, moment: number): Partial<Record<Name, Moment>> {
  const at = (keys: Keys | undefined, usual: number) => (keys ? valueAt(keys, moment, clip.ease) : usual)
  const entries = Object.entries(clip.tracks as Record<string, Track>).map(([part, track]) => {
    const show = track.show?.filter(key => key[0] <= wrapped(moment)).at(-1)?.[1]
    return [
      part,
      { turn: at(track.turn, 0), x: at(track.x, 0), y: at(track.y, 0), stretch: at(track.stretch, 1), show },
    ]
  })
  return Object.fromEntries(entries) as Partial<Record<Name, Moment>>
}

/**
 * Motion as data, the same for people and animals. `npx tsx src/people/bake.ts` writes figures.json and motions.json.
 *
 * figure  { size, shadow, motion, front: [part], back }      who it is: scale, half width of the shadow (an ellipse,
 *                                                           0.3 as high), name of its motions, parts in drawing order
 * part    { name, on?, at, turn?, pictures }                hangs on part "on" at the point "at"; its own joint is (0, 0)
 *         pictures { [shown]: file }                        what it can show; the first is the usual one
 * motions { [motion]: { front: Clips, back: Clips } }       shared by all figures that move alike
 * Clip    { seconds, ease, travel?, tool?, over?, tracks }  one round; then it starts again (or ends, as the game likes)
 * tracks  { [part]: { turn, x, y, stretch, show } }         each a list of [moment 0..1, value]
 *
 * figures.json is { sheets, pictures, figures }: "pictures" tells for each file the rectangle on its sheet, its size
 * in units and its anchor (see pack.ts).
 *
 * Front looks to the lower right, back to the upper right; mirror the figure for the other two directions.
 * Units: a grown-up is 200 high, y points down, (0, 0) is the ground between the feet. Draw at scale 0.38 on the map.
 *
 * To draw a moment of a clip:
 * 1. value of a track = between its two neighbouring keys; after the last key it runs back to the first.
 *    "smooth" eases each stretch of the way (t * t * (3 - 2 * t)), "linear" does not.
 * 2. A part's place = parent's place, then move by at + (x, y), then turn (degrees, clockwise, plus the part's own).
 *    "stretch" lengthens the part's picture along its own y and moves what hangs on it, but is not passed on.
 * 3. "show" names one of the part's pictures (a face: still, blink, talk, joy); it jumps, without values in between.
 * 4. What "over" names is drawn last in this clip: the far hand comes to the front when both hands work.
 * 5. "tool" is what the part "tool" shows in this clip: the picture tool/<name>, or nothing for "none".
 *    Without it, the figure's own thing.
 *
 * No sliding feet: "travel" is the ground covered in one round, in units. So play a walk at the rate
 * speed / (travel * scale) rounds a second, whatever the speed.
 */
import type { Pt } from '../kit/index.ts'

export type Keys = [moment: number, value: number][]
export interface Track {
  turn?: Keys
  x?: Keys
  y?: Keys
  stretch?: Keys
  show?: [moment: number, picture: string][]
}
export interface Clip<Name extends string = string, Thing extends string = string> {
  seconds: number
  ease: 'smooth' | 'linear'
  travel?: number
  tool?: Thing | 'none'
  over?: Name[]
  tracks: Partial<Record<Name, Track>>
}
export interface PartData {
  name: string
  on?: string
  at: Pt
  turn?: number
  pictures: Record<string, string>
}
export interface FigureData {
  size: number
  shadow: number
  motion: string
  front: PartData[]
  back: PartData[]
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

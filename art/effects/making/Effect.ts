/** How an effect is written: pictures in layers, each of whose properties is a number or a function of time. */
import type { Field, Picture } from '../../baking/Picture.ts'

export interface Effect {
  /** What it usually covers. */
  bounds: Field
  /** Drawn around (0, 0), but shown with the foot of its bounds on the node. */
  stands?: true
  /** For an effect that the game shows scaled down. */
  enlarge?: number
  animations: Record<string, Scene>
}

export interface Scene {
  seconds: number
  /** Back to front. */
  layers: Layer[]
}

/** Its children follow its place, its alpha and its clock. y points down, turns are degrees clockwise. */
export interface Layer {
  picture?: Picture
  children?: Layer[]
  x?: Value
  y?: Value
  rotation?: Value
  scale?: Value
  scaleX?: Value
  scaleY?: Value
  alpha?: Value
  tint?: string
  /** Only for dark ground: on paper and grass, added light is lost. */
  additive?: true
  /** It appears at this time, and its own clock starts there. */
  start?: number
  /** It is gone when its own clock has reached this. */
  lasts?: number
  /** Its clock starts anew after so many seconds, also before `start`: a loop is in full swing from the first moment. */
  every?: number
}

export type Value = number | Motion
export type Motion = (seconds: number) => number

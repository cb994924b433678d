/** From where the yard is seen. Seen large, it has a perspective, which the map has not. */
import { type Pt, poly } from '../kit/index.ts'

/** What is drawn: the highest phones show its whole height, the widest screens its whole width. */
export const FIELD = [-275, 0, 1300, 1460] as const
export const [LEFT, TOP, WIDTH, HEIGHT] = FIELD
export const [RIGHT, FOOT] = [LEFT + WIDTH, TOP + HEIGHT]

const FOCUS = 1500
const EYES = 0.93
const MIDDLE = 375
const HORIZON = 545

/** x runs to the right of the path's middle, counted in people: one stands three away, and is 500 units high there. */
export const seen = (x: number, height: number, away: number): Pt => [
  MIDDLE + (FOCUS * x) / away,
  HORIZON - (FOCUS * (height - EYES)) / away,
]

/** Where wall and gate stand. */
export const WALL_AWAY = 4.34

const TURN = (58 * Math.PI) / 180
const [ALONG_X, ALONG_AWAY] = [Math.cos(TURN), -Math.sin(TURN)]
/** The far corner of grandfather's house. */
const CORNER = { x: 0.665, away: 4.3 }
/** A place on the front of the house: along it from the far corner, up, and out of the wall. */
export const onFront = (along: number, up: number, out = 0): Pt =>
  seen(CORNER.x + ALONG_X * along + ALONG_AWAY * out, up, CORNER.away + ALONG_AWAY * along - ALONG_X * out)

/** An upright face on the front of the house. */
export const frontFace = (from: number, low: number, to: number, high: number, out = 0) =>
  poly([onFront(from, high, out), onFront(to, high, out), onFront(to, low, out), onFront(from, low, out)])

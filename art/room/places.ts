/**
 * Where each kind of furniture stands, and how much room it may take. All pieces of a kind share both, so any of them fits
 * beside any other.
 */
import type { Field } from '../baking/Picture.ts'
import { spot } from '../icons/bodies/solids.ts'
import type { Pt } from '../kit/index.ts'
import type { Place } from './solids.ts'

/** The scene on the screen. Seen from its middle, the back corner of the floor lies at CORNER. */
export const ROOM = { width: 1500, height: 1260 }
const CORNER = [0, -184]

/** Side of the button over an empty place. */
export const BUTTON = 104

/** Length of both walls, and their height. */
export const LENGTH = 828
export const HEIGHT = 392

interface Standing {
  at: Place
  /** What is drawn of it, seen from its place. */
  field: Field
  /** The middle of its button while it is missing, seen from its place. */
  button: Pt
}
/** Shadows reach so far. */
const MARGIN = 22

/** Above the middle of its foot. */
const BUTTON_HEIGHT = 40

function standing(at: Place, w: number, l: number, h: number, buttonHeight = BUTTON_HEIGHT): Standing {
  const [[left], [right], [, top], [, foot]] = [spot(0, l), spot(w, 0), spot(0, 0, h), spot(w, l)]
  const [width, height] = [right - left + 2 * MARGIN, foot - top + 2 * MARGIN]
  const field = [left - MARGIN, top - MARGIN, width, height].map(Math.round) as [number, number, number, number]
  return { at, field, button: spot(w / 2, l / 2, buttonHeight) }
}

/** The simplest desk is so high. Better ones are higher, as the table `MainHouseDecoration` tells. */
export const DESK_HEIGHT = 152

/**
 * In drawing order: whatever may cover another thing comes after it. Lamps and mirrors stand on the middle of their foot, a
 * clock hangs by the middle of its dial.
 */
export const PLACES = {
  floor: { at: [0, 0, 0], field: [-768, -20, 1580, 850], button: [0, 0] },
  wall: { at: [0, 0, 0], field: [-768, -440, 1536, 890], button: [0, 0] },
  bed: standing([6, 438, 0], 480, 376, 216),
  desk: standing([52, 16, 0], 386, 300, 166),
  calendar: standing([44, 0, 244], 120, 14, 136, 64),
  lamp: { at: [104, 62, DESK_HEIGHT], field: [-122, -196, 244, 244], button: [0, -BUTTON_HEIGHT] },
  mirror: { at: [108, 154, DESK_HEIGHT], field: [-48, -116, 96, 144], button: [0, -BUTTON_HEIGHT] },
  clock: { at: [446, 0, 300], field: [-66, -92, 134, 226], button: [0, 0] },
  tv: standing([162, 38, DESK_HEIGHT], 160, 78, 170),
  radio: standing([326, 48, DESK_HEIGHT], 104, 46, 100),
  phone: standing([322, 132, DESK_HEIGHT], 76, 56, 70),
  decoration: standing([0, 566, 226], 8, 200, 150, 70),
  // So far from the wall that it also stands before it when a better bed moves it up.
  cabinet: standing([590, 20, 0], 234, 130, 384),
  box: standing([484, 610, 0], 204, 130, 108),
} satisfies Record<string, Standing>

export type Kind = keyof typeof PLACES

/** Where a place lies on the screen, seen from the middle of the scene; y downwards. */
export function inScene(kind: Kind): Pt {
  const [x, y] = spot(...(PLACES[kind].at as Place))
  return [x + CORNER[0], y + CORNER[1]]
}

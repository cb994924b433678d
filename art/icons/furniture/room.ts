/**
 * The room in the main house. It is a corner seen as the map is: x runs along the right wall, y along the left one, z up.
 * Every kind of furniture has a frame whose middle is its place in the scene; all its pieces share it.
 */
import { centred } from '../../baking/Picture.ts'
import { at, blur, contour, g, n, type Pt, path, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { spot } from '../bodies/solids.ts'
import { fitToFrame } from '../fitToFrame.ts'
import { FURNITURE } from './index.ts'
import { corners, SHELL, type Side, skew } from './shell.ts'

export const ROOM = { width: 1500, height: 1260 }
/** The back corner of the floor, seen from the middle of the scene. */
const CORNER: Pt = [0, -180]

interface Place {
  /** Middle of the frame, seen from the middle of the scene; y downwards. */
  x: number
  y: number
  width: number
  height: number
  /** From the drawing of a piece to the one that stands there. */
  put: (piece: string) => string
}
const frame = ([x, y]: Pt, [width, height]: Pt, put: Place['put']): Place => {
  return { x: x + CORNER[0], y: y + CORNER[1], width, height, put }
}
const outlined = (drawing: string) => g(drawing, { filter: contour(2.6) })

/** The whole scene is one picture for walls, one for the floor. */
const shell = frame([-CORNER[0], -CORNER[1]], [ROOM.width, ROOM.height], drawing => at(...CORNER, drawing))

interface Standing {
  /** Middle of its foot on the floor. */
  middle: Pt
  /** Foot and height of the middle in the units of the icon. */
  foot: Pt
  lift: number
  scale: number
  size: Pt
}
function standing({ middle: [x, y], foot, lift, scale, size }: Standing) {
  const [w, l] = [(foot[0] * scale) / 2, (foot[1] * scale) / 2]
  const ground = corners(`${-w} ${-l} 0, ${w + 34} ${-l} 0, ${w + 34} ${l} 0, ${-w} ${l} 0`)
  const shadow = at(0, lift * scale, path(ground, C.shadow, { opacity: 0.24, filter: blur(5) }))
  return frame(spot(x, y, lift * scale), size, piece => shadow + outlined(sized(scale, piece)))
}

const DESK = { middle: [250, 116] as Pt, foot: [100, 60] as Pt, lift: 36, scale: 3.5, size: [680, 540] as Pt }
const DESK_TOP = 60 * DESK.scale
const scaled = (piece: string, size: number) => g(fitToFrame(piece), { transform: `scale(${n(size / 128)})` })
const onDesk = ([x, y]: Pt, size: number) =>
  frame(spot(x, y, DESK_TOP + size * 0.42), [size * 1.2, size * 1.2], piece => outlined(scaled(piece, size)))

const hanging = ([side, along, z]: [Side, number, number], size: number) => {
  const middle = side === 'right' ? spot(along, 0, z) : spot(0, along, z)
  return frame(middle, [size * 1.2, size * 1.7], piece => outlined(skew(side, scaled(piece, size))))
}

/** In drawing order: floor, walls, bed and desk first, then from the back to the front. */
export const PLACES: Record<string, Place> = {
  floor: shell,
  wall: shell,
  bed: standing({ middle: [212, 620], foot: [100, 68], lift: 24, scale: 3.9, size: [700, 560] }),
  desk: standing(DESK),
  decoration: hanging(['left', 640, 315], 190),
  calendar: hanging(['right', 66, 330], 130),
  clock: hanging(['right', 420, 335], 140),
  lamp: onDesk([120, 84], 150),
  tv: onDesk([250, 84], 190),
  radio: onDesk([376, 84], 130),
  mirror: onDesk([150, 176], 120),
  phone: onDesk([318, 176], 104),
  cabinet: standing({ middle: [700, 92], foot: [72, 44], lift: 60, scale: 3.4, size: [480, 600] }),
  box: standing({ middle: [570, 640], foot: [92, 56], lift: 24, scale: 2.3, size: [420, 340] }),
}

/** A piece as it stands in the room. */
export function inRoom(slug: string) {
  const { width, height, put } = PLACES[slug.split('-')[0]]
  return { svg: put(SHELL[slug]?.() ?? FURNITURE[slug][1]()), field: centred(width, height) }
}

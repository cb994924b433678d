/**
 * The room in the main house. It is a corner seen as the map is: x runs along the right wall, y along the left one, z up.
 * Every piece has a frame whose middle is its place in the scene; the three levels of a piece share it.
 */
import { at, blur, contour, g, n, type Pt, path, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { spot } from '../bodies/solids.ts'
import { fitToFrame } from '../fitToFrame.ts'
import { FURNITURE } from './index.ts'
import { corners, floor, type Side, skew, walls } from './shell.ts'

export const ROOM = { width: 1500, height: 1260 }
/** The back corner of the floor, seen from the middle of the scene. */
const CORNER: Pt = [0, -180]

interface Place {
  /** Number of the furniture type in the tables. */
  type: number
  /** Middle of the frame, seen from the middle of the scene; y downwards. */
  x: number
  y: number
  width: number
  height: number
  draw: (level: number) => string
}
const frame = (type: number, [x, y]: Pt, [width, height]: Pt, draw: Place['draw']): Place => {
  return { type, x: x + CORNER[0], y: y + CORNER[1], width, height, draw }
}
const icon = (piece: string, level: number) => FURNITURE[`${piece}-${level}`][1]()
const outlined = (drawing: string) => g(drawing, { filter: contour(2.6) })

/** The whole scene is one picture for walls, one for the floor. */
const shell = (type: number, draw: Place['draw']): Place =>
  frame(type, [-CORNER[0], -CORNER[1]], [ROOM.width, ROOM.height], level => at(...CORNER, draw(level)))

interface Standing {
  /** Middle of its foot on the floor. */
  middle: Pt
  /** Foot and height of the middle in the units of the icon. */
  foot: Pt
  lift: number
  scale: number
  size: Pt
}
function standing(type: number, piece: string, { middle: [x, y], foot, lift, scale, size }: Standing) {
  const [w, l] = [(foot[0] * scale) / 2, (foot[1] * scale) / 2]
  const ground = corners(`${-w} ${-l} 0, ${w + 34} ${-l} 0, ${w + 34} ${l} 0, ${-w} ${l} 0`)
  const shadow = at(0, lift * scale, path(ground, C.shadow, { opacity: 0.24, filter: blur(5) }))
  return frame(type, spot(x, y, lift * scale), size, level => shadow + outlined(sized(scale, icon(piece, level))))
}

const DESK = { middle: [250, 116] as Pt, foot: [100, 60] as Pt, lift: 36, scale: 3.5, size: [680, 540] as Pt }
const DESK_TOP = 60 * DESK.scale
const scaled = (piece: string, level: number, size: number) =>
  g(fitToFrame(icon(piece, level)), { transform: `scale(${n(size / 128)})` })
const onDesk = (type: number, piece: string, [x, y]: Pt, size: number) =>
  frame(type, spot(x, y, DESK_TOP + size * 0.42), [size * 1.2, size * 1.2], level =>
    outlined(scaled(piece, level, size)),
  )

const hanging = (type: number, piece: string, [side, along, z]: [Side, number, number], size: number) => {
  const middle = side === 'right' ? spot(along, 0, z) : spot(0, along, z)
  return frame(type, middle, [size * 1.2, size * 1.7], level => outlined(skew(side, scaled(piece, level, size))))
}

/** In drawing order: floor, walls, bed and desk first, then from the back to the front. */
export const PLACES: Record<string, Place> = {
  floor: shell(2, floor),
  wall: shell(1, walls),
  bed: standing(3, 'bed', { middle: [212, 620], foot: [100, 68], lift: 24, scale: 3.9, size: [700, 560] }),
  desk: standing(4, 'desk', DESK),
  decoration: hanging(5, 'picture', ['left', 640, 315], 190),
  calendar: hanging(6, 'almanac', ['right', 66, 330], 130),
  clock: hanging(7, 'clock', ['right', 420, 335], 140),
  lamp: onDesk(12, 'lamp', [120, 84], 150),
  tv: onDesk(10, 'television', [250, 84], 190),
  radio: onDesk(14, 'radio', [376, 84], 130),
  mirror: onDesk(13, 'glass', [150, 176], 120),
  phone: onDesk(11, 'telephone', [318, 176], 104),
  cabinet: standing(8, 'wardrobe', { middle: [700, 92], foot: [72, 44], lift: 60, scale: 3.4, size: [480, 600] }),
  box: standing(9, 'chest', { middle: [570, 640], foot: [92, 56], lift: 24, scale: 2.3, size: [420, 340] }),
}

/** One block of a building: walls with openings, storey by storey, and a roof. */
import { at, grad, line, lit, mix, open, type Pt, type Random, rect, repeat, rng } from '../kit/index.ts'
import { box, type Frame, frame, HX, lerp, onLeft, onRight } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { deck, terrace } from './deck.ts'
import { type Opening, opening } from './openings.ts'
import { roof, roofSkirt } from './roof.ts'
import { type Prop, shed } from './shed.ts'
import type { Covering } from './slope.ts'
import { posts, WALL_COLOUR, type WallKind, wall } from './wall.ts'

export const STOREY = 70
/** Each storey stands back by this share of a tile. */
const SETBACK = 0.07
const PIXELS_OF_RISE = 35

export interface Volume {
  /** x0, y0, x1, y1 in tiles. */
  box: [number, number, number, number]
  /** Height of the floor, and what carries it. */
  z?: number
  on?: 'deck' | 'terrace'
  storeys?: number
  height?: number
  wall?: WallKind
  tint?: string
  /** Colour of posts and beams. */
  trim?: string
  open?: Opening[]
  roof?: 'gable' | 'hip' | 'none'
  ridge?: 'x' | 'y'
  roofKind?: Covering
  roofColor?: string
  /** Colour of the ridge, if it is not the roof's. */
  ridgeColor?: string
  rise?: number
  curl?: number
  chimney?: [number, number]
  /** 0 sound, 1 a ruin. */
  ruin?: number
  seed?: number
  /** Makes it an open shed, with these things under its roof; "wall" is then for the two rear walls. */
  inside?: Prop[]
  /** A hip roof without ridge: all faces meet in one point. */
  peak?: boolean
  /** Golden ridge with a ball on each end, and golden tile ends. */
  crest?: boolean
  /** Steps and hanging things belong to the right wall. */
  turned?: boolean
  /** Things under the eave of the left wall: [position 0..1, svg]. */
  hang?: [number, string][]
}

/** Openings that stand on the ground cover the footing. */
const onGround = (what: Opening) => ['door', 'gate', 'shop', 'arch'].includes(what.kind)

interface Storey {
  corners: [number, number, number, number]
  z: number
  height: number
  index: number
  colour: string
}

function storeyWall(f: Frame, v: Volume, storey: Storey, right: boolean, random: Random) {
  const { corners, z, height, index, colour } = storey
  const [x0, y0, x1, y1] = corners
  const kind = v.wall ?? 'plaster'
  const ruin = v.ruin ?? 0
  const width = (right ? y1 - y0 : x1 - x0) * HX
  const own = (v.open ?? []).filter(what => what.face === (right ? 'R' : 'L') && (what.storey ?? 0) === index)
  const framed = kind !== 'rock' && kind !== 'brick'
  const art = [
    wall(width, height, kind, colour, right, random, ruin),
    framed ? posts(width, height, right, v.trim ?? C.wood) : '',
    rect(
      0,
      -height,
      width,
      15,
      grad([
        [0, C.shadow, 0.42],
        [1, C.shadow, 0],
      ]),
    ),
    ...own.map(what => at(what.at * width, onGround(what) ? -1 : 0, opening(what, right, ruin))),
  ].join('')
  return right ? onRight(f, x1, y1, z, art) : onLeft(f, x0, y1, z, art)
}

function chimney(f: Frame, [x, y]: [number, number], z: number, height: number, ruined: boolean) {
  const own = frame(0.24, 0.24)
  const shaft = box(own, 0, 0, 0.24, 0.24, 6, height, ruined ? '#b99a8c' : '#dd9474')
  return at(...f(x, y, z), shaft + box(own, -0.04, -0.04, 0.28, 0.28, height, height + 7, '#c4b6ad'))
}

/** Height of the walls and of the roof on them. */
export function heights(v: Volume) {
  const [x0, y0, x1, y1] = v.box
  const storeys = v.storeys ?? 1
  const span = ((v.ridge ?? 'x') === 'x' ? y1 - y0 : x1 - x0) - (storeys - 1) * SETBACK * 2
  return { walls: (v.z ?? 0) + storeys * (v.height ?? STOREY), rise: v.rise ?? span * PIXELS_OF_RISE }
}
const CHIMNEY = 14
/** Where smoke leaves the chimney. */
export function flue(v: Volume & { chimney: [number, number] }): [x: number, y: number, z: number] {
  const { walls, rise } = heights(v)
  return [v.chimney[0] + 0.12, v.chimney[1] + 0.12, walls + rise + CHIMNEY + 9]
}

/** What its parts need to know besides the volume itself. */
interface Tones {
  wall: string
  roof: string
}
/** Ruins have faded. */
function tonesOf({ ruin = 0, tint, wall: kind = 'plaster', roofColor = C.slate }: Volume): Tones {
  const faded = (colour: string, dust: string) => (ruin ? mix(colour, dust, ruin * 0.5) : colour)
  return { wall: faded(tint ?? WALL_COLOUR[kind], '#b9a184'), roof: faded(roofColor, '#96868c') }
}

/** The walls of a storey; each stands back a little behind the one below. */
function cornersOf({ box: [x0, y0, x1, y1] }: Volume, storey: number): Storey['corners'] {
  const back = storey * SETBACK
  return [x0 + back, y0 + back, x1 - back, y1 - back]
}

function storeyOf(f: Frame, v: Volume, index: number, tones: Tones, random: Random) {
  const { z: floor = 0, height = STOREY, storeys = 1, roofKind: kind = 'tile', seed = 1 } = v
  const corners = cornersOf(v, index)
  const z = floor + index * height
  const storey = { corners, z, height, index, colour: tones.wall }
  const nearEdge: Pt[] = [f(corners[2], corners[3], z), f(corners[2], corners[3], z + height)]
  return [
    storeyWall(f, v, storey, true, random),
    storeyWall(f, v, storey, false, random),
    line(open(nearEdge), lit(tones.wall, 0.5), 1.8, { opacity: 0.55 }),
    index < storeys - 1 ? roofSkirt(f, corners, z + height, { color: tones.roof, kind, seed: seed + index }) : '',
  ].join('')
}

function openShed(f: Frame, v: Volume, inside: Prop[], { wall: colour }: Tones, random: Random) {
  const { box: corners, z = 0, height = STOREY, trim = C.wood } = v
  return shed(f, { corners, z, height, inside, wall: v.wall, colour, trim }, random)
}

/** Along the eave, in front of the wall. */
function hanging(f: Frame, v: Volume, [x0, y0, x1, y1]: Storey['corners'], z: number) {
  const place = (share: number) =>
    v.turned ? f(x1 + 0.06, lerp(y0, y1, share), z) : f(lerp(x0, x1, share), y1 + 0.06, z)
  return (v.hang ?? []).map(([share, thing]) => at(...place(share), thing)).join('')
}

function roofOf(f: Frame, v: Volume, tones: Tones) {
  const { storeys = 1, ruin = 0, seed = 1, crest, peak, ridgeColor } = v
  const corners = cornersOf(v, storeys - 1)
  const { walls: top, rise } = heights(v)
  return (
    hanging(f, v, corners, top - 14) +
    (v.chimney ? chimney(f, v.chimney, top, rise + CHIMNEY, ruin > 0) : '') +
    roof(f, corners, top, {
      type: v.roof === 'hip' ? 'hip' : 'gable',
      ridge: v.ridge ?? 'x',
      kind: v.roofKind ?? 'tile',
      color: tones.roof,
      rise,
      curl: v.curl ?? 6,
      wallColor: tones.wall,
      ruin,
      seed,
      crest,
      peak,
      ridgeColor,
    })
  )
}

export function volume(f: Frame, v: Volume) {
  const random = rng(v.seed ?? 1)
  const tones = tonesOf(v)
  return [
    v.on ? { deck, terrace }[v.on](f, v.box, v.z ?? 0, v.turned) : '',
    v.inside
      ? openShed(f, v, v.inside, tones, random)
      : repeat(v.storeys ?? 1, index => storeyOf(f, v, index, tones, random)),
    v.roof === 'none' ? '' : roofOf(f, v, tones),
  ].join('')
}

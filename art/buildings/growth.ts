/** How a building grows from level to level. */
import { flue, heights, type Opening, type Part, type Plan, type Prop, STOREY, type Volume } from '../house/index.ts'
import { at, down, lit, mix, rect } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { chimneySmoke, lantern, pole } from '../props/index.ts'
import { type Art, art, type Fixture } from './art.ts'

export type Level = 1 | 2 | 3 | 4 | 5

/** The value for a level; the last one holds for all higher levels. */
export const by = <T>(level: number, ...values: T[]): T => values[Math.min(level, values.length) - 1]

type Detail = Partial<Omit<Opening, 'face' | 'at' | 'kind'>>
export const onL = (at: number, kind: Opening['kind'], o: Detail = {}): Opening => ({ face: 'L', at, kind, ...o })
export const onR = (at: number, kind: Opening['kind'], o: Detail = {}): Opening => ({ face: 'R', at, kind, ...o })
export const upstairs = (...openings: Opening[]) => openings.map(opening => ({ ...opening, storey: 1 }))

/** Thatch under a painted ridge, with a breath of the building's own colour; then wooden shingles, then tiles. */
export function roofFor(level: number, colour: string): Pick<Volume, 'roofColor' | 'roofKind' | 'ridgeColor'> {
  if (level === 1) return { roofColor: mix(C.straw, colour, 0.16), roofKind: 'thatch', ridgeColor: colour }
  if (level === 2) return { roofColor: mix(colour, C.wood, 0.25), roofKind: 'shingle' }
  return { roofColor: colour }
}

interface Body extends Partial<Volume> {
  box: Volume['box']
  colour: string
  /** Openings of the ground floor and of the storey that comes with level 4. */
  ground: Opening[]
  upper?: Opening[]
}

/** The usual house of a trade: one storey, from level 4 on two, at level 5 with golden balls and red posts. */
export function body(level: Level, { colour, ground, upper = [], ...own }: Body): Volume {
  const storeys = level >= 4 && upper.length ? 2 : 1
  return {
    ...roofFor(level, colour),
    wall: level === 1 ? 'mud' : 'plaster',
    tint: level === 1 ? mix(C.mud, colour, 0.22) : undefined,
    storeys,
    height: storeys === 2 ? by(level, 60, 60, 60, 60, 64) : by(level, 56, 60, 68, 72, 76),
    curl: by(level, 0, 4, 6, 8, 11),
    crest: level === 5,
    open: storeys === 2 ? [...ground, ...upstairs(...upper)] : ground,
    trim: level === 5 ? C.door : C.wood,
    ...own,
  }
}
/** Lanterns under the two outer corners of the lowest eave. */
function lanterns({ box: [x0, y0, x1, y1], height = STOREY }: Volume): Prop[] {
  const hung = at(0, 16 - height, lantern(0.85))
  const out = 0.13
  return [
    [x0 - out + 0.02, y1 + out, hung],
    [x1 + out, y0 - out + 0.02, hung],
  ]
}

/** A small lookout that rides on the ridge: the last thing a rich house gets. */
export function lookout(house: Volume, since = 5): Volume & { since: number } {
  const [x0, y0, x1, y1] = house.box
  const { walls, rise } = heights(house)
  const [x, y, half] = [(x0 + x1) / 2, (y0 + y1) / 2, 0.24]
  return {
    since,
    box: [x - half, y - half, x + half, y + half],
    z: walls + rise - 24,
    height: 38,
    wall: 'plank',
    trim: C.door,
    roof: 'hip',
    peak: true,
    crest: true,
    rise: 26,
    curl: 8,
    roofColor: house.roofColor,
    open: [onL(0.5, 'window', { w: 14 }), onR(0.5, 'window', { w: 14 })],
  }
}

type Thing = [since: number, x: number, y: number, svg: string]

/** A gilded diamond over the ridge, which tells the trade from afar: for rich houses that have no lookout. */
export function roofSign(house: Volume, character: string, colour: string, along = 0.5): Thing {
  const [x0, y0, x1, y1] = house.box
  const { walls, rise } = heights(house)
  const middle = -walls - rise - 23
  const square = (half: number, colour: string) =>
    rect(-half, -half, half * 2, half * 2, colour, 3, { transform: `translate(0 ${middle}) rotate(45)` })
  const sign =
    pole(0, middle + 36, 26, 6, C.goldDim) +
    square(18.5, C.goldDim) +
    square(17, down('#fff0a8', C.gold, C.goldDim)) +
    square(13, lit(colour, 0.1)) +
    text(character, 0, middle + 7.6, 21, '#fffbe6', { face: 'heavy', anchor: 'middle' })
  const isAcross = house.ridge === 'y'
  return [5, isAcross ? (x0 + x1) / 2 : x0 + (x1 - x0) * along, isAcross ? y0 + (y1 - y0) * along : (y0 + y1) / 2, sign]
}

export interface Growing {
  size: [w: number, l: number]
  seed: number
  /** The main volume comes first; others may come with a later level. */
  volumes: (Volume & { since?: number })[]
  /** Things in the yard, each with the level that brings it. */
  things: Thing[]
  /** Moving parts, likewise; z in pixels above the ground. */
  moving?: [since: number, x: number, y: number, z: number, part: Part][]
  /** Flat things on the ground, likewise. */
  ground?: Thing[]
  green?: Prop[]
}

/** A building at one of its levels. Stone in the yard and lanterns come with wealth. */
export function grown(level: Level, { size, seed, volumes, things, moving = [], ground = [], green }: Growing): Art {
  const present = (list: Thing[]) => list.filter(([since]) => level >= since).map(([, x, y, svg]): Prop => [x, y, svg])
  const standing = volumes.filter(({ since = 1 }) => level >= since)
  const parts = moving.filter(([since]) => level >= since).map(([, x, y, z, part]): Fixture => [x, y, z, part])
  for (const v of standing) if (v.chimney) parts.push([...flue({ ...v, chimney: v.chimney }), chimneySmoke()])
  const plan: Plan = {
    w: size[0],
    l: size[1],
    seed,
    yard: level >= 4 ? 'stone' : 'earth',
    volumes: standing,
    ground: present(ground),
    props: [...present(things), ...(level === 5 ? lanterns(standing[0]) : [])],
    green,
  }
  return art(plan, parts)
}

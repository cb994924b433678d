/** Draws a ground tile from its recipe (see `map/ground.ts`). (0, 0) is the middle of the tile. */
import { path } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { flags, hasAny } from './brush.ts'
import { decal } from './decals.ts'
import { paddy, rape, soil, tea } from './fields.ts'
import { grass, shore } from './grass.ts'
import { gravel, paving, road, track } from './roads.ts'
import { water } from './water.ts'

type Draw = (on: boolean[], seed: number) => string
/** Back to front. `joins`: letters that continue the shape, because something else is drawn over it there. */
const COVERS: { letters: string; joins: string; draw: Draw }[] = [
  { letters: 's', joins: 's', draw: soil },
  { letters: 'w', joins: 'w', draw: paddy },
  { letters: 'y', joins: 'y', draw: rape },
  { letters: 'h', joins: 'h', draw: tea },
  { letters: 'rx', joins: 'rpx', draw: road },
  { letters: 'p', joins: 'p', draw: paving },
  { letters: 'gtx', joins: 'gtx', draw: gravel },
]
const TRACKS = 'tx'

/** Everything that lies on the grass; one letter for each corner: back, right, front, left. */
function cover(corners: string, variant: number) {
  const seed = variant * 11 + [...corners].reduce((sum, letter, i) => sum + letter.charCodeAt(0) * (i + 1), 0)
  const shapes = COVERS.filter(c => hasAny(corners, c.letters))
    .map(c => c.draw(flags(corners, c.joins), seed))
    .join('')
  return shapes + (TRACKS.includes(corners[0]) ? track(0) : '') + (TRACKS.includes(corners[3]) ? track(1) : '')
}

const KINDS: Record<string, (what: string, variant: number) => string> = { water, grass, shore, cover, decal }
export function drawTile(recipe: string): string {
  const [kind, what, variant] = recipe.split(':')
  return KINDS[kind](what, Number(variant))
}

/** Shown on free land while the player chooses a place for a building. */
export const marker = () =>
  path('M0 -31L62 0L0 31L-62 0Z', C.leafLit, {
    opacity: 0.55,
    stroke: C.white,
    strokeWidth: 3,
    strokeLinejoin: 'round',
  })

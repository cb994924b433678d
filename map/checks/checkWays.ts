/** People get everywhere: to their places on the first day, and into every area once the land is reclaimed. */
import { areas } from '../areas/areas.ts'
import { beside, indexOf, type Tile, tileOf } from '../geometry.ts'
import { ENTRY, FIGURES, STANDS } from '../plan/fixed.ts'
import { FREE_AT_START, START_TILES } from '../plan/start.ts'
import { type Breaches, type Survey, show, valueAt } from './Survey.ts'

/** A few tiles between trees may be out of reach. */
const MOST_SHUT_IN = 0.2

export function* checkWays({ grids }: Survey): Breaches {
  const canWalk = (tile: Tile) => valueAt(grids.waypoint, tile) > 0 && !START_TILES.has(indexOf(...tile))
  if (!canWalk(ENTRY)) yield `the entry ${show(ENTRY)} is blocked`

  const atLast = reachable(canWalk)
  for (const { id, tiles } of areas) {
    const walkable = tiles.filter(canWalk)
    const shutIn = walkable.filter(tile => !atLast.has(indexOf(...tile))).length
    if (shutIn > walkable.length * MOST_SHUT_IN) yield `area ${id}: ${shutIn} tiles are shut in`
  }

  const atFirst = reachable(tile => canWalk(tile) && [0, ...FREE_AT_START].includes(valueAt(grids.areapoint, tile)))
  for (const [who, tiles] of Object.entries(STANDS)) {
    for (const tile of tiles) {
      if (!canWalk(tile)) yield `${who}: tile ${show(tile)} is not walkable`
      else if (!(who in FIGURES) && !atFirst.has(indexOf(...tile)))
        yield `${who}: no way from the entry to tile ${show(tile)}`
    }
  }
}

function reachable(isOpen: (tile: Tile) => boolean): Set<number> {
  const seen = new Set([indexOf(...ENTRY)])
  for (const here of seen) {
    for (const tile of beside(...tileOf(here))) if (isOpen(tile)) seen.add(indexOf(...tile))
  }
  return seen
}

/** The first day: the view, the first fields and the start buildings have free land, and each its own. */
import type { Tile } from '../geometry.ts'
import { FIGURES, FIRST_FIELDS, STANDS, START_VIEW } from '../plan/fixed.ts'
import { FREE_AT_START, footprint, START_BUILDINGS } from '../plan/start.ts'
import { Ground, groundAt, tilesBetween } from '../terrain.ts'
import { type Breaches, type Survey, show, valueAt } from './Survey.ts'

export function* checkStartVillage({ grids }: Survey): Breaches {
  const isOwned = (tile: Tile) => FREE_AT_START.includes(valueAt(grids.areapoint, tile))
  if (!isOwned(START_VIEW)) yield `the start view ${show(START_VIEW)} is not on a free area`

  for (const [who, tiles] of Object.entries(FIGURES)) {
    // Animals walk past.
    const others = Object.entries(STANDS).filter(([other]) => other !== who && !other.startsWith('animal'))
    for (const [other, places] of others) {
      const common = tiles.find(tile => places.some(place => show(place) === show(tile)))
      if (common) yield `${who}: tile ${show(common)} belongs to ${other}`
    }
  }

  const taken = new Map(Object.entries(STANDS).flatMap(([who, tiles]) => tiles.map(tile => [show(tile), who])))
  for (const tile of FIRST_FIELDS.flatMap(([x, y]) => [...tilesBetween([x - 1, y - 1], [x, y])])) {
    if (!isOwned(tile) || !valueAt(grids.buildpoint, tile)) yield `first fields: tile ${show(tile)} cannot be built on`
    taken.set(show(tile), 'a first field')
  }

  for (const building of START_BUILDINGS) {
    for (const tile of tilesBetween(...footprint(building))) {
      const at = `${building.name}: tile ${show(tile)}`
      if (taken.has(show(tile))) yield `${at} is taken by ${taken.get(show(tile))}`
      if (groundAt(...tile) !== Ground.grass && groundAt(...tile) !== Ground.gravel) yield `${at} is no building land`
      if (valueAt(grids.areapoint, tile) && !isOwned(tile)) yield `${at} lies on a locked area`
      if (!valueAt(grids.buildpoint, tile) || !valueAt(grids.waypoint, tile)) yield `${at} could not be used again`
      taken.set(show(tile), building.name)
    }
  }
}

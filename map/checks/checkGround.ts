/** Ground is drawn wherever one can look, and boats, trucks and trains find theirs. */
import { TRUCK_WAYS } from '../../rules/truck.ts'
import { insideScenery, SIZE, TILE_H, type Tile } from '../geometry.ts'
import { BOATS, RIPPLE } from '../plan/fixed.ts'
import { TRACKS } from '../plan/roads.ts'
import { Ground, groundAt, tilesBetween } from '../terrain.ts'
import { type Breaches, type Survey, show, valueAt } from './Survey.ts'

export function* checkGround({ drawn }: Survey): Breaches {
  for (const tile of tilesBetween([0, 0], [SIZE - 2, SIZE - 2])) {
    const isSeen = insideScenery(tile[0] + 1, tile[1] + 1) > -TILE_H / 2
    if (isSeen && !valueAt(drawn.earth, tile) && !valueAt(drawn.water, tile)) yield `tile ${show(tile)} has no ground`
  }
  for (const tile of [...BOATS, RIPPLE]) {
    if (groundAt(...tile) !== Ground.water || !valueAt(drawn.water, tile)) yield `tile ${show(tile)} is not water`
  }
  const carries = (ground: Ground, tile: Tile) => groundAt(...tile) === ground || groundAt(...tile) === Ground.crossing
  for (const tile of Object.values(TRUCK_WAYS).flatMap(tilesAlong)) {
    if (!carries(Ground.road, tile)) yield `truck road: tile ${show(tile)} is no road`
  }
  for (const tile of tilesBetween(...TRACKS)) {
    if (!carries(Ground.track, tile)) yield `railway: tile ${show(tile)} has no rails`
  }
}

const tilesAlong = (corners: Tile[]) => corners.slice(1).flatMap((corner, i) => [...tilesBetween(corners[i], corner)])

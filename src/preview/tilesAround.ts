/** All tiles of the map, those nearest to a place first. */
import { distance, SIZE, type Tile, tileOf } from '../../map/geometry.ts'

export function tilesAround(place: Tile) {
  return Array.from({ length: SIZE * SIZE }, (_, index) => tileOf(index))
    .map(tile => ({ tile, away: distance(tile, place) }))
    .sort((a, b) => a.away - b.away)
    .map(({ tile }) => tile)
}

/** The people and animals of the first day, and as many more as are wished for. */
import type { Tile } from '../../map/geometry.ts'
import type { Land } from './Land.ts'
import type { VillageTables } from './loadTables.ts'
import { tilesAround } from './tilesAround.ts'

/**
 * Plans who walks in the village and where each one lives, without creating any nodes. The fixed
 * inhabitants come first, and rows of the People table fill the list up to the wished count. Homes
 * for the added ones come from the Land, so its buildings should be marked before.
 */
export interface Inhabitant {
  skeleton: string
  /** It stays near this tile. */
  home: Tile
  /** Map pixels a second. */
  speed: number
}

const person = (name: string, home: Tile, speed = 40) => ({ skeleton: `spine/people/${name}/spine`, home, speed })
const animal = (name: string, home: Tile, speed: number) => ({ skeleton: `spine/animal/${name}/spine`, home, speed })

export function planWalkers({ People }: VillageTables, land: Land, count: number): Inhabitant[] {
  const first = [
    person('grandpa', [54, 62], 30),
    person('xiaoman', [54, 64]),
    person('tian', [55, 67]),
    person('pedlar-qian', [51, 68]),
    person('laoli', [61, 70]),
    animal('gou', [54, 65], 45),
    animal('ji', [50, 64], 20),
    animal('mao', [56, 62], 30),
  ]
  // The eight fixed ones are a minimum: a count of 5 still returns all eight.
  if (first.length >= count) return first

  const people = Object.values(People).filter(row => row.speed > 0)
  const homes = tilesAround([58, 68]).filter(tile => land.canWalk(tile))
  const others = Array.from({ length: count - first.length }, (_, index) => {
    const { spine, speed } = people[index % people.length]
    // Steps of three spread the homes outwards from the middle, and the remainder wraps round:
    // with 10 homes the indexes run 0, 3, 6, 9, 2.
    return person(spine, homes[(index * 3) % homes.length], speed)
  })
  return [...first, ...others]
}

/**
 * From a plan to a village:
 * its buildings and their levels are those of the steady player whom the tables' simulation plays.
 */
import { BuildingDesc, Building as LEVELS } from '../../tables/data/buildings.ts'
import { InitBuilding } from '../../tables/data/village.ts'
import { villageAt } from '../../tables/sim/days.ts'
import type { Tile } from '../geometry.ts'
import { type Building, FREE_AT_START, START_BUILDINGS } from '../plan/start.ts'
import type { Plan } from './plan.ts'
import { checkLife, checkRoom, checkWay } from './rules.ts'

type Level = (typeof LEVELS)[string]
const levels = Object.values(LEVELS)

function place({ name, model: picture, building, ation_offX, ation_offY }: Level, front: Tile): Building {
  const { width, length } = BuildingDesc[building]
  return { name, picture, width, length, front, sign: [ation_offX, ation_offY] }
}

/** What stands from the first day, as it is now, and a way to take what the player has built since. */
interface Stock {
  first: Building[]
  take: (name: string) => Level
  areas: number
}

/** The first minutes: anything at its first level, or its building site. */
const newcomer: Stock = {
  first: START_BUILDINGS,
  areas: FREE_AT_START.length,
  take(name) {
    const found = levels.find(({ model }) => model === name || model === `${name}_1`)
    if (!found) throw new Error(`no building ${name}`)
    return found
  },
}

/** Decorations are not part of the simulation: they come as the main house allows. */
function decoration(name: string, house: number) {
  const found = levels.find(row => row.name === name && row.level === 1)
  const opens = found && LEVELS[BuildingDesc[found.building].building].build_limit[0]?.param2
  return opens && opens <= house ? found : undefined
}

function player(level: number): Stock {
  const { village, player } = villageAt(level)
  const rows = village.sites.map(site => site.row)
  const places = Object.values(InitBuilding)
  const built = rows.slice(places.length).sort((a, b) => b.level - a.level)
  return {
    first: places.map(({ posX, posY }, i) => place(rows[i], [posX, posY])),
    areas: player.areas,
    take(name) {
      const best = built.findIndex(({ model }) => model.replace(/_\d$/, '') === name)
      const found = best < 0 ? decoration(name, village.house) : built.splice(best, 1)[0]
      if (!found) throw new Error(`at level ${level} the player has no further ${name}`)
      return found
    },
  }
}

export function settle({ level, areas: reclaimed, buildings, life }: Plan) {
  const stock = level ? player(level) : newcomer
  const areas = [...FREE_AT_START, ...reclaimed]
  if (areas.length > stock.areas) throw new Error(`at level ${level} the player has only ${stock.areas} areas`)
  const added = buildings.map(({ name, front }) => place(stock.take(name), front))
  checkWay(areas)
  checkRoom(added, areas)
  checkLife(life, [...stock.first, ...added])
  const withGoods = added.map((building, i) => ({ building, shown: buildings[i].shown }))
  return { areas, buildings: [...stock.first.map(building => ({ building, shown: undefined })), ...withGoods] }
}

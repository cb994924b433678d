/** The buildings of the first day, and as many more around them as are wished for. */
import type { Tile } from '../../map/geometry.ts'
import type { BuildingRow } from '../../tables/generated/Tables.ts'
import type { Footprint, Land } from './Land.ts'
import type { VillageTables } from './loadTables.ts'
import { tilesAround } from './tilesAround.ts'

export interface Plot extends Footprint {
  model: string
  /** Of a field at work: the item that grows on it. */
  crop?: number
}

/** What a new player puts up first. */
const FIRST_STEPS: Plot[] = [
  { model: 'farmland_1_working', front: [57, 65], width: 2, length: 2, crop: 10030001 },
  { model: 'farmland_1', front: [57, 67], width: 2, length: 2 },
  { model: 'site_2_2', front: [53, 66], width: 2, length: 2 },
]
const MIDDLE: Tile = [58, 68]
/** Buildings stand close together in blocks of this many tiles, with a lane between the blocks. */
const BLOCK = 6

export function planBuildings(tables: VillageTables, land: Land, count: number) {
  function plotOf({ model, building }: BuildingRow, front: Tile): Plot {
    const { width, length } = tables.BuildingDesc[building]
    return { model, front, width, length }
  }
  const given = Object.values(tables.InitBuilding).map(row =>
    plotOf(tables.Building[row.building], [row.posX, row.posY]),
  )
  const plots = [...given, ...FIRST_STEPS]
  for (const plot of plots) land.buildOn(plot)
  if (plots.length >= count) return plots

  const choice = oneLevelOfEachKind(tables)
  const tiles = tilesAround(MIDDLE)
  while (plots.length < count) {
    const plot = plotOf(choice[(plots.length * 37) % choice.length], MIDDLE)
    const front = tiles.find(front => liesInBlock({ ...plot, front }) && land.canBuild({ ...plot, front }))
    if (!front) break
    land.buildOn({ ...plot, front })
    plots.push({ ...plot, front })
  }
  return plots
}

/** Houses and workshops, which have levels, count three times: else ornaments would fill the village. */
function oneLevelOfEachKind({ Building, InitBuilding }: VillageTables) {
  const given = Object.values(InitBuilding).map(row => Building[row.building].building)
  const rows = Object.values(Building).filter(row => row.level > 0 && !given.includes(row.building))
  return [...new Set(rows.map(row => row.building))].flatMap((kind, index) => {
    const levels = rows.filter(row => row.building === kind)
    return Array<BuildingRow>(levels.length > 1 ? 3 : 1).fill(levels[index % levels.length])
  })
}

const liesInBlock = ({ front: [x, y], width, length }: Footprint) =>
  x % (BLOCK + 1) >= width && y % (BLOCK + 1) >= length

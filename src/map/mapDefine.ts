/** The enumerations, paths and measures that all code of the map shares. */

export const TILEMAP_PATH = 'tilemap/map'

export enum BuildPointType {
  disabled = 0,
  normal = 1,
}

/** Also what a step onto the tile costs. */
export enum WayPointType {
  disabled = 0,
  road = 1,
  normal = 2,
}

/** Back to front. The last three are not drawn: they name the grids. */
export enum MapLayerOrder {
  water = 1,
  earth = 2,
  bank = 3,
  ground = 4,
  basestatic = 5,
  lockGroup = 6,
  object = 7,
  cloud = 8,
  ui = 9,
  layout = 10,
  mask = 11,
  waypoint = 12,
  buildpoint = 13,
  areapoint = 14,
}

export enum MapMode {
  normal = 0,
  /** Placing a new building. */
  buildLayout = 1,
  /** Moving buildings. */
  changeLayout = 2,
  /** Visiting another player's village. */
  friendManor = 3,
}

/** Whether buildings show their models or their base plates. */
export enum MapViewMode {
  normal = 0,
  base = 1,
}

export interface Size {
  width: number
  height: number
}

/** What the rows of `Building` are made of. It stands by itself because tables are read before the settings have their names. */

/** What sort of building a kind or a level row is. */
export enum BuildType {
  All = 0,
  Resident = 1,
  Productive = 2,
  Functional = 3,
  Decorative = 4,
  Repairable = 5,
  Material = 6,
  FruitTree = 7,
  Unclickable = 8,
  Wonder = 9,
}

/** What buildings grant by the `effect` of their rows: workers, room of the storehouse, and four rates in 1/10000. */
export const EFFECT = { workers: 1, output: 2, room: 3, fieldTime: 4, boothCoins: 5, workshopTime: 6 }

/** What rises over a building that has reached a level, by its row's `profit_tips`: workers, or a good it can now make. */
export const GAIN = { workers: 1, good: 2 }

/** What a row's `build_limit` asks for: a level, or a number of buildings. */
export const CONDITION = { level: 1, count: 2 }

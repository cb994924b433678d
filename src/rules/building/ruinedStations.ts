/** The kinds of building (rows of `BuildingDesc`) that the two stations are until they are repaired. */
export const RUINED_TRUCK_YARD = 10110011
export const RUINED_TRAIN_STATION = 10110021

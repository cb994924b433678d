/** The main house has no requests of its own: it is upgraded like every building, by `BuildingCtrl`. */
export const MainBuildingCtrl = { init() {} }

/** The enumerations, paths, scales and fixed kinds that all building code shares. */
import { MAIN_HOUSE, STOREHOUSE, TRAIN_STATION, TRUCK_YARD } from '../../../rules/ids.ts'
import { RedPointType } from '../../core/Define.ts'

export { BuildQueueType, BuildType } from '../../../rules/building.ts'
export { ProductQueueType } from '../../../rules/production.ts'

/**
 * The number goes to the server in the requests to build and to move, and comes back in the
 * building's record, so both sides must agree on the values.
 */
export enum BuildDirection {
  normal = 0,
  flip = 1,
}

/** What a building on the map shows. */
export enum BuildState {
  normal = 0,
  building = 1,
  buildFinish = 2,
  repairReady = 3,
  repairing = 4,
  repairFinish = 5,
  upgrading = 6,
  upgradeFinish = 7,
  /**
   * Only this state and `produceFinish` can show a production animation: here it is chosen by the
   * first job in the queue, there by the first finished good.
   */
  producing = 8,
  produceWaiting = 9,
  produceFinish = 10,
  /**
   * While an object is in this state, `matchObjectsToRecords` leaves it alone even if its tile
   * differs from the record.
   */
  layouting = 11,
}

/**
 * A prefix with its closing slash: the model's name is appended directly, with `_turned` after it
 * for a turned building.
 */
export const BUILD_MODEL_PATH = 'texture/buildmodel/'
export const BUILD_ICON_PATH = 'texture/buildmodel/'
export const BUILD_BASE_PATH = 'texture/build/base/'
export const BUILD_SCAFFOLD_PATH = 'texture/build/scaffold/'
export const Base_Normal_Res = 'prefab/prefabRes/base_blue'
export const Base_Disable_Res = 'prefab/prefabRes/base_red'

export const BUILD_MODEL_SCALE = 1 / 1.5
/**
 * A third of the picture's scale, about 0.22 against 0.67; `createModel` picks one of the two by
 * the form of the look.
 */
export const BUILD_SPINE_SCALE = 2 / 9

export const FruitClickAnimName = 'click'
export const FruitFlopAnimName = 'flop'

/** Kinds: rows of `BuildingDesc`. */
export const BUILD_NO_MAINHOUSE = MAIN_HOUSE
export const BUILD_NO_STOREHOUSE = STOREHOUSE
export const BUILD_NO_TRUCK = TRUCK_YARD
export const BUILD_NO_TRAIN = TRAIN_STATION
export const BUILD_NO_TEABOOTH = 10110031
/**
 * `getTeaBooth` looks for this kind first and falls back on `BUILD_NO_TEABOOTH`.
 */
export const BUILD_NO_TEABOOTH2 = 10110032
export const BUILD_NO_FRUITTREE_YOUNG = 10110041
export const BUILD_NO_FRUITTREE_YOUNG1 = 10110051
export const BUILD_NO_Frined = 10110091
export const BUILD_NO_StampAlbum = 10110101
export const BUILD_NO_MAIL = 10110111
export const BUILD_NO_Story = 10110121
export const BUILD_NO_NOTICE = 10120121

/** The kinds with a red point of their own. */
export const RED_POINTS: Record<number, RedPointType | undefined> = {
  [BUILD_NO_Frined]: RedPointType.Friend,
  [BUILD_NO_StampAlbum]: RedPointType.StampAlbum,
  [BUILD_NO_MAIL]: RedPointType.Mail,
  [BUILD_NO_Story]: RedPointType.Cabinet,
}

/** Rows of `Building`. */
export const BROKEN_TRUCK_YARD_ROW = 20110011
/**
 * Repair moves the yard from the broken row to this one. `isTrunkRepaired` only checks that
 * nothing stands on the broken row, so it also holds without a yard.
 */
export const TRUCK_YARD_ROW = 20110012
export const BROKEN_STATION_ROW = 20110021
export const STATION_ROW = 20110022

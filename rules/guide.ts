/** What the guide's tables say by numbers: how a stage is shown, what it waits for, and what prepares it. */

/** What ends a stage. */
export enum GuideActionType {
  click = 1,
  move = 2,
  close = 3,
}

export enum GuideFingerType {
  none = 0,
  ani = 1,
  img = 2,
}

/** Of a node on the map: its own rectangle, or the one around it and its children. */
export enum GuideBoundingBoxType {
  normal = 0,
  world = 1,
}

/** How the screen around the target is darkened: the target lies on top, or in a rectangular or a round hole. */
export enum GuideMaskType {
  none = 0,
  img = 1,
  rect = 2,
  mask = 3,
}

export enum GuideConditionExType {
  pedlarEnergy = 1,
  pedlarState = 2,
  pedlarGoldUp = 3,
  productTime = 4,
  productPlaceState = 5,
  buildState = 6,
  buildLeftTime = 7,
  buildFullLv = 8,
  taskWinTab = 9,
  truckOrderTime = 11,
  truckOrderState = 12,
  truckOrder = 13,
  truckOrderLoader = 14,
  truckOrderAppointCar = 15,
  accelerateWinSource = 16,
  truckRepaire = 17,
  truckCarLv = 18,
  trainRepair = 19,
  trainTime = 20,
  trainState = 21,
  limitTaskState = 22,
  areaCanUnlock = 23,
  areaUnlockFinish = 24,
  buildingWinType = 25,
  expandProductionItemCount = 26,
  hornItemCount = 27,
  haveCard = 28,
  haveMiddleRankBook = 29,
  sameCardMaxCount = 30,
  cardUpgradePage = 31,
  cardUpStarPage = 32,
  buildAllLessLv = 33,
  productWaiting = 34,
  truckVillage = 35,
  taskShowIDInMainView = 36,
  buildLv = 37,
  buildProduct = 38,
  pedlarItem = 39,
  buildFinishProduct = 40,
  buildCard = 41,
  forceGuide = 42,
  manorGift = 43,
  houseDressBought = 44,
  truckLocation = 45,
}

export enum GuideActionExType {
  pedlarTimeout = 1,
  searchBuildUID = 2,
  searchBuildUIDOnCondition = 3,
  moveBuildInView = 4,
  searchTaskIdxInTaskView = 5,
  accelerateWinTimeout = 6,
  productWinTimeout = 7,
  buildTimeout = 8,
  searchAreaUID = 9,
  searchAreaUIDOnCondition = 10,
  moveAreaInView = 11,
  searchFunitureByUID = 12,
  moveFurnitureInView = 13,
}

/** The conditions that stages of the guide name by their rows. Each gets the numbers of its row, and only reads. */
import { AreaStatus } from '../../../rules/area.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE, ProductQueueType } from '../../map/build/buildDefine.ts'
import { AccelerateData } from '../accelerate/AccelerateData.ts'
import { BagData } from '../bag/BagData.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { BuildingType } from '../building/BuildingDefine.ts'
import { CardData } from '../card/CardData.ts'
import { friendManorCtrl } from '../friendManor/friendManorCtrl.ts'
import { friendManorData } from '../friendManor/friendManorData.ts'
import { GuideData } from '../guide/GuideData.ts'
import { HouseDressData } from '../houseDress/HouseDressData.ts'
import { mainData } from '../main/mainData.ts'
import { PedlarData } from '../pedlar/PedlarData.ts'
import { taskData } from '../task/taskData.ts'
import { TaskState } from '../task/taskDefine.ts'
import { TrainData } from '../train/TrainData.ts'
import { TruckData } from '../truck/TruckData.ts'
import { GuideConditionExType as Type } from './GuideAdviseDefine.ts'

type Test = (...params: number[]) => boolean

const HELP = { none: 0, open: 1, finished: 2 }

export const GuideConditionExtend: Record<Type, Test> = {
  // The pedlar, and the one whom his window shows
  [Type.pedlarEnergy]: (min, max) => isWithin(PedlarData.energy, min, max),
  [Type.pedlarState]: canBeServed => PedlarData.checkLackMaterials(PedlarData.showingId) === !canBeServed,
  [Type.pedlarGoldUp]: isRaised => is(shownPedlar()?.goldUp, goldUp => goldUp > 0 === !!isRaised),
  [Type.pedlarItem]: (...items) =>
    is(
      shownPedlar()?.itemList,
      wants => wants.length === items.length && wants.every(each => items.includes(each.itemNo)),
    ),

  // Buildings by their kind
  [Type.buildState](kind, state) {
    const ids = buildData.getBuildIDsByBuildingNo(kind)
    return ids.length === 0 ? state === -1 : ids.some(id => stateOf(id) === state)
  },
  [Type.buildLeftTime]: (kind, state, min, max) =>
    buildData.getBuildIDsByBuildingNo(kind).some(id => {
      const work = buildData.getBuildQueue(id)
      return !!work && stateOf(id) === state && isWithin(secondsTo(work.endTime), min, max)
    }),
  [Type.buildFullLv](type, canGrow) {
    const rows = buildData.getHasBuildIDsByType(type).flatMap(id => buildData.rowOfBuilding(id) ?? [])
    const others = rows.filter(row => row.building !== BUILD_NO_MAINHOUSE)
    return others.length > 0 && others.some(row => row.next_level > 0) === !!canGrow
  },
  [Type.buildAllLessLv]: (kind, level) =>
    buildData.getBuildIDsByBuildingNo(kind).every(id => (buildData.rowOfBuilding(id)?.level ?? 0) <= level),
  [Type.buildFinishProduct]: (kind, product) => buildData.buildHaveFinishProduct(kind, product),
  [Type.productWaiting]: kind =>
    (kind ? buildData.getBuildIDsByBuildingNo(kind) : buildData.getBuildList()).some(id => {
      const [head] = buildData.getProductQueue(id) ?? []
      return head?.status === ProductQueueType.lineup && !buildData.getFinishProduct(id)?.length
    }),
  [Type.truckRepaire]: isRepaired => buildData.isTrunkRepaired() === !!isRepaired,
  [Type.trainRepair]: isRepaired => buildData.isTrainRepaired() === !!isRepaired,

  // The building's window
  [Type.buildingWinType]: tab => BuildingData.buildingUIType === tab,
  [Type.buildLv]: kind => showsBuilding(kind, BuildingType.Upgrade),
  [Type.buildProduct]: kind => showsBuilding(kind, BuildingType.Produce),
  [Type.productPlaceState]: (count, hasThem) =>
    is(buildData.getBuildData(shownBuilding()), ({ queueLimit }) => queueLimit >= count === !!hasThem),
  [Type.productTime]: (product, min, max) =>
    is(
      buildData.getProductQueue(shownBuilding())?.find(job => job.productNo === product),
      ({ endTime }) => isWithin(secondsTo(endTime), min, max),
    ),
  [Type.buildCard]: works =>
    !!buildData.getBuildData(shownBuilding()) && !!CardData.getCardByBuildId(shownBuilding()) === !!works,

  // Tasks
  [Type.taskWinTab]: tab => taskData.taskTab === tab,
  [Type.taskShowIDInMainView]: taskNo => mainData.showingTaskID === taskNo,
  [Type.limitTaskState](state) {
    if (state === HELP.none) return !taskData.timeLimitTaskActive
    const status = taskData.timeLimitTaskValid ? taskData.timeLimitTask?.taskStatus : undefined
    if (state === HELP.open) return status === TaskState.unfinished
    return state === HELP.finished && status === TaskState.finished
  },
  [Type.forceGuide]: isOver => GuideData.guideFinish === (isOver === 1),

  // Trucks: an order by its destination and its number, 0 for any
  [Type.truckOrderState]: (map, order, state) =>
    (map ? [map] : TruckData.getMapDataKeys())
      .flatMap(id => TruckData.getMapData(id)?.orderList ?? [])
      .some(each => each.state === state && (!order || each.id === order)),
  [Type.truckOrderTime]: (map, order, seconds) => TruckData.getOrderRemindTime(map, order).remainingTime >= seconds,
  [Type.truckOrder]: (map, order, exists) => !!TruckData.getOrderData(map, order) === !!exists,
  [Type.truckOrderLoader]: (map, order, isLoaded) => TruckData.getOrderLoader(map, order) === !!isLoaded,
  [Type.truckOrderAppointCar]: (map, order, hasTruck) =>
    is(TruckData.getOrderData(map, order), ({ truckId }) => truckId > 0 === !!hasTruck),
  [Type.truckCarLv]: (truck, level) => is(TruckData.getTruckData(truck), ({ lv }) => lv >= level),
  [Type.truckVillage]: (map, isKnown) => !!TruckData.getMapData(map) === !!isKnown,
  [Type.truckLocation]: place => TruckData.uiLocation === place,

  // Trains
  [Type.trainState]: (train, state) => TrainData.getTrainData(train)?.state === state,
  [Type.trainTime]: (train, seconds) =>
    is(TrainData.getTrainData(train)?.finishTime, finishTime => finishTime > 0 && -secondsTo(finishTime) > seconds),

  // Land
  [Type.areaCanUnlock]: area => !!areaCtrl.getAreaObjectByID(area)?.canUnlock(),
  [Type.areaUnlockFinish]: area =>
    is(
      areaData.getAreaDataByID(area),
      ({ status, unlockEnd }) => status === AreaStatus.unlocking && secondsTo(unlockEnd) <= 0,
    ),

  // Things in the bag: only the first stack counts
  [Type.expandProductionItemCount]: (item, min, max) => isWithin(BagData.getItemCountByItemNo(item), min, max),
  [Type.hornItemCount]: (item, min, max) => isWithin(BagData.getItemCountByItemNo(item), min, max),
  [Type.haveMiddleRankBook]: (item, count) => BagData.getItemCountByItemNo(item) > count,
  [Type.accelerateWinSource]: type => AccelerateData.accelerateType === type,

  // Cards
  [Type.haveCard]: count => CardData.getCardNums() > count,
  [Type.sameCardMaxCount]: count => CardData.getSameCardMaxCount() > count,
  [Type.cardUpgradePage]: page => CardData.curPage === page,
  [Type.cardUpStarPage]: page => CardData.curPage === page,

  // A visited village, and the own room: in another's there is nothing to furnish
  [Type.manorGift]: gift =>
    friendManorData.getAwardList().includes(gift) && !!friendManorCtrl.searchGiftObject(String(gift)),
  [Type.houseDressBought]: (piece, isOwned) =>
    !HouseDressData.other && HouseDressData.isMyOwnDecoration(piece) === !!isOwned,
}

/** What is not there meets no condition. */
const is = <Thing>(thing: Thing | null | undefined, test: (thing: Thing) => boolean) =>
  thing !== null && thing !== undefined && test(thing)

/** -1 leaves a side open. */
const isWithin = (value: number, min: number, max: number) =>
  (min === -1 || value >= min) && (max === -1 || value <= max)

const secondsTo = (time: number) => time - TimeManager.serverTime
const stateOf = (buildId: number) => buildCtrl.getBuildObject(buildId)?.BuildState
const shownPedlar = () => PedlarData.getPedlarData(PedlarData.showingId)
const shownBuilding = () => BuildingData.showingBuildingUID
const showsBuilding = (kind: number, tab: BuildingType) =>
  BuildingData.buildingUIType === tab && buildData.rowOfBuilding(shownBuilding())?.building === kind

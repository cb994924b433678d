/** What each type of jump does. True if it has taken place. */
import { footprintSize } from '../../../rules/building.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { autoOpened, type Opening, UIManager } from '../../core/UIManager.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildDirection, BuildQueueType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { BuildingType } from '../building/BuildingDefine.ts'
import { toast } from '../common/toast.ts'
import { constructingCtrl } from '../constructing/constructingCtrl.ts'
import { DecorationData } from '../decoration/DecorationData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum, ItemJumpEnum, JumpType } from '../main/mainDefine.ts'
import { PedlarData } from '../pedlar/PedlarData.ts'

export function jump(type: JumpType, param: number, tells: boolean): boolean {
  switch (type) {
    case JumpType.Produce:
    case JumpType.GetItem:
      return toSourceOf(param)
    case JumpType.Workshop:
      return toProduction(param)
    case JumpType.MakeBuild:
      return toCatalogue(param)
    case JumpType.BuildUpgrade:
      return toUpgrade(param, tells)
    case JumpType.BuildInfo:
      return toInfo(param)
    case JumpType.FocusBuild:
      return toOldest(param)
    case JumpType.FocusConstructBuild:
      return toSite(param, tells)
    case JumpType.ToBuildWithArrow:
      return pointAtBuilding(param)
    case JumpType.UnlockArea:
      return offerNextArea(param)
    case JumpType.FocusConstructArea:
      return pointAtReclaiming()
    case JumpType.ToAreaWithArrow:
      return pointAtArea(param)
    case JumpType.TeaBooth:
      return toTeaBooth()
    case JumpType.Pedelar:
      return toPedlar(param)
    case JumpType.Truck:
      return toTrucks(param)
    case JumpType.Train:
      return toTrain()
    case JumpType.Room:
      return toRoom()
    case JumpType.MainUI:
      return toMainScreen()
    case JumpType.ShowFuncArrow:
      return toMainScreen(param)
    default:
      return toWindow(type, param)
  }
}

function toWindow(type: JumpType, param: number) {
  switch (type) {
    case JumpType.Chat:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.Chat, true) && switchTo(WinType.ChatWin)
    case JumpType.Mall:
      return switchTo(WinType.MallWin, { selTabIndex: param })
    case JumpType.Friend:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.Friend, true) && switchTo(WinType.FriendWin, { tabIndex: param })
    case JumpType.Card:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.CardDraw, true) && switchTo(WinType.CardDrawWin)
    case JumpType.Talent:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.Card, true) && switchTo(WinType.CardListWin)
    case JumpType.Task:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.Task, true) && switchTo(WinType.Task, { tab: param })
    case JumpType.PurchaseLimits:
      return switchTo(WinType.PurchaseLimitsWin)
    case JumpType.Decoration:
      if (!DecorationData.getDecorationStillOnSale(param)) return refuse(CommonText.Tips.decorationNoSale)
      return switchTo(WinType.DecorationWin, { buildId: param })
    default:
      return false
  }
}

function toSourceOf(itemNo: number) {
  const item = mainData.getItemConf(itemNo)
  if (!item) return fail('没有配置物品：', itemNo)
  const [source, kind] = item.get_jump
  if (source === ItemJumpEnum.toBuild) return toProduction(kind, itemNo)
  if (source === ItemJumpEnum.toTrain) return toTrain()
  return source === ItemJumpEnum.toTruck && toTrucks()
}

function toMainScreen(funcID?: FuncEnum) {
  UIManager.closeAllDialogBut()
  if (funcID !== undefined) EventManager.sendEvent(EventType.ShowFuncArrow, { funcID })
  return true
}

function toCatalogue(kind: number) {
  const buildTy = buildData.getBuildingDescConf(kind)?.type
  return (
    mainCtrl.checkFuncMatchCondition(FuncEnum.MakeBuild, true) &&
    switchTo(WinType.Buildmake, { buildTy, buildNo: kind })
  )
}

function toProduction(kind: number, itemNo?: number) {
  const [first] = buildData.getBuildIDsByBuildingNo(kind)
  if (first === undefined) return offerToBuild(kind)
  const buildId = freeByLevel(kind).at(-1)
  if (buildId !== undefined) return switchTo(WinType.BuildingWin, { buildId, type: BuildingType.Produce, itemNo })
  refuse(CommonText.Tips.buildInBuilding)
  return pointAtBuilding(first)
}

/** The window that asks stays open below. */
function toUpgrade(kind: number, tells: boolean) {
  const buildId = freeByLevel(kind).at(-1)
  if (buildId === undefined) return explainNoneFree(kind, tells)
  // One that is open would keep its building, while the map goes to this one.
  if (UIManager.getWin(WinType.BuildingWin)) UIManager.closeWin(WinType.BuildingWin)
  const building = buildCtrl.getBuildObject(buildId)
  if (building) centreOn(building)
  return open(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade })
}

function toInfo(kind: number) {
  const [buildId] = freeByLevel(kind)
  if (buildId === undefined) return explainNoneFree(kind, true)
  return switchTo(WinType.BuildingWin, { buildId, type: BuildingType.Info })
}

/** Keeps the zoom, and leaves nothing open but the main screen. */
function toOldest(kind: number) {
  const [buildId] = buildData.getBuildIDsByBuildingNo(kind).sort((a, b) => a - b)
  if (buildId === undefined) return refuseForLackOf(kind)
  const building = buildCtrl.getBuildObject(buildId)
  if (!building) return fail('没有找到建筑 ID:', buildId)
  mapMgr.overlays.showArrowNode(building)
  centreOn(building)
  UIManager.closeAllWinBut([WinStack.Main])
  return true
}

/** Finished work first, then new buildings before upgrades, then what ends soonest. */
function toSite(kind: number, tells: boolean) {
  const sites = buildData.getBuildIDsByBuildingNo(kind).flatMap(buildId => {
    const queue = buildData.getBuildQueue(buildId)
    if (!queue) return []
    return { buildId, rank: queue.queueType === BuildQueueType.Finish ? -1 : queue.queueType, end: queue.endTime }
  })
  const [first] = sites.sort((a, b) => a.rank - b.rank || a.end - b.end || a.buildId - b.buildId)
  return first ? pointAtBuilding(first.buildId) : tells && refuseForLackOf(kind)
}

/** Those on which nobody is building, the lowest level first. */
function freeByLevel(kind: number) {
  const level = (id: number) => buildData.rowOfBuilding(id)?.level ?? 0
  const free = buildData.getBuildIDsByBuildingNo(kind).filter(id => !buildData.getBuildQueue(id))
  return free.sort((a, b) => level(a) - level(b))
}

function explainNoneFree(kind: number, tells: boolean) {
  if (buildData.getBuildIDsByBuildingNo(kind).length > 0) return tells && refuse(CommonText.Tips.buildInBuilding)
  if (tells) refuseForLackOf(kind)
  toCatalogue(kind)
  return false
}

function offerToBuild(kind: number) {
  refuseForLackOf(kind)
  return toCatalogue(kind)
}

function refuseForLackOf(kind: number) {
  return refuse(CommonText.Tips.noBuildTip.format(buildData.getBuildingDescConf(kind)?.name ?? ''))
}

/** The way in is a tab of the main house. */
function toRoom() {
  const house = buildData.getBuildMainHouseData()
  return !!house && switchTo(WinType.BuildingWin, { buildId: house.buildId, type: BuildingType.Dress })
}

function toTeaBooth() {
  const buildId = buildData.getTeaBooth()?.buildId
  const booth = buildCtrl.getBuildObject(buildId ?? 0)
  if (!booth) return fail('没有找到茶摊 ID:', buildId)
  UIManager.closeAllDialogBut()
  mapMgr.modes.abandonLayout()
  mapMgr.slides.slipMapTo(booth, () => UIManager.openWin(WinType.PedlarTeaBoothWin), {
    time: 0.5,
    delayTime: 0.5,
    opens: true,
  })
  return true
}

function toPedlar(id: number) {
  const pID = id || PedlarData.getAllPedlarKeys()[0]
  return pID > 0 ? switchTo(WinType.Pedelar, { pID }) : refuse(CommonText.Pedlar.noPedlar)
}

/** Goes on to a ruined station, since the tap on it offers the repair. */
function toTrain() {
  if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Train, true)) return false
  if (!buildData.isTrainRepaired()) refuse(CommonText.Tips.repaireTrain)
  UIManager.closeAllDialogBut()
  const record = buildData.getTrainBuild()
  const station = record && buildCtrl.getBuildObject(record.buildId)
  if (!station) return fail('没有找到建筑 ID:', record?.buildId)
  centreOn(station)
  station.onHit()
  return true
}

function toTrucks(mapID?: number) {
  if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Truck, true)) return false
  if (!buildData.isTrunkRepaired()) return refuse(CommonText.Tips.repaireTrunk)
  const record = buildData.getTrunkBuild()
  const yard = record && buildCtrl.getBuildObject(record.buildId)
  if (!yard) return fail('没有找到货运站 ID:', record?.buildId)
  centreOn(yard)
  return switchTo(WinType.TruckWin, { mapID })
}

/** A building that was being placed is let go: it would stay behind, out of sight. */
export function centreOn({ tileX, tileY }: { tileX: number; tileY: number }) {
  mapMgr.modes.abandonLayout()
  mapMgr.touch.stopMapSlip()
  mapMgr.camera.moveMapToTile(tileX, tileY)
}

function pointAtBuilding(buildId: number) {
  const building = buildCtrl.getBuildObject(buildId)
  if (!building) return fail('没有找到建筑 ID:', buildId)
  mapMgr.slides.recoverMapScale()
  mapMgr.overlays.showArrowNode(building)
  centreOn(building)
  UIManager.closeAllDialogBut()
  return true
}

function pointAtArea(areaId: number) {
  const row = areaData.getInitAreaConf(areaId)
  if (!row) return false
  const [tileX, tileY] = row.ui_tile_pos
  mapMgr.slides.recoverMapScale()
  mapMgr.overlays.showArrowNode(areaId)
  centreOn({ tileX, tileY })
  UIManager.closeAllDialogBut()
  return true
}

/** The one that is ready first. */
function pointAtReclaiming() {
  const end = (areaId: number) => areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0
  const [first] = constructingCtrl.getConstructingAreaIDs().sort((a, b) => end(a) - end(b) || a - b)
  return first === undefined ? refuse(CommonText.Tips.noConstructArea) : pointAtArea(first)
}

/** The first in order; for a kind of building that has found no place, the first with room for it. */
function offerNextArea(kind: number) {
  const offered = areaCtrl.offeredAreas()
  const next = offered.find(areaId => hasRoomFor(kind, areaId)) ?? offered.at(0)
  if (next === undefined) return refuse(CommonText.Tips.noCanUnlockArea)
  UIManager.closeAllDialogBut()
  mapMgr.taps.onAreaHit(next)
  return true
}

function hasRoomFor(kind: number, areaId: number) {
  const row = kind > 0 && buildData.getBuildingDescConf(kind)
  const { normal, flip } = BuildDirection
  return !!row && [normal, flip].some(dir => mapMgr.grids.wouldFit(areaId, footprintSize(row, dir)))
}

function open<Type extends WinType>(type: Type, ...[params]: Opening<Type>) {
  UIManager.openWin<WinType>(type, autoOpened(params))
  return true
}

/** In place of the dialogues. */
function switchTo<Type extends WinType>(type: Type, ...params: Opening<Type>) {
  UIManager.closeAllDialogBut()
  return open(type, ...params)
}

function refuse(msg: string) {
  toast(msg)
  return false
}

/** A fault in the data, which the player can do nothing about. */
export function fail(what: string, id?: number) {
  Log.e(what, id)
  return false
}

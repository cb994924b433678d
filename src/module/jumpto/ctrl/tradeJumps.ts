/** The jumps to where goods are sold: tea booth, pedlar, trucks and train. */
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH, BUILD_NO_TEABOOTH2 } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { openOrExcuse } from '../../common/openOrExcuse.ts'
import { mainCtrl } from '../../main/mainCtrl.ts'
import { FuncEnum } from '../../main/mainDefine.ts'
import { PedlarData } from '../../pedlar/PedlarData.ts'
import { switchTo } from './opening.ts'
import { centreOn } from './pointing.ts'
import { fail, refuse } from './refusals.ts'

export function toTeaBooth() {
  const [buildId] = [BUILD_NO_TEABOOTH, BUILD_NO_TEABOOTH2].flatMap(kind => buildData.getBuildIDsByBuildingNo(kind))
  const booth = buildCtrl.getBuildObject(buildId)
  if (!booth) return fail('没有找到茶摊 ID:', buildId)
  UIManager.closeAllDialogBut()
  mapMgr.modes.abandonLayout()
  mapMgr.slides.slipMapTo(booth, () => openOrExcuse(WinType.PedlarTeaBoothWin), { time: 0.5, delayTime: 0.5 })
  return true
}

export function toPedlar(id: number) {
  const pID = id || PedlarData.getAllPedlarKeys()[0]
  return pID > 0 ? switchTo(WinType.Pedelar, { pID }) : refuse(CommonText.Pedlar.noPedlar)
}

/** Goes on to a ruined station, since the tap on it offers the repair. */
export function toTrain() {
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

export function toTrucks(mapID?: number) {
  if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Truck, true)) return false
  if (!buildData.isTrunkRepaired()) return refuse(CommonText.Tips.repaireTrunk)
  const record = buildData.getTrunkBuild()
  const yard = record && buildCtrl.getBuildObject(record.buildId)
  if (!yard) return fail('没有找到货运站 ID:', record?.buildId)
  centreOn(yard)
  return switchTo(WinType.TruckWin, { mapID })
}

/** The buttons of train, trucks and tea booth: each slides the map to its building, and then opens the feature. */
import { CommonText } from '../../../core/CommonText.ts'
import { Log } from '../../../core/Log.ts'
import type { View } from '../../../gui/index.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH, BUILD_NO_TEABOOTH2 } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { toast } from '../../common/toast.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { FuncEnum } from '../mainDefine.ts'

const SLIDE = { time: 0.5, delayTime: 0.5 }

export class StationVisits {
  /** Only the last tap opens anything, although every slide calls back. */
  private taps = 0

  constructor(private readonly screen: View) {}

  toTrain() {
    if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Train, true)) return
    this.slideTo(buildData.getTrainBuild()?.buildId, '火车建筑', () => {
      if (!buildData.isTrainRepaired()) toast(CommonText.Tips.repaireTrain)
      mainCtrl.openFuncByID(FuncEnum.Train)
    })
  }

  toTrucks() {
    if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Truck, true)) return
    this.slideTo(buildData.getTrunkBuild()?.buildId, '货运建筑', () => {
      if (!buildData.isTrunkRepaired()) toast(CommonText.Tips.repaireTrunk)
      mainCtrl.openFuncByID(FuncEnum.Truck)
    })
  }

  toTeaBooth() {
    const [booth] = [BUILD_NO_TEABOOTH2, BUILD_NO_TEABOOTH].flatMap(kind => buildData.getBuildIDsByBuildingNo(kind))
    this.slideTo(booth, '茶摊', () => mainCtrl.openFuncByID(FuncEnum.Pedlar))
  }

  private slideTo(buildId: number | undefined, name: string, open: () => void) {
    const building = buildCtrl.getBuildObject(buildId ?? 0)
    if (!building) return Log.log(`没有找到${name} ID:`, buildId)
    const tap = ++this.taps
    // The player may have gone on to the layout editor meanwhile.
    mapMgr.slides.slipMapTo(building, () => tap === this.taps && this.screen.shown && open(), SLIDE)
  }
}

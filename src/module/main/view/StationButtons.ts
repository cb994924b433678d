/** The buttons of train, trucks and tea booth: what waits there, and a slide of the map to the building that opens it. */
import { CommonText } from '../../../core/CommonText.ts'
import { Log } from '../../../core/Log.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import { toast } from '../../common/toast.ts'
import { TrainData } from '../../train/TrainData.ts'
import { TruckData } from '../../truck/TruckData.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { FuncEnum } from '../mainDefine.ts'

/**
 * Wires the taps of three buttons and sets the state pages of two of them from the train and truck
 * data. A tap on train or trucks must first pass the condition check of mainCtrl; the tea booth
 * goes without one. All three end in slideTo, which finds the building and hands an opening
 * callback to the map's slide, so the feature opens from that callback and not from the tap
 * itself.
 */
const SLIDE = { time: 0.5, delayTime: 0.5, opens: true }

export class StationButtons {
  constructor(private readonly screen: Pick<UI_MainView, 'm_huoche' | 'm_huoyun' | 'm_pedlart'>) {
    screen.m_huoche.onTap = () => this.toTrain()
    screen.m_huoyun.onTap = () => this.toTrucks()
    screen.m_pedlart.onTap = () => this.toTeaBooth()
  }

  updateStationIcons() {
    this.updateTruckIconState()
    this.updateTrainIconState()
  }

  updateTruckIconState() {
    this.screen.m_huoyun.m_ctrlState.selectedIndex = TruckData.getMainIconState()
  }

  updateTrainIconState() {
    this.screen.m_huoche.m_ctrlState.selectedIndex = TrainData.getMainIconState()
  }

  private toTrain() {
    if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Train, true)) return
    this.slideTo(buildData.getTrainBuild()?.buildId, '火车建筑', () => {
      // Asked when the callback runs, not at the tap. An unrepaired train only adds a toast: the
      // feature is opened all the same.
      if (!buildData.isTrainRepaired()) toast(CommonText.Tips.repaireTrain)
      mainCtrl.openFuncByID(FuncEnum.Train)
    })
  }

  private toTrucks() {
    if (!mainCtrl.checkFuncMatchCondition(FuncEnum.Truck, true)) return
    this.slideTo(buildData.getTrunkBuild()?.buildId, '货运建筑', () => {
      if (!buildData.isTrunkRepaired()) toast(CommonText.Tips.repaireTrunk)
      mainCtrl.openFuncByID(FuncEnum.Truck)
    })
  }

  private toTeaBooth() {
    this.slideTo(buildData.getTeaBooth()?.buildId, '茶摊', () => mainCtrl.openFuncByID(FuncEnum.Pedlar))
  }

  /**
   * A caller whose building is missing passes undefined, which is looked up as 0. If nothing is
   * found the tap is only logged, and `open` is not called.
   */
  private slideTo(buildId: number | undefined, name: string, open: () => void) {
    const building = buildCtrl.getBuildObject(buildId ?? 0)
    if (building) mapMgr.slides.slipMapTo(building, open, SLIDE)
    else Log.log(`没有找到${name} ID:`, buildId)
  }
}

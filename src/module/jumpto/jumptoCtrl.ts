/** Leads from one feature to another. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import {
  BUILD_NO_Frined,
  BUILD_NO_MAIL,
  BUILD_NO_STOREHOUSE,
  BUILD_NO_StampAlbum,
  BUILD_NO_Story,
  BUILD_NO_TEABOOTH,
  BUILD_NO_TEABOOTH2,
  BUILD_NO_TRAIN,
  BUILD_NO_TRUCK,
} from '../../map/build/buildDefine.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'

export const jumptoCtrl = {
  /** Opens what a kind of building stands for. True also where there is nothing. */
  jumpToFuncByBuildNo(kind: number) {
    ENTRANCES[kind]?.()
    return true
  },
}

const ENTRANCES: Record<number, (() => void) | undefined> = {
  [BUILD_NO_Frined]: () => mainCtrl.openFuncByID(FuncEnum.Friend),
  [BUILD_NO_StampAlbum]: () => mainCtrl.openFuncByID(FuncEnum.StampAlbum),
  [BUILD_NO_Story]: () => mainCtrl.openFuncByID(FuncEnum.Story),
  [BUILD_NO_STOREHOUSE]: () => UIManager.openWin(WinType.Storehouse),
  [BUILD_NO_TRAIN]: () => UIManager.openWin(WinType.TrainWin),
  [BUILD_NO_TRUCK]: () => UIManager.openWin(WinType.TruckWin),
  [BUILD_NO_TEABOOTH]: openTeaBooth,
  [BUILD_NO_TEABOOTH2]: openTeaBooth,
  [BUILD_NO_MAIL]: () => UIManager.openWin(WinType.MailWin),
}

function openTeaBooth() {
  if (mainData.playerInfo.level.value > 1) UIManager.openWin(WinType.PedlarTeaBoothWin)
}

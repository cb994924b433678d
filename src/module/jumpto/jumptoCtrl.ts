/** Leads from wherever a goal is named to the window or the place where it is worked on. */
import { WinType } from '../../core/Define.ts'
import { autoOpened, type Opening, UIManager } from '../../core/UIManager.ts'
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
import { FuncEnum, type JumpType } from '../main/mainDefine.ts'
import { fail, jump } from './jumps.ts'
import { jumptoData } from './jumptoData.ts'

export const jumptoCtrl = {
  init() {},

  /** False if it was refused. `showMessages` counts for `BuildUpgrade` and `FocusConstructBuild`. */
  jumpToByType(type: JumpType, param?: number | null, showMessages?: boolean | null) {
    return jump(type, param ?? 0, showMessages ?? true)
  },

  /** `id` is a row of `GetJump`; 0 leads nowhere. */
  jumpToByJumpID(id: number) {
    if (!id) return false
    const row = jumptoData.getGetJumpConf(id)
    return row ? jumptoCtrl.jumpToByType(row.type, row.param1) : fail('没有配置跳转类型', id)
  },

  /** Opens what a kind of building stands for. True also where there is nothing. */
  jumpToFuncByBuildNo(kind: number) {
    enter(kind)
    return true
  },

  openWin<Type extends WinType>(type: Type, ...[params]: Opening<Type>) {
    UIManager.openWin<WinType>(type, autoOpened(params))
  },

  openFuncByID(id: FuncEnum) {
    mainCtrl.openFuncByID(id, { autoOpen: true })
  },
}

function enter(kind: number) {
  switch (kind) {
    case BUILD_NO_Frined:
      return jumptoCtrl.openFuncByID(FuncEnum.Friend)
    case BUILD_NO_StampAlbum:
      return jumptoCtrl.openFuncByID(FuncEnum.StampAlbum)
    case BUILD_NO_Story:
      return jumptoCtrl.openFuncByID(FuncEnum.Story)
    case BUILD_NO_STOREHOUSE:
      return jumptoCtrl.openWin(WinType.Storehouse)
    case BUILD_NO_TRAIN:
      return jumptoCtrl.openWin(WinType.TrainWin)
    case BUILD_NO_TRUCK:
      return jumptoCtrl.openWin(WinType.TruckWin)
    case BUILD_NO_TEABOOTH:
    case BUILD_NO_TEABOOTH2:
      return mainData.playerInfo.level.value > 1 && jumptoCtrl.openWin(WinType.PedlarTeaBoothWin)
    case BUILD_NO_MAIL:
      return jumptoCtrl.openWin(WinType.MailWin)
  }
}

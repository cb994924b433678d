/** Lets the offers of rare buildings and wonders open by themselves. */
import { WinType } from '../../core/Define.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum, WinAutoIndex } from '../main/mainDefine.ts'
import { DecorationData } from './DecorationData.ts'

export const DecorationCtrl = {
  showDecorationWin() {
    if (mainData.hasAutoOpenWin(WinType.DecorationWin) || !DecorationData.canShowWin()) return
    mainData.addAutoOpenWin(WinType.DecorationWin, undefined, WinAutoIndex.Decoration)
  },

  showWonderWin() {
    const isItsLevel = mainData.getFuncConf(FuncEnum.Wonder)?.lv_limit === mainData.playerInfo.level.value
    if (!isItsLevel || mainData.hasAutoOpenWin(WinType.WonderWin) || !DecorationData.checkWonderOpen()) return
    mainData.addAutoOpenWin(WinType.WonderWin, undefined, WinAutoIndex.Wonder)
  },
}

/** Lets the offers of rare buildings and wonders open by themselves, and marks what was bought in the catalogue. */
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum, WinAutoIndex } from '../main/mainDefine.ts'
import { DecorationData } from './DecorationData.ts'

export const DecorationCtrl = {
  init() {
    EventManager.regEvent(EventType.EnterMain, this.showDecorationWin, this)
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => markBlueprint(id), DecorationCtrl)
  },

  /** Once a day: with the login, or with the level that opens the offer. */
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

/** The catalogue points at what can be built now, also after the next login. */
function markBlueprint(offer: number) {
  const bought = DecorationData.getDecorationDataByRechargeId(offer)
  const kind = bought && buildData.getBuildingConf(bought.building)?.building
  if (!kind) return
  RedPointManager.update(RedPointType.BuildMake, true, kind)
  const remembered = LocalData.getRedPoint(RedPointType.BuildMake).find(({ id }) => Number(id) === kind)
  if (!remembered) return
  remembered.rp = true
  LocalData.saveUser()
}

/** Lets the offers of rare buildings and wonders open by themselves, and marks what was bought in the catalogue. */
import type { OrnamentRow } from '../../../tables/generated/Tables.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum, WinAutoIndex } from '../main/mainDefine.ts'
import { showPurchase } from '../mall/showPurchase.ts'
import { DecorationData } from './DecorationData.ts'

export const DecorationCtrl = {
  init() {
    EventManager.regEvent(EventType.EnterMain, this.showDecorationWin, this)
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => onPurchase(id), DecorationCtrl)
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

function onPurchase(offer: number) {
  const bought = DecorationData.getDecorationDataByRechargeId(offer)
  if (!bought) return
  markBlueprint(bought)
  showPurchase(offer)
}

/** The catalogue points at what can be built now, also after the next login. */
function markBlueprint({ building }: OrnamentRow) {
  const kind = buildData.getBuildingConf(building)?.building
  if (!kind) return
  RedPointManager.update(RedPointType.BuildMake, true, kind)
  const remembered = LocalData.getRedPoint(RedPointType.BuildMake).find(({ id }) => Number(id) === kind)
  if (!remembered) return
  remembered.rp = true
  LocalData.saveUser()
}

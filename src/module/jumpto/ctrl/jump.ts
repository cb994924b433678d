/** What each type of jump does. True if it has taken place. */
import { CommonText } from '../../../core/CommonText.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { DecorationData } from '../../decoration/DecorationData.ts'
import { mainCtrl } from '../../main/mainCtrl.ts'
import { mainData } from '../../main/mainData.ts'
import { FuncEnum, ItemJumpEnum, JumpType } from '../../main/mainDefine.ts'
import { toCatalogue, toInfo, toOldest, toProduction, toSite, toUpgrade } from './buildingJumps.ts'
import { switchTo } from './opening.ts'
import { offerNextArea, pointAtArea, pointAtBuilding, pointAtReclaiming } from './pointing.ts'
import { fail, hasLevelFor, refuse } from './refusals.ts'
import { toPedlar, toTeaBooth, toTrain, toTrucks } from './tradeJumps.ts'

export function jump(type: JumpType, param: number, tells: boolean): boolean {
  switch (type) {
    case JumpType.Produce:
    case JumpType.GetItem:
      return toSourceOf(param)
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
      return offerNextArea()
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
      return hasLevelFor(FuncEnum.Chat) && switchTo(WinType.ChatWin)
    case JumpType.Mall:
      return switchTo(WinType.MallWin, { selTabIndex: param })
    case JumpType.Friend:
      return hasLevelFor(FuncEnum.Friend) && switchTo(WinType.FriendWin, { tabIndex: param })
    case JumpType.Card:
      return mainCtrl.checkFuncMatchCondition(FuncEnum.CardDraw, true) && switchTo(WinType.CardDrawWin)
    case JumpType.Talent:
      return hasLevelFor(FuncEnum.Card) && switchTo(WinType.CardListWin)
    case JumpType.Task:
      return hasLevelFor(FuncEnum.Task) && switchTo(WinType.Task, { tab: param })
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
  if (source === ItemJumpEnum.toBuild) return toProduction(kind)
  if (source === ItemJumpEnum.toTrain) return toTrain()
  return source === ItemJumpEnum.toTruck && toTrucks()
}

function toMainScreen(funcID?: FuncEnum) {
  UIManager.closeAllDialogBut()
  if (funcID !== undefined) EventManager.sendEvent(EventType.ShowFuncArrow, { funcID })
  return true
}

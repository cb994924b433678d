/** What the player is told when the server refuses something, sends the player away, or cannot be reached. */
import { SCProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../../tables/generated/Refusals.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { WinStack, WinType } from '../../../core/Define.ts'
import { NetManger, refusalKey } from '../../../core/NetManger.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { LackTipsParams } from '../../common/LackTipsWin.ts'
import { toast } from '../../common/toast.ts'
import { loginCtrl } from '../../login/loginCtrl.ts'
import { mainData } from '../mainData.ts'

/** Goods could not be collected for lack of room. */
const STOREHOUSE_FULL = refusalKey(SCProtos.BuildCollectProduct, REFUSALS[SCProtos.BuildCollectProduct].storehouseFull)
/** The row for every failure that has none of its own; its text is a single word. */
const GENERAL_FAILURE = 100001

const logOut = () => loginCtrl.logout()

export function showServerError(key: number) {
  const canExtend = key === STOREHOUSE_FULL && TimeManager.serverTime >= mainData.playerInfo.tmpBankTime.value
  if (!canExtend) return toast(mainData.getErrorMsg(key))
  // One swipe over finished goods is refused several times, and these dialogues would pile up.
  const shown = UIManager.getWin(WinType.LackTipsWin)?.params as LackTipsParams | undefined
  if (!shown?.isStoreHouse) UIManager.openWin(WinType.LackTipsWin, { isStoreHouse: true, jumpcallback() {} })
}

export function showKick(reason?: number) {
  NetManger.closeSocket()
  const { sameAccount, serverKick } = CommonText.KickContent
  const content = reason === REFUSALS[SCProtos.KickPlayerOffline].loggedInElsewhere ? sameAccount : serverKick
  // Above the guide, which would keep the player from it.
  UIManager.openWin(WinType.SysNotifyWin, { content, sure: logOut, close: logOut })
}

export function showConnectionLost() {
  UIManager.closeAllWinBut([WinStack.Main])
  askToLogInAgain()
}

export function askToLogInAgain(content: string = CommonText.Tips.reconnectFailed) {
  UIManager.openWin(WinType.NotifyWin, { content, blank: false, sure: logOut })
}

export function explainRefusedLoad(key: number) {
  return (key !== GENERAL_FAILURE && mainData.getErrorCfg(key)?.text) || CommonText.Login.loadRefused
}

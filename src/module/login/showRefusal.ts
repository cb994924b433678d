/** Tells a player who has no form to go back to why the server does not let them in. Its one button leads on. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../tables/generated/Refusals.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { PlatformAccount } from './PlatformAccount.ts'

interface Ways {
  platform: PlatformAccount
  /** For a guest whose identity the platform has checked. */
  onVerified(): void
  otherwise(): void
}

export function showRefusal(error: Error, errorCode: number | undefined, ways: Ways) {
  const onChecked = (ok: boolean) => {
    if (ok) ways.onVerified()
    else if (!UIManager.getWin(WinType.NotifyWin)) showRefusal(error, errorCode, ways)
  }
  const canVerify = errorCode === REFUSALS[SCProtos.PlayerInfo].mustVerify && ways.platform.hasIdentityCheck()
  UIManager.openWin(WinType.NotifyWin, {
    // The connection's own texts mean little to a player.
    content: errorCode === 0 ? `${CommonText.Login.noAnswer}\n${error.message}` : error.message,
    blank: false,
    sure: canVerify ? () => ways.platform.verifyNameSDK(true, onChecked) : ways.otherwise,
  })
}

/** The button that counts down what is left of a minor's play time today. */
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { TextManager } from '../../../core/TextManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { UI_RealName } from '../../../ui/Main/UI_RealName.ts'
import { realnameData } from '../../realName/realnameData.ts'
import { mainCtrl } from '../mainCtrl.ts'

/**
 * Runs the countdown on the button and opens the notices that belong to it. onRealNameVerify
 * starts it and hands over tick, which makes the text, and sendToRest, which leads to the logout.
 * A tap goes to explain, which sends an unverified player to the RealName window.
 */
const WARNING_SECONDS = 600
const HOUR = 3600

export class PlayTimeButton {
  constructor(
    private readonly button: UI_RealName,
    private readonly timerOwner: object,
  ) {
    button.onTap = explain
  }

  onRealNameVerify() {
    const isMinor = realnameData.isVerify() && realnameData.isChild()
    const left = isMinor ? realnameData.getCountdownTime() : 0
    // A minor with nothing left keeps the button as it was.
    if (!isMinor || left > 0) this.button.visible = isMinor
    // The countdown takes a point in time, not a duration: 900 seconds left at server time 5000
    // give 5900.
    const end = TimeManager.serverTime + left
    TimeManager.countdown(this.button.m_time, this.timerOwner, end, 1, tick, sendToRest)
  }
}

function explain() {
  if (!realnameData.isVerify()) return UIManager.openWin(WinType.RealName)
  const left = TextManager.getTimeStr(realnameData.getCountdownTime())
  tell(CommonText.RealName.playTime.format(realnameData.playTime / HOUR, left))
}

function tick(left: number) {
  // Compares for equality so that the notice comes at one tick only; a count that starts at 500
  // brings none.
  if (left === WARNING_SECONDS) tell(CommonText.RealName.timeRemain.format(TextManager.getTimeStr(left)))
  return TextManager.getTimeStr(left, true)
}

function tell(content: string) {
  UIManager.openWin(WinType.NotifyWin, { content, sure() {} })
}

function sendToRest() {
  const content = CommonText.RealName.timeOut
  UIManager.openWin(WinType.NotifyWin, { content, blank: false, sure: () => mainCtrl.logoutGame() })
}

/** The part of the main screen that starts the tutorial and shows it where the build button is. */

import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { centreOf } from '../../../gui/index.ts'
import { GuideCtrl } from '../../guide/GuideCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { EffectStarters } from './EffectStarters.ts'

/**
 * Opens the tutorial's windows, provided they are registered. checkGuide starts the tutorial
 * unless it is finished or running, and showGuide answers the ShowGuide event with the place of
 * the build button.
 */
const STEPS_WITH_HOLE = [10022, 10025]
const STEPS_WITHOUT_HOLE = [10061, 10082]

export abstract class GuideHooks extends EffectStarters {
  checkGuide() {
    if (GuideData.guideFinish || GuideData.guiding || !UIManager.isWinRegistered(WinType.GuideMask)) return
    // Set before the window opens, so that a further checkGuide in the meantime returns at once.
    GuideData.guiding = true
    UIManager.openWin(WinType.GuideMask)
    GuideCtrl.startGuide()
  }

  showGuide(stepId = GuideData.guideId) {
    if (!UIManager.isWinRegistered(WinType.GuideTalk)) return
    const button = this.contentPane.m_cb.m_build
    const { width, height } = button.rectIn()
    const posList = [centreOf(button)]
    // Only these steps pass the button's size along. Step 10061 gets the centre alone, and a step
    // in neither list opens nothing.
    if (STEPS_WITH_HOLE.includes(stepId)) UIManager.openWin(WinType.GuideTalk, { posList, width, height })
    else if (STEPS_WITHOUT_HOLE.includes(stepId)) UIManager.openWin(WinType.GuideTalk, { posList })
  }

  protected followGuide() {
    EventManager.regEvent(EventType.ShowGuide, this.showGuide, this)
  }
}

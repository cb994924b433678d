/** Starts the tutorial from the main screen, and shows it where the build button is. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { centreOf, type View } from '../../../gui/index.ts'
import { GuideCtrl } from '../../guide/GuideCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'

/**
 * Two entries share the build button's tutorial: checkGuide starts it unless it is finished or
 * running, and showGuide opens the talk at the button for the steps listed here. Steps of the
 * first list pass the button's size along with its centre, the second list only the centre. A step
 * in neither list opens nothing.
 */
const STEPS_WITH_HOLE = [10022, 10025]
const STEPS_WITHOUT_HOLE = [10061, 10082]

export class TutorialHooks {
  constructor(private readonly buildButton: View) {}

  checkGuide() {
    if (GuideData.guideFinish || GuideData.guiding || !UIManager.isWinRegistered(WinType.GuideMask)) return
    // Set before the window opens, so that a further checkGuide returns at once.
    GuideData.guiding = true
    UIManager.openWin(WinType.GuideMask)
    GuideCtrl.startGuide()
  }

  showGuide(stepId = GuideData.guideId) {
    if (!UIManager.isWinRegistered(WinType.GuideTalk)) return
    const { width, height } = this.buildButton.rectIn()
    const posList = [centreOf(this.buildButton)]
    if (STEPS_WITH_HOLE.includes(stepId)) UIManager.openWin(WinType.GuideTalk, { posList, width, height })
    else if (STEPS_WITHOUT_HOLE.includes(stepId)) UIManager.openWin(WinType.GuideTalk, { posList })
  }
}

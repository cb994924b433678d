/** Shows the tutorial where the buttons of a building's window are. */

import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { centreOf } from '../../../gui/index.ts'
import type { UI_BuildingWin } from '../../../ui/Building/UI_BuildingWin.ts'
import { GuideData } from '../../guide/GuideData.ts'

const NEXT_FIELD_STEP = 10033
const CLOSE_STEP = 10042

export function pointAtButton(view: UI_BuildingWin, step?: number) {
  const button = { [NEXT_FIELD_STEP]: view.m_next, [CLOSE_STEP]: view.m_btnBack }[step || GuideData.guideId]
  if (button) UIManager.openWin(WinType.GuideTalk, { posList: [centreOf(button)] })
}

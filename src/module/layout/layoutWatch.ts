/** Ends a layout mode that has lost its window or its map: without them the player would find no way out. */
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mapMgr } from '../../map/mapMgr.ts'

/** Jumps can open these from any dialogue, and they use the map themselves. */
const RIVALS = [WinType.BuildingWin, WinType.AreaUnlockWin, WinType.BuildInfoWin, WinType.Buildmake]

/** The last one also tells that a window could not be loaded. */
const CHANGES = [EventType.OpenWin, EventType.CloseWin, EventType.UIStackEmpty]

export const layoutWatch = {
  init() {
    for (const change of CHANGES) EventManager.regEvent(change, checkSoon, layoutWatch)
  },
}

/** On its way into the mode the map closes all windows, and opens the editor only then. */
function checkSoon() {
  TimerManager.unscheduleForTarget(layoutWatch)
  if (mapMgr.modes.isLayingOut) TimerManager.scheduleOnceByFrame(check, layoutWatch)
}

function check() {
  const shown = UIManager.getWinList()
  const hasWindow = shown.some(win => win.winStack === WinStack.Layout)
  if (!hasWindow || shown.some(win => RIVALS.includes(win.winType))) mapMgr.modes.abandonLayout()
}

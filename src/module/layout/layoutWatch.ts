/** Ends a layout mode that has lost its window or its map: without them the player would find no way out. */
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mapMgr } from '../../map/mapMgr.ts'

/** Jumps can open these from any dialogue, and they use the map themselves. */
const RIVALS = [WinType.BuildingWin, WinType.AreaUnlockWin, WinType.BuildInfoWin, WinType.Buildmake]

export const layoutWatch = {
  init() {
    EventManager.regEvent(EventType.MapModeChange, onModeChange, layoutWatch)
  },
}

function onModeChange() {
  TimerManager.unscheduleForTarget(layoutWatch)
  if (mapMgr.modes.isLayingOut) TimerManager.scheduleForverByFrame(check, layoutWatch)
}

function check() {
  const shown = UIManager.getWinList()
  const hasWindow = shown.some(win => win.winStack === WinStack.Layout)
  if (!hasWindow || shown.some(win => RIVALS.includes(win.winType))) mapMgr.modes.abandonLayout()
}

/** Says in a toast what a window would have explained, if that window could not be opened. */
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'

export function tellUnlessOpen(type: WinType, msg: string) {
  if (!UIManager.getWin(type)) EventManager.sendEvent(EventType.AddTipsMsg, { msg })
}

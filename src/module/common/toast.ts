/** Shows a short message that fades by itself. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'

export function toast(msg: string) {
  EventManager.sendEvent(EventType.AddTipsMsg, { msg })
}

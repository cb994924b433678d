/** What windows and components have registered with themselves as the target, while they are shown. */
import { EventType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { TimerManager } from '../TimerManager.ts'

export function followRenewals(target: object, refresh: () => void) {
  EventManager.regEvent(EventType.StateRenewed, refresh, target)
}

export function dropListenersAndTimers(target: object) {
  EventManager.unregAllEvent(target)
  TimerManager.unscheduleForTarget(target)
}

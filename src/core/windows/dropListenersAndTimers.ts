/** Ends all that a window or component has registered with itself as the target. */
import { EventManager } from '../EventManager.ts'
import { TimerManager } from '../TimerManager.ts'

export function dropListenersAndTimers(target: object) {
  EventManager.unregAllEvent(target)
  TimerManager.unscheduleForTarget(target)
}

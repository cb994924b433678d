/**
 * One tap, one payment. What a tap spends or claims runs once from that tap until everything it has sent is answered
 * (or refused, or timed out), and at least for the length of a double tap.
 */
import { NetManger } from './NetManger.ts'
import type { PendingRequest } from './net/PendingRequest.ts'

const DOUBLE_TAP_MS = 400
/** Two touches of a double tap lie no further apart, in pixels of the page. */
const SAME_PLACE = 40

interface Touch {
  timeStamp: number
  clientX: number
  clientY: number
}

const running = new Map<unknown, { at: number; sent: readonly PendingRequest[] }>()
let lastTouch: Touch | undefined

/**
 * Runs `action` unless the last one of this `subject` still runs, and tells whether it did. The subject is what is
 * paid or changed: a window or row (`this`), or a text such as `build 12` where several places lead to the same thing.
 */
export function once(subject: unknown, action: () => void) {
  const now = performance.now()
  for (const [key, { at, sent }] of running) {
    if (now - at >= DOUBLE_TAP_MS && !sent.some(request => NetManger.isWaiting(request))) running.delete(key)
  }
  if (running.has(subject)) return false
  const run = { at: now, sent: [] as readonly PendingRequest[] }
  running.set(subject, run)
  run.sent = NetManger.sentBy(action)
  return true
}

/**
 * The handler of a button that spends or claims: `button.onTap = singleTap(this, () => TrainCrtl.requestTrainUnlock(id))`.
 * The second touch of a double tap also does nothing on whatever button has come under the finger meanwhile.
 */
export function singleTap<Event extends Touch>(subject: unknown, action: (event: Event) => void) {
  return (event: Event) => {
    if (!isSecondTouch(event) && once(subject, () => action(event))) {
      lastTouch = { timeStamp: event.timeStamp, clientX: event.clientX, clientY: event.clientY }
    }
  }
}

/** By the time of the touch: a slow phone may handle it much later. */
function isSecondTouch({ timeStamp, clientX, clientY }: Touch) {
  if (!lastTouch || timeStamp - lastTouch.timeStamp >= DOUBLE_TAP_MS) return false
  return Math.hypot(clientX - lastTouch.clientX, clientY - lastTouch.clientY) < SAME_PLACE
}

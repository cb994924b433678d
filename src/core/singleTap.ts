/**
 * One tap, one payment. What a tap spends or claims runs once from that tap until everything it has sent is answered
 * (or refused, or can't be answered any more), and at least for the length of a double tap.
 */
import { NetManger } from './NetManger.ts'
import type { PendingRequest } from './net/Requests.ts'

const DOUBLE_TAP_MS = 400
/** Two touches of a double tap lie no further apart, in pixels of the page. */
const SAME_PLACE = 40
/** Taps of one series follow each other this soon. */
const RHYTHM_MS = 700
/** By then everybody has seen that the scene is another one. */
const LONGEST_SERIES_MS = 2000

interface Touch {
  timeStamp: number
  clientX: number
  clientY: number
}

const running = new Map<unknown, { at: number; sent: readonly PendingRequest[] }>()
let lastTouch: Touch | undefined
let finalTouch: Touch | undefined
/** Where and when a series has ended, and the last tap that has come after it. */
let series: { end: Touch; last: Touch } | undefined

/**
 * Runs `action` unless the last one of this `subject` still runs, and tells whether it did. The subject is what is
 * paid or changed: a window or row (`this`), or a text such as `build 12` where several places lead to the same thing.
 */
export function once(subject: unknown, action: () => void) {
  const now = performance.now()
  for (const [key, { at, sent }] of running) {
    if (now - at >= DOUBLE_TAP_MS && !sent.some(request => NetManger.requests.isWaiting(request))) running.delete(key)
  }
  if (running.has(subject)) return false
  const run = { at: now, sent: [] as readonly PendingRequest[] }
  running.set(subject, run)
  run.sent = NetManger.requests.sentBy(action)
  return true
}

/** The handler of a button that spends or claims: `button.onTap = singleTap(this, () => TrainCrtl.requestTrainUnlock(id))`. */
export function singleTap<Event>(subject: unknown, action: (event: Event) => void) {
  return (event: Event) => {
    if (once(subject, () => action(event))) endTap()
  }
}

/** When a tap has done what it was for, such as opening or closing a window: a second touch belongs to it. */
export function endTap() {
  finalTouch = lastTouch
}

/**
 * To be called when something that is tapped through ends, or when something else comes up on the way. Who reads fast taps
 * on for a moment, and must not press what has come to light. On a slow phone that may be long after the last tap was made.
 */
export function endSeries() {
  if (!lastTouch) return
  const { clientX, clientY } = lastTouch
  const end = { timeStamp: performance.now(), clientX, clientY }
  series = { end, last: end }
}

/**
 * Takes note of each touch, and tells whether it was meant for what is gone: it completes a double tap on what has just
 * spent or claimed something or opened or closed a window, or belongs to a series that has ended. It counts when it was
 * made: a slow phone may handle it much later.
 */
export function isSecondTouch(touch: Touch) {
  const isSecond = follows(touch, finalTouch, DOUBLE_TAP_MS) || goesOn(touch)
  if (!isSecond) lastTouch = touch
  return isSecond
}

function goesOn(touch: Touch) {
  const isLate = follows(touch, series?.last, RHYTHM_MS) && follows(touch, series?.end, LONGEST_SERIES_MS)
  if (!series || !isLate) series = undefined
  // One that was made before the end waits for no other.
  else if (touch.timeStamp > series.end.timeStamp) series.last = touch
  return isLate
}

function follows(touch: Touch, first: Touch | undefined, within: number) {
  if (!first || touch.timeStamp - first.timeStamp >= within) return false
  return Math.hypot(touch.clientX - first.clientX, touch.clientY - first.clientY) < SAME_PLACE
}

/** It never reaches what has come under the finger meanwhile: another button, or a row of the window below. */
globalThis.document?.addEventListener('pointerdown', event => isSecondTouch(event) && event.stopPropagation(), true)

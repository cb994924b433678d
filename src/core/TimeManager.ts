/** The server's clock in whole seconds, dates, and countdowns in texts. */
import { type Day, dayAt } from '../../rules/days.ts'
import { Log } from './Log.ts'
import { TextManager } from './TextManager.ts'
import { TimerManager } from './TimerManager.ts'

/** A text or label of the screens (which may be `destroyed`), or a label of the engine (which `isValid`). */
interface CountdownText {
  text: string
  readonly destroyed?: boolean
  readonly isValid?: boolean
  /** The countdown that it shows. */
  _countdown_up_?: { tick: () => void; target: object }
}

class ServerClock {
  /** Seconds since 1970. Runs on frame time; every time reply of the server overwrites it. */
  serverTime = 0
  /** When the server opened; 0 until the player's data has come. */
  openTime = 0
  /** Changed by `setTimeZone` only. */
  timeZone?: string
  private day?: Day

  init() {
    this.serverTime = Math.floor(Date.now() / 1000)
    this.openTime = 0
    this.setTimeZone(undefined)
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.addSecond, this)
  }

  /** The server's. Without one, and with one that this device doesn't know, days are those of the device. */
  setTimeZone(timeZone: string | undefined) {
    this.day = undefined
    try {
      this.timeZone = timeZone ? new Intl.DateTimeFormat('en-US', { timeZone }).resolvedOptions().timeZone : undefined
    } catch {
      Log.w(`This device does not know the time zone "${timeZone}".`)
      this.timeZone = undefined
    }
  }

  /** The server's calendar day: daily limits start anew at its `end`. */
  get today() {
    const { day, serverTime } = this
    const isCurrent = day && day.start <= serverTime && serverTime < day.end
    this.day = isCurrent ? day : dayAt(serverTime, this.timeZone)
    return this.day
  }

  /** "yyyy-mm-dd HH:MM:SS"; a single letter gives the number without a leading zero. */
  formatDate(pattern: string, seconds = this.serverTime) {
    return formatDate(pattern, seconds)
  }

  /**
   * Shows the time left in place of the element's earlier countdown, until the end or until the target's timers are
   * cancelled. An end that is already reached writes nothing and calls nothing.
   */
  countdown(
    element: CountdownText,
    target: object,
    endTime = 0,
    interval = 1,
    formatter?: (remaining: number) => string | undefined,
    onEnd?: () => void,
  ) {
    stopCountdown(element)
    if (endTime <= this.serverTime) return
    const tick = () => {
      const remaining = Math.max(endTime - this.serverTime, 0)
      write(element, formatter?.(remaining) || TextManager.getTimeStr(remaining))
      if (remaining > 0) return
      TimerManager.unscheduleForTarget(target, tick)
      onEnd?.()
    }
    element._countdown_up_ = { tick, target }
    TimerManager.scheduleForver(tick, target, interval)
    tick()
  }

  private addSecond() {
    this.serverTime++
  }
}

function stopCountdown(element: CountdownText) {
  const running = element._countdown_up_
  if (running) TimerManager.unscheduleForTarget(running.target, running.tick)
  element._countdown_up_ = undefined
}

function write(element: CountdownText, text: string) {
  if (element.destroyed || element.isValid === false) return
  try {
    element.text = text
  } catch (error) {
    Log.e(error)
  }
}

export const TimeManager = new ServerClock()

/** Fills a pattern with a moment in the device's time zone: y year, m month, d day, H hour, M minute, S second, q quarter. */
function formatDate(pattern: string, seconds: number) {
  const date = new Date(seconds * 1000)
  const fields = {
    m: date.getMonth() + 1,
    d: date.getDate(),
    H: date.getHours(),
    M: date.getMinutes(),
    S: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
  }
  let text = pattern.replace(/y+/, run => String(date.getFullYear()).slice(-run.length))
  for (const [token, value] of Object.entries(fields)) {
    text = text.replace(new RegExp(`${token}+`), run => String(value).padStart(Math.min(run.length, 2), '0'))
  }
  return text
}

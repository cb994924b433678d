/** The role's age, the time it has played today, and the limits of a minor. */
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'

/** No identity is checked: whoever enters the game gets this birthday. */
const ADULT_BIRTHDAY = '19900607'
/**
 * Half an hour, an hour and a half, and three hours.
 */
const PLAY_SECONDS = { unverified: 1800, weekday: 5400, weekend: 10800 }
const SAVE_EVERY_SECONDS = 10
/**
 * Ordered by rising age, because `ageBand` takes the first match: 7 falls into the first band, 15
 * into the second, 17 into the third, 18 into none. `as const` keeps each `tip` a literal, so that
 * it can be a key of `CommonText.RealName`.
 */
const AGE_BANDS = [
  { under: 8, payNum: 0, payTotal: 0, tip: 'limitTip' },
  { under: 16, payNum: 50, payTotal: 200, tip: 'limitTip8' },
  { under: 18, payNum: 100, payTotal: 400, tip: 'limitTip16' },
] as const

/**
 * The age, the verified flag and the seconds played are read from `LocalData.user`; the limits and
 * the start of the count live here and begin with the unverified allowance.
 */
class RealNameModel {
  /** The day's allowance in seconds. */
  playTime = PLAY_SECONDS.unverified
  /** The most for one payment, and for a month. */
  payNum = 0
  payTotal = 0
  private startTime = 0

  init() {
    this.playTime = PLAY_SECONDS.unverified
    this.payNum = 0
    this.payTotal = 0
    EventManager.regEvent(EventType.AccessGame, this.onLogin, this)
    EventManager.regEvent(EventType.LogoutGame, this.onLogout, this)
  }

  /**
   * Past periods go first, because `startCountdown` reckons from the `totalTime` it finds. Flag
   * and birthday are written before the checks read them: in 2030 the age is 40, so no countdown
   * starts and `setMinorsLimits` returns early.
   */
  onLogin() {
    this.forgetPastPeriods()
    LocalData.user.realNameVerify = true
    LocalData.user.birthday = ADULT_BIRTHDAY
    if (!this.isVerify() || this.isChild()) this.startCountdown()
    if (this.isVerify()) this.setMinorsLimits()
  }

  onLogout() {
    this.stopCountdown()
  }

  isVerify() {
    return LocalData.user.realNameVerify
  }

  /** By the years alone. */
  getUserAge() {
    return Number(TimeManager.formatDate('yyyy')) - Number(LocalData.user.birthday.slice(0, 4))
  }

  isChild() {
    return this.ageBand() !== undefined
  }

  /** Whether the player may play at this hour. */
  isPlayTimes() {
    const hour = Number(TimeManager.formatDate('H'))
    // The hour 21 is included, so a minor may play from 8:00 to 21:59.
    return !this.isChild() || (hour >= 8 && hour <= 21)
  }

  /** The seconds that are left of today's allowance. */
  getCountdownTime() {
    // 1800 allowed and 105 played leave 1695. The result falls below zero once more than the
    // allowance is played.
    return this.playTime - LocalData.user.totalTime
  }

  getLimitTips() {
    const band = this.ageBand()
    return band && CommonText.RealName[band.tip]
  }

  startCountdown() {
    // Ends a running count first, so that a second start does not leave two timers.
    this.stopCountdown()
    // The start is moved back by what was already played: at 10000 with 100 seconds played it is
    // 9900, and at 10005 the count gives 105.
    this.startTime = TimeManager.serverTime - LocalData.user.totalTime
    TimerManager.scheduleForver(this.countPlayTime, this)
  }

  stopCountdown() {
    TimerManager.unscheduleForTarget(this)
  }

  private countPlayTime() {
    const { user } = LocalData
    user.totalTime = Math.floor(TimeManager.serverTime - this.startTime)
    user.totalTimeStamp = TimeManager.serverTime
    // Saves at totals such as 110 and 120; the seconds between stay in memory.
    if (user.totalTime % SAVE_EVERY_SECONDS === 0) LocalData.saveUser()
  }

  private forgetPastPeriods() {
    const { user } = LocalData
    const isNewDay = !isNow('yyyymmdd', user.totalTimeStamp)
    const isNewMonth = !isNow('m', user.lastPayTime)
    if (isNewDay) user.totalTime = 0
    if (isNewMonth) user.monthPay = 0
    if (isNewDay || isNewMonth) LocalData.saveUser()
  }

  private setMinorsLimits() {
    const band = this.ageBand()
    if (!band) return
    // `getDay` gives 0 for Sunday and 6 for Saturday. `serverTime` is in seconds, `Date` wants
    // milliseconds.
    const isWeekend = [0, 6].includes(new Date(TimeManager.serverTime * 1000).getDay())
    this.playTime = isWeekend ? PLAY_SECONDS.weekend : PLAY_SECONDS.weekday
    this.payNum = band.payNum
    this.payTotal = band.payTotal
  }

  private ageBand() {
    const age = this.getUserAge()
    return AGE_BANDS.find(({ under }) => age < under)
  }
}

/**
 * Both moments are cut down to the pattern's fields, so `yyyymmdd` ignores the time of day.
 */
const isNow = (pattern: string, seconds: number) =>
  TimeManager.formatDate(pattern, seconds) === TimeManager.formatDate(pattern)

export const realnameData = new RealNameModel()

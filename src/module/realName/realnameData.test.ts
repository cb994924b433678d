/*
 * Checks the login, the age limits and the countdown of `realnameData` against a server clock set
 * to ten in the evening. Each test writes into `LocalData.user`, drives the model by events or
 * direct calls, and lets time pass through `TimerManager`.
 */
import { beforeEach, expect, test } from 'vitest'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { realnameData } from './realnameData.ts'

/**
 * A date with a time but no zone is read as local time. The division turns milliseconds into
 * seconds, the unit of `serverTime`.
 */
const at = (localTime: string) => new Date(localTime).getTime() / 1000

function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) TimerManager.doUpdate(1)
}

beforeEach(() => {
  // `realnameData` comes last, as its `init` registers handlers with `EventManager`.
  for (const service of [TimerManager, TimeManager, EventManager, realnameData]) service.init()
  TimeManager.serverTime = at('2030-11-01T22:00')
})

test.each([
  ['2030-11-01T00:00', 100, 6],
  ['2030-10-31T23:59', 0, 0],
  ['2030-01-11T12:00', 0, 0],
  ['2029-11-01T12:00', 0, 6],
])(
  'a minor who was last here at %s enters as a verified adult, whose time is not counted',
  (last, totalTime, monthPay) => {
    const times = { totalTimeStamp: at(last), lastPayTime: at(last) }
    Object.assign(LocalData.user, {
      realNameVerify: false,
      birthday: '20200101',
      totalTime: 100,
      monthPay: 6,
      ...times,
    })
    EventManager.sendEvent(EventType.AccessGame, { roleID: 1, token: '' })
    // No countdown runs for an adult, so these three seconds must leave `totalTime` as the login
    // left it.
    pass(3)
    expect(LocalData.user).toMatchObject({ realNameVerify: true, birthday: '19900607', totalTime, monthPay })
  },
)

test.each([
  [7, CommonText.RealName.limitTip],
  [8, CommonText.RealName.limitTip8],
  [15, CommonText.RealName.limitTip8],
  [16, CommonText.RealName.limitTip16],
  [17, CommonText.RealName.limitTip16],
  [18, undefined],
])('the limits at the age of %i, at ten in the evening', (age, tip) => {
  // Born on the last day of the year, the player still counts as the full age in November, since
  // the years alone are compared.
  LocalData.user.birthday = `${2030 - age}1231`
  expect([realnameData.getLimitTips(), realnameData.isPlayTimes()]).toEqual([tip, !tip])
})

test('the count goes on from what was played today, until the logout', () => {
  LocalData.user.totalTime = 100
  realnameData.startCountdown()
  pass(5)
  EventManager.sendEvent(EventType.LogoutGame)
  pass(5)
  // 100 seconds from before and 5 until the logout; the 5 after it do not count.
  expect(realnameData.getCountdownTime()).toBe(1800 - 105)
})

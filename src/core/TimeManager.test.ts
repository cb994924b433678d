/** The server clock, dates and countdowns. */
import { beforeEach, expect, test, vi } from 'vitest'
import { TextManager } from './TextManager.ts'
import { TimeManager } from './TimeManager.ts'
import { TimerManager } from './TimerManager.ts'

/**
 * Quarters add up to whole seconds without rounding. A task for every second fires in steps 1, 5
 * and 9, so three seconds move the clock by 3.
 */
function pass(seconds: number) {
  for (let tick = 0; tick < seconds * 4; tick++) TimerManager.doUpdate(0.25)
}

// The timers are cleared first because the clock schedules its own task in `init`; the time is set
// last because `init` takes the device's.
beforeEach(() => {
  TimerManager.init()
  TimeManager.init()
  TimeManager.serverTime = 1000
})

// Only the first run of a letter is filled, with two digits at most: "ddd" gives "01", and the
// later "d" stays.
test.each([
  ['yyyy年m月d日', new Date(2026, 11, 20), '2026年12月20日'],
  ['yy-mm-dd HH:MM:SS', new Date(2026, 0, 5, 9, 5, 7), '26-01-05 09:05:07'],
  ['ymd', new Date(2026, 0, 5), '615'],
  ['q ddd d', new Date(2026, 9, 1), '4 01 d'],
])('the pattern %s', (pattern, date, text) => {
  expect(TimeManager.formatDate(pattern, date.getTime() / 1000)).toBe(text)
})

test('a countdown follows the clock and its corrections, and ends once', () => {
  const label = { text: '' }
  const onEnd = vi.fn()
  TimeManager.countdown(label, {}, 1100, 1, left => (left > 0 ? `${left} s` : ''), onEnd)
  expect(label.text).toBe('100 s')
  pass(3)
  expect(label.text).toBe('97 s')
  // The jump passes the end at 1100, so the time left is held at 0. The formatter then gives an
  // empty text, and `getTimeStr` steps in.
  TimeManager.serverTime = 2000
  pass(3)
  expect(label.text).toBe(TextManager.getTimeStr(0))
  expect(onEnd).toHaveBeenCalledOnce()
})

test('a countdown replaces that of another target, also when it has nothing to show', () => {
  const label = { text: '' }
  const onEnd = vi.fn()
  TimeManager.countdown(label, {}, 1002, 1, String, onEnd)
  // This end equals the clock, so the call only stops the first countdown, which had written "2"
  // at once.
  TimeManager.countdown(label, {}, 1000, 1, String, onEnd)
  pass(3)
  expect(label.text).toBe('2')
  expect(onEnd).not.toHaveBeenCalled()
})

test.each([{ destroyed: true }, { isValid: false }])('a text that is gone (%o) is counted but not written', gone => {
  const label = { text: 'old', ...gone }
  const onEnd = vi.fn()
  TimeManager.countdown(label, {}, 1002, 1, String, onEnd)
  pass(3)
  expect(label.text).toBe('old')
  expect(onEnd).toHaveBeenCalledOnce()
})

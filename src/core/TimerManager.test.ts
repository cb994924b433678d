/** In which tick and in which order tasks fire. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TimerManager } from './TimerManager.ts'

let fired: string[]
/**
 * The name is noted before `then` runs, so a task that throws still shows up in `fired`. Each call
 * makes a new function, which lets one target hold several of these tasks.
 */
const task = (name: string, then?: () => void) => () => {
  fired.push(name)
  then?.()
}
const muteErrors = () => vi.spyOn(console, 'error').mockImplementation(() => {})

beforeEach(() => {
  fired = []
  TimerManager.init()
})
// Without this the spy on `console.error` would outlive its test and carry its calls into the next
// count.
afterEach(() => vi.restoreAllMocks())

// The numbers are the ticks in which the callback runs. A delay of 5 frames lets five ticks pass,
// so the sixth fires; a delay of 1 s is four ticks of 0.25 s, so the fifth fires, and 0.5 s later
// the seventh.
test.each<[string, (callback: () => void) => void, number[]]>([
  ['once after 5 frames', callback => TimerManager.scheduleOnceByFrame(callback, {}, 5), [6]],
  ['3 times, every 2 frames, after 1', callback => TimerManager.scheduleByFrame(callback, {}, 3, 2, 1), [2, 4, 6]],
  ['every 4 frames', callback => TimerManager.scheduleForverByFrame(callback, {}, 4), [1, 5, 9]],
  ['once, now', callback => TimerManager.scheduleOnce(callback, {}), [1]],
  ['twice, every 0.5 s, after 1 s', callback => TimerManager.scheduleByTime(callback, {}, 2, 0.5, 1), [5, 7]],
  ['every second', callback => TimerManager.scheduleForver(callback, {}), [1, 5, 9]],
])('%s, at four ticks a second', (_, schedule, expected) => {
  const ticks: number[] = []
  let tick = 1
  schedule(() => ticks.push(tick))
  for (; tick <= 10; tick++) TimerManager.doUpdate(0.25)
  expect(ticks).toEqual(expected)
})

test('a long frame is not caught up, and the callback learns how long it was', () => {
  const clock = { waits: [] as number[] }
  // A plain function, since an arrow function would not get the target as `this`.
  TimerManager.scheduleForver(function (seconds) {
    this.waits.push(seconds)
  }, clock)
  // The second call comes in the third tick and is told 5 + 0.25 s. The last two ticks stay
  // silent, although several intervals went by in the long frame.
  for (const seconds of [0.25, 5, 0.25, 0.25, 0.25]) TimerManager.doUpdate(seconds)
  expect(clock.waits).toEqual([0.25, 5.25])
})

test('frame tasks go first, targets in order, the newest task of each first; a failure stops nothing', () => {
  const errors = muteErrors()
  const [a, b, cancelled] = [{}, {}, {}]
  const fail = () => JSON.parse('{')
  const scheduleMore = () => TimerManager.scheduleOnce(task('next tick'), b)
  const cancel = () => TimerManager.unscheduleForTarget(cancelled)
  // Scheduled first but fired last, as the frame queue runs before the timed one. It still comes
  // before the task of `cancelled` in its own queue, so that one is cancelled within the same tick
  // and never fires.
  TimerManager.scheduleOnce(task('timed', cancel), a)
  TimerManager.scheduleOnce(task('cancelled'), cancelled)
  TimerManager.scheduleOnceByFrame(task('a1', fail), a)
  TimerManager.scheduleOnceByFrame(task('b', scheduleMore), b)
  TimerManager.scheduleOnceByFrame(task('a2'), a)
  TimerManager.doUpdate(0.1)
  expect(fired.splice(0)).toEqual(['a2', 'a1', 'b', 'timed'])
  TimerManager.doUpdate(0.1)
  expect(fired).toEqual(['next tick'])
  expect(errors).toHaveBeenCalledOnce()
})

// The frame task is refused at once, because both queues are searched for the callback. Without
// cancelling, the call from inside is refused too, as the running task is still valid: 1 call, 2
// refusals. Cancelling first lets each of the three ticks schedule the next.
test.each([
  { cancelsFirst: false, calls: 1, refusals: 2 },
  { cancelsFirst: true, calls: 3, refusals: 1 },
])('a callback is refused for a target that has it, even in its last call: %o', ({ cancelsFirst, calls, refusals }) => {
  const errors = muteErrors()
  const target = {}
  const again = task('again', () => {
    if (cancelsFirst) TimerManager.unscheduleForTarget(target, again)
    TimerManager.scheduleOnce(again, target)
  })
  TimerManager.scheduleOnce(again, target)
  TimerManager.scheduleOnceByFrame(again, target)
  for (let tick = 0; tick < 3; tick++) TimerManager.doUpdate(0.1)
  expect(fired).toHaveLength(calls)
  expect(errors.mock.calls).toEqual(Array(refusals).fill(['不能重复注册定时回调']))
})

test('a logout inside a tick ends all tasks at once, and those of the new start run', () => {
  const target = {}
  const logOut = () => {
    TimerManager.init()
    TimerManager.scheduleOnce(task('new'), target)
  }
  // Being older than the logout task of the same target, it would run after it in the same tick;
  // `init` has to stop even a target whose tasks are being worked through.
  TimerManager.scheduleForverByFrame(task('same target'), target)
  TimerManager.scheduleForverByFrame(task('logout', logOut), target)
  TimerManager.scheduleForver(task('timed'), {})
  TimerManager.doUpdate(1)
  TimerManager.doUpdate(1)
  expect(fired).toEqual(['logout', 'new'])
})

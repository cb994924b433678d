/** The next five o'clock, also where the clocks are changed that night. */
import { expect, test } from 'vitest'
import { nextTaskRefresh } from './task.ts'

const seconds = (date: string) => Date.parse(date) / 1000

test.each([
  ['Asia/Shanghai', '2027-01-15T04:59:59+08:00', '2027-01-15T05:00+08:00'],
  ['Asia/Shanghai', '2027-01-15T05:00:00+08:00', '2027-01-16T05:00+08:00'],
  ['Europe/Berlin', '2027-03-27T23:00:00+01:00', '2027-03-28T05:00+02:00'],
  ['Europe/Berlin', '2027-10-31T01:00:00+02:00', '2027-10-31T05:00+01:00'],
])('in %s after %s', (zone, time, refresh) => {
  expect(nextTaskRefresh(seconds(time), zone)).toBe(seconds(refresh))
})

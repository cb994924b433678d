/** Where days begin and end. */
import { expect, test } from 'vitest'
import { dayAt } from './days.ts'

const at = (text: string) => Date.parse(text) / 1000

// Berlin's clocks go back that day; São Paulo's skip from midnight to 01:00.
test.each([
  ['Asia/Shanghai', '2027-01-15', '2027-01-15T00:00+08:00', 24],
  ['Pacific/Kiritimati', '2027-01-01', '2027-01-01T00:00+14:00', 24],
  ['Europe/Berlin', '2026-10-25', '2026-10-25T00:00+02:00', 25],
  ['America/Sao_Paulo', '2017-10-15', '2017-10-15T01:00-02:00', 23],
])('%s on %s', (zone, date, firstMoment, hours) => {
  // A date without a time parses as UTC midnight, so this division comes out whole in every zone.
  const day = { number: at(date) / 86400, start: at(firstMoment), end: at(firstMoment) + hours * 3600 }
  // `end` is exclusive, so the day's last second is `end - 1`.
  expect([dayAt(day.start, zone), dayAt(day.end - 1, zone)]).toEqual([day, day])
  expect(dayAt(day.end, zone)).toMatchObject({ number: day.number + 1, start: day.end })
})

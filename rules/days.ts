/** The calendar day in which a moment lies, in a time zone. */
export interface Day {
  /** Days since 1 January 1970 by the zone's calendar: tomorrow is always one more. */
  number: number
  /** Its first second, and the first of the next day. They are not always 24 hours apart. */
  start: number
  end: number
}

const DAY = 86400

/** Takes a tenth of a millisecond or more: keep the day until it ends. Throws when there is no such zone. */
export function dayAt(time: number, timeZone: string | undefined): Day {
  const numberAt = dayCounter(timeZone)
  const number = numberAt(time)
  return { number, start: startOf(number, numberAt), end: startOf(number + 1, numberAt) }
}

/** The first second of the day with that number. As slow as `dayAt`. */
export const startOfDay = (number: number, timeZone: string | undefined) => startOf(number, dayCounter(timeZone))

function dayCounter(timeZone: string | undefined) {
  const calendar = new Intl.DateTimeFormat('en-US', { timeZone, year: 'numeric', month: 'numeric', day: 'numeric' })
  return (moment: number) => {
    const [month, day, year] = calendar
      .format(moment * 1000)
      .split('/')
      .map(Number)
    return Date.UTC(year, month - 1, day) / 1000 / DAY
  }
}

/** Searched for, because where clocks are put forward a day may have no midnight. */
function startOf(number: number, numberAt: (moment: number) => number): number {
  let [before, within] = [(number - 1) * DAY, (number + 1) * DAY]
  while (within - before > 1) {
    const middle = Math.floor((before + within) / 2)
    if (numberAt(middle) < number) before = middle
    else within = middle
  }
  return within
}

/** Writes a number of seconds as a duration. A time that has run out reads as 0. */
import { addZeroStr } from './dates.ts'
import { format } from './format.ts'
import { time } from './wording/general.ts'

const DAY = 86400
const UNITS = [
  { size: DAY, short: '天', latin: 'd', long: time.day },
  { size: 3600, short: '时', latin: 'h', long: time.hour },
  { size: 60, short: '分', latin: 'm', long: time.minute },
  { size: 1, short: '秒', latin: 's', long: time.second },
]
type Part = ReturnType<typeof split>[number]

/** The two largest units: 1时2分, with `colon` 01:02, with `latin` 1h2m. */
export function getTimeStr(seconds: number, colon = false, latin = false) {
  const parts = fromLargest(seconds).slice(0, 2)
  if (colon) return parts.map(({ count }) => addZeroStr(count)).join(':')
  return parts
    .filter(({ count }, index) => index === 0 || count > 0)
    .map(({ count, unit }) => count + (latin ? unit.latin : unit.short))
    .join('')
}

/** The largest unit alone: 1天前, or without `ago` 1小时后过期. */
export const getTimeStr2 = (seconds: number, ago = true) =>
  spellOut(fromLargest(seconds)[0]) + (ago ? time.before : time.after)

/** Below a day always three units: 0小时1分钟5秒. */
export const getTimeStr3 = (seconds: number) =>
  seconds >= DAY ? getTimeStr(seconds) : split(seconds).slice(1).map(spellOut).join('')

/** From a day on only the days: 2天. */
export const getTimeStr4 = (seconds: number) => (seconds >= DAY ? spellOut(split(seconds)[0]) : getTimeStr(seconds))

function split(seconds: number) {
  let rest = Math.max(seconds, 0) || 0
  return UNITS.map(unit => {
    const count = Math.floor(rest / unit.size)
    rest %= unit.size
    return { count, unit }
  })
}

function fromLargest(seconds: number) {
  const parts = split(seconds)
  return parts.slice(parts.findIndex(({ count, unit }) => count > 0 || unit.size === 1))
}

const spellOut = ({ count, unit }: Part) => format(unit.long, count)

/** Writes and reads moments, in seconds since 1970, in the device's time zone. */

export const addZeroStr = (value: number) => (value <= 9 ? `0${value}` : `${value}`)

/** 3月7日09:05 */
export function getFomatTimeStr(seconds: number) {
  const date = new Date(seconds * 1000)
  return monthAndDay(date) + hourAndMinute(date)
}

/** 2024年3月7日 */
export function getDayStr(seconds: number) {
  const date = new Date(seconds * 1000)
  return `${date.getFullYear()}年${monthAndDay(date)}`
}

/** 2024年3月7日  09:05:07 */
export function getFomatTimeStrFull(seconds: number) {
  const date = new Date(seconds * 1000)
  return `${getDayStr(seconds)}  ${hourAndMinute(date)}:${addZeroStr(date.getSeconds())}`
}

/** Reads "year:month:day:hour:minute". The seconds, and every field that is no number, are those of now. */
export function getTime(text: string) {
  const [year, month, day, hour, minute] = text.split(':').map(numberOrNothing)
  const date = new Date()
  // In one call: set one by one on a 31st, February would spill into March.
  date.setFullYear(year ?? date.getFullYear(), (month ?? date.getMonth() + 1) - 1, day ?? date.getDate())
  date.setHours(hour ?? date.getHours(), minute ?? date.getMinutes())
  return date.getTime() / 1000
}

const monthAndDay = (date: Date) => `${date.getMonth() + 1}月${date.getDate()}日`
const hourAndMinute = (date: Date) => `${addZeroStr(date.getHours())}:${addZeroStr(date.getMinutes())}`
const numberOrNothing = (field: string) => (field.trim() && Number.isFinite(Number(field)) ? Number(field) : undefined)

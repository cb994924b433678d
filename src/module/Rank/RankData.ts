/** When the ranking has its seasons, by the server's clock in the device's time zone. */
import { TimeManager } from '../../core/TimeManager.ts'
import { mainData } from '../main/mainData.ts'

/** The `Global` row with the seasons: triples of weekday, hour and seconds. */
const SEASONS_SETTING = 80
const HOUR = 3600
const DAY = 24 * HOUR

export const RankData = {
  /** A season stays open for an hour after its end. */
  checkOpen() {
    const now = TimeManager.serverTime
    const seasons = mainData.getGlobalConf(SEASONS_SETTING)?.param2 ?? []
    const monday = mondayOf(now)
    for (let index = 0; index < seasons.length; index += 3) {
      const [weekday, hour, seconds] = seasons.slice(index)
      const start = monday + (weekday - 1) * DAY + hour * HOUR
      if (start <= now && now <= start + seconds + HOUR) return true
    }
    return false
  },
}

/** Its midnight. Weeks begin on Sunday, so on a Sunday it is the next day. */
function mondayOf(time: number) {
  const weekday = new Date(time * 1000).getDay()
  return new Date((time - (weekday - 1) * DAY) * 1000).setHours(0, 0, 0, 0) / 1000
}

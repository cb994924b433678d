/** When the ranking has its seasons, by the server's clock and calendar. */
import { TimeManager } from '../../core/TimeManager.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'

/** The `Global` row with the seasons: triples of weekday, hour and seconds. */
const SEASONS_SETTING = 80
const HOUR = 3600
const DAY = 24 * HOUR
/** The weekday of day number 0. A week begins with Sunday, 0. */
const THURSDAY = 4

export const RankData = {
  /** Whether its window is to open by itself now. */
  canShowWin(): boolean {
    return mainCtrl.checkFuncMatchCondition(FuncEnum.Rank) && mainData.isFirstTimeToday('rankDay') && this.checkOpen()
  },

  /** A season stays open for an hour after its end. */
  checkOpen() {
    const { serverTime, today } = TimeManager
    const secondOfWeek = ((today.number + THURSDAY) % 7) * DAY + serverTime - today.start
    const seasons = mainData.getGlobalConf(SEASONS_SETTING)?.param2 ?? []
    for (let index = 0; index < seasons.length; index += 3) {
      const [weekday, hour, seconds] = seasons.slice(index)
      const start = weekday * DAY + hour * HOUR
      if (start <= secondOfWeek && secondOfWeek <= start + seconds + HOUR) return true
    }
    return false
  },
}

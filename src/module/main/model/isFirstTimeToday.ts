/** For windows that open by themselves once a day: asking uses the day up. */
import { LocalData } from '../../../core/LocalData.ts'
import { TimeManager } from '../../../core/TimeManager.ts'

const DAY = 86_400

export function isFirstTimeToday(record: 'day' | 'rankDay') {
  const today = Math.floor(TimeManager.serverTime / DAY)
  if (LocalData.user[record] === today) return false
  LocalData.user[record] = today
  LocalData.saveUser()
  return true
}

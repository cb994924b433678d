/** The achievements: of each chain the goal that the player is at. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { AchievementState } from './achievementDefine.ts'

type Achievement = Proto.Record.RecordData

const ORDER = [AchievementState.finished, AchievementState.unfinished, AchievementState.rewarded]

class AchievementData {
  /** By chain. A later goal takes the place of the earlier one. */
  private readonly chains = new Map<number, Achievement>()

  init() {
    this.chains.clear()
  }

  setData(records: readonly Achievement[]) {
    for (const record of records) {
      const row = this.getAchievementCfg(record.recordNo)
      if (row) this.chains.set(row.group, record)
    }
  }

  /** By chain: whether a reward waits. */
  getRedPoint() {
    return new Map([...this.chains].map(([group, { status }]) => [group, status === AchievementState.finished]))
  }

  getAchievementWithId(recordNo: number) {
    return this.getAchievementList().find(record => record.recordNo === recordNo)
  }

  getAchievementWithGroup(group: number) {
    return this.chains.get(group)
  }

  get count() {
    return this.chains.size
  }

  getAchievementList() {
    return [...this.chains.values()]
  }

  getAchievementGroupList() {
    return [...this.chains.keys()]
  }

  getAchievementCfg(recordNo: number) {
    return ConfigManager.getConfigByKey('Record', recordNo)
  }

  /** What can be claimed comes first, and what is over last. */
  sort(records: readonly Achievement[]) {
    return records.toSorted((a, b) => ORDER.indexOf(a.status) - ORDER.indexOf(b.status))
  }
}

export const achievementData = new AchievementData()

/** What the player has spent while the activity runs, and which rewards are claimed. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ActivityType } from '../../../rules/ActivityType.ts'
import type { TotalRechargeRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { activityData } from '../activity/activityData.ts'
import { AccumulativeGiftState } from './accumulativeDefine.ts'

/**
 * Holds one activity's id, the total spent in it and the set of claimed reward ids, from which the
 * state of each reward is worked out on demand. `setData` replaces all three together, while
 * `addRecharge` and `updateReward` change one of them between the server's answers. Until an
 * answer comes the id is 0.
 */
class AccumulativeModel {
  private eid = 0
  private total = 0
  private readonly rewarded = new Set<number>()

  init() {
    this.eid = this.total = 0
    this.rewarded.clear()
  }

  setData({ eid, rechargeNum, awardList }: Proto.Exercise.G2C_ExerciseTotalRecharge) {
    this.eid = eid
    this.total = rechargeNum
    // The list is the whole truth, so ids of an earlier activity must not stay behind.
    this.rewarded.clear()
    for (const id of awardList) this.updateReward(id)
  }

  updateReward(id: number) {
    this.rewarded.add(id)
  }

  isRewarded(id: number) {
    return this.rewarded.has(id)
  }

  /** Until the server's total comes. */
  addRecharge(money: number) {
    this.total += money
  }

  getActivityId() {
    return this.eid
  }

  getTotalRecharge() {
    return this.total
  }

  getActivity() {
    return activityData.getActivityData(this.eid)
  }

  isOpenGift() {
    return activityData.isActivityOpen(ActivityType.totalRecharge)
  }

  getAccumulativeState({ id, recharge }: TotalRechargeRow) {
    // Claimed is tested first, since the total stays high enough after a claim. Otherwise a total
    // of 60 finishes a goal of 60, and 59 does not.
    if (this.isRewarded(id)) return AccumulativeGiftState.rewarded
    return this.total >= recharge ? AccumulativeGiftState.finished : AccumulativeGiftState.todo
  }

  /** Those of the activity, the lowest first. */
  getRewards(): TotalRechargeRow[] {
    const group = activityData.getActivityCfg(this.eid)?.group
    const rows = Object.values(ConfigManager.getConfig('TotalRecharge') ?? {})
    // `filter` makes a new array, so sorting leaves the configuration's own order alone.
    return rows.filter(row => row.group === group).sort((a, b) => a.sort - b.sort)
  }
}

export const accumulativeData = new AccumulativeModel()

/** The activities that run now, as the server tells them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { ActivityType } from '../../../rules/ActivityType.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'

/**
 * Holds the running activities by `eid` and joins them with their `Exercise` rows when asked for a
 * type. Running and being open differ: `isActivityOpen` also demands the player's level and the
 * main house's level.
 */
type Activity = Proto.Exercise.ExerciseList

class ActivityModel {
  private readonly running = new Map<number, Activity>()

  init() {
    this.running.clear()
  }

  setActivityData(list: readonly Activity[]) {
    this.running.clear()
    for (const activity of list) this.addActivity(activity)
  }

  addActivity(activity: Activity) {
    // A repeated opening replaces the entry, so no activity is listed twice.
    this.running.set(activity.eid, activity)
  }

  delActivity(eid: number) {
    this.running.delete(eid)
  }

  getActivityData(eid: number) {
    return this.running.get(eid)
  }

  getActivityCfg(eid: number) {
    return ConfigManager.getConfigByKey('Exercise', eid)
  }

  getActivityWithType(type: ActivityType) {
    // An activity without a configuration row matches no type and is left out.
    return [...this.running.values()].filter(({ eid }) => this.getActivityCfg(eid)?.type === type)
  }

  /** Whether one runs for which the player's levels are high enough. */
  isActivityOpen(type: ActivityType) {
    return this.getActivityWithType(type).some(({ eid }) => {
      // The row surely exists, as the type filter has just read it.
      const { role_level, house_level } = this.getActivityCfg(eid)!
      // Both levels must suffice, and equal is enough: a demand of 10 and 3 is met by 10 and 3,
      // not by 12 and 2.
      return role_level <= mainData.playerInfo.level.value && house_level <= buildData.getBuildMainHouseLv()
    })
  }
}

export const activityData = new ActivityModel()

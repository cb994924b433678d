/** The part of the task model that reads the tables. */
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { BuildingData } from '../../building/BuildingData.ts'
import { TaskIconPath, TaskTimeLimitType } from '../taskDefine.ts'

export class TaskRows {
  getTaskCfg(taskNo: number) {
    return ConfigManager.getConfigByKey('Task', taskNo)
  }

  getTaskCfgIds() {
    return Object.values(ConfigManager.getConfig('Task') ?? {}).map(row => row.id)
  }

  getTaskIcon(taskNo: number) {
    return picture(this.getTaskCfg(taskNo)?.icon)
  }

  getTaskPartCfg(part: number) {
    return ConfigManager.getConfigByKey('TaskPart', part)
  }

  getTaskPartTitle(part: number) {
    return picture(this.getTaskPartCfg(part)?.name_source)
  }

  getTaskPartBg(part: number) {
    return picture(this.getTaskPartCfg(part)?.image_source)
  }

  getTimeLimitTaskCfg(taskId: number) {
    return ConfigManager.getConfigByKey('Helptaskcontent', taskId)
  }

  getTimeLimitRewardCfg(award: number) {
    return ConfigManager.getConfigByKey('Dropgroup', award)
  }

  /** Only a task that asks for a product has one. */
  getTimeLimitTaskIcon(taskId: number) {
    const row = this.getTimeLimitTaskCfg(taskId)
    return row?.type === TaskTimeLimitType.product ? BuildingData.getProductIcon(row.params[0]) : undefined
  }
}

const picture = (name?: string) => (name === undefined ? undefined : TaskIconPath + name)

/** The part of `TrainData` that only reads the tables. A missing row gives a neutral value. */

import { TRAIN_SETTING } from '../../../../rules/train.ts'
import type { RowOf, Tables } from '../../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { Log } from '../../../core/Log.ts'
import { mainData } from '../../main/mainData.ts'
import { TRAIN_COUNT } from '../TrainDefine.ts'

export class TrainTables {
  getTrainDestinationCfg(): Tables['TrainDestination'] | null
  getTrainDestinationCfg(id: number): RowOf<'TrainDestination'> | null | undefined
  getTrainDestinationCfg(id?: number) {
    return id === undefined || id === null
      ? ConfigManager.getConfig('TrainDestination')
      : ConfigManager.getConfigByKey('TrainDestination', id)
  }

  getTrainTemplateCfg(id: number) {
    return ConfigManager.getConfigByKey('TrainTemplate', id)
  }

  getTrainCfg(level: number) {
    return Object.values(ConfigManager.getConfig('Train') ?? {}).findLast(row => row.level === level)
  }

  /** As a page, counted from 0. */
  getCurLvCanGetHighestQuality(level: number) {
    return (this.getTrainCfg(level)?.quality.at(-1)?.quality ?? 1) - 1
  }

  /** The main-house levels at which the trains come free, by train id − 1. */
  getUnlockItemLvList() {
    return byTrain(TRAIN_SETTING.freeAt)
  }

  getUnlockItemDiamondList() {
    return byTrain(TRAIN_SETTING.prices)
  }

  getRefreshConsume() {
    return mainData.getGlobalConf(TRAIN_SETTING.refreshPrice)?.param2[0] ?? 0
  }

  /** The star page, and the experience that the next level needs; empty at the top. */
  getCurLvMaxExp(level: number) {
    const row = this.getTrainCfg(level)
    if (!row) Log.log(`获取不到火车等级配置，火车等级为${level}`)
    return row?.exp ?? 0
  }

  getATrainTripTime(destination: number) {
    const row = this.getTrainDestinationCfg(destination)
    if (!row) Log.log(`获取不到火车Destination配置，火车目标Id为${destination}`)
    return row?.time ?? 0
  }
}

/** The settings begin with the second train. */
function byTrain(settingId: number) {
  const values = mainData.getGlobalConf(settingId)?.param2 ?? []
  return Array.from({ length: TRAIN_COUNT }, (_, index) => values[index - 1] ?? 0)
}

/** What the tables say about trains. A missing row gives a neutral value. */
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { TRAIN_COUNT } from './TrainDefine.ts'

export const getTrainDestinationCfg = rowOrTable('TrainDestination')

export function getTrainCfg(level: number) {
  return Object.values(ConfigManager.getConfig('Train') ?? {}).findLast(row => row.level === level)
}

/** As a page, counted from 0. */
export const getCurLvCanGetHighestQuality = (level: number) => (getTrainCfg(level)?.quality.at(-1)?.quality ?? 1) - 1

/** The star page, and the experience that the next level needs; empty at the top. */
export function getCurLvMaxExp(level: number) {
  const row = getTrainCfg(level)
  if (!row) Log.log(`获取不到火车等级配置，火车等级为${level}`)
  return row?.exp ?? 0
}

export function getATrainTripTime(destination: number) {
  const row = getTrainDestinationCfg(destination)
  if (!row) Log.log(`获取不到火车Destination配置，火车目标Id为${destination}`)
  return row?.time ?? 0
}

/** The main-house levels at which the trains come free, by train id − 1. */
export const getUnlockItemLvList = () => byTrain(setting('trainsFreeAt'))
export const getUnlockItemDiamondList = () => byTrain(setting('trainPrices'))
export const getRefreshConsume = () => setting('trainRefreshPrice')

/** The settings begin with the second train. */
function byTrain(values: readonly number[]) {
  return Array.from({ length: TRAIN_COUNT }, (_, index) => values[index - 1] ?? 0)
}

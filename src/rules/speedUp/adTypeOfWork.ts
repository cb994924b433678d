/** The kind of advertisement that speeds up the work on a building: new buildings have a daily limit of their own. */
import { AdType } from '../AdType.ts'
import { BuildQueueType } from '../building/BuildQueueType.ts'

export const adTypeOfWork = (queueType?: BuildQueueType) =>
  queueType === BuildQueueType.Building ? AdType.BuildAcc : AdType.BuildUpAcc

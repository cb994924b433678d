/** What a building's windows say while it is under work, and once that is over but not accepted yet. */
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'

interface Words {
  underWork: string
  workOver: string
}

export function wordOfWork(buildId: number, { underWork, workOver }: Words) {
  const work = buildData.getBuildQueue(buildId)
  return work && (work.endTime > TimeManager.serverTime ? underWork : workOver)
}

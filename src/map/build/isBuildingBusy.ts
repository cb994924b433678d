/** Whether a building is worked on, produces or holds goods. */
import { buildData } from './buildData.ts'

export const isBuildingBusy = (id: number) =>
  !!(buildData.getBuildQueue(id) || buildData.getProductQueueCount(id) || buildData.getFinishProduct(id)?.length)

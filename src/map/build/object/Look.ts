/** What a building is drawn by: its skeleton, that skeleton with goods, or its still picture, which can glow. */
import { Log } from '../../../core/Log.ts'
import { BuildState } from '../buildDefine.ts'
import type { PlacedBuilding } from './PlacedBuilding.ts'

export interface Look {
  form: 'skeleton' | 'production' | 'picture'
  /** The model; for a production, the row of `SpineInfo`. */
  name: string
  isTurned: boolean
}

export function lookOf(building: PlacedBuilding, isGlowing: boolean): Look {
  const { row, isTurned } = building
  const production = productionOf(building)
  if (production) return { form: 'production', name: String(production), isTurned }
  if (isGlowing) return { form: 'picture', name: row.model, isTurned }
  return { form: 'skeleton', name: row.spine_model || row.model, isTurned }
}

export const isSameLook = (a: Look, b?: Look) => a.form === b?.form && a.name === b.name && a.isTurned === b.isTurned

/** A turned building has assets of its own, so that light and letters stay right. */
export const assetNameOf = ({ name, isTurned }: Omit<Look, 'form'>) => (isTurned ? `${name}_turned` : name)

function productionOf(building: PlacedBuilding) {
  const { row, BuildState: state } = building
  if (state !== BuildState.producing && state !== BuildState.produceFinish) return undefined
  const isRunning = state === BuildState.producing
  const productNo = (isRunning ? building._getProductQueue() : building._getFinishProduct())?.[0]?.productNo
  const entry = (isRunning ? row.produce_anim : row.finish_anim).find(({ product }) => product === productNo)
  if (!entry) Log.w(`找不到生产动画!!!建筑id,${isRunning ? '产物' : '道具'}id`, row.id, productNo)
  return entry?.anim
}

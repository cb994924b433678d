/** A job as a building would do it now, with its card and the village's wonders; and the way to order it. */
import type { Need } from '../../../rules/items.ts'
import { jobCost, jobOutput, jobSeconds, MaterialSource } from '../../../rules/production.ts'
import type { ProductRow } from '../../../tables/generated/Tables.ts'
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'
import { PRODUCE_GRAG } from './BuildingDefine.ts'
import { cardBonusIn } from './cardAtWork.ts'
import { ownStanding } from './ownStanding.ts'

export const costIn = (buildId: number, product: ProductRow) =>
  jobCost(product, cardBonusIn(buildId, product.id)?.effects)

export function secondsIn(buildId: number, product: ProductRow) {
  const row = buildData.rowOfBuilding(buildId)
  if (!row) return product.time
  const cardEffects = cardBonusIn(buildId, product.id)?.effects ?? []
  return jobSeconds(product, {
    row,
    villageRows: ownStanding().rows,
    timeCut: BuildingData.timeCut,
    cardEffects,
  })
}

/** How many pieces the building makes, and how many more its card adds. */
export function outputIn(buildId: number, product: ProductRow) {
  const row = buildData.rowOfBuilding(buildId)
  if (!row) return { plain: 0, byCard: 0 }
  const [{ itemNum: plain }] = jobOutput(product, row)
  const [{ itemNum: helped }] = jobOutput(product, row, cardBonusIn(buildId, product.id))
  return { plain, byCard: helped - plain }
}

/** The entries of its cost that the player cannot pay, each with its full amount. */
export const missingFor = (buildId: number, product: ProductRow) =>
  costIn(buildId, product).filter(({ id, num }) => mainData.getMyItemCount(id) < num)

/** Asks for a job if the player can pay for it, and else opens the dialogue about what is missing. */
export function orderProduct(buildId: number, productNo: number) {
  const product = BuildingData.getProduceConf(productNo)
  if (!product) return false
  const missing = missingFor(buildId, product)
  if (missing.length > 0) {
    tellMissing(buildId, productNo, missing)
    return false
  }
  // The job is taken all the same, and waits for its workers.
  const isFirst = buildData.getProductQueueCount(buildId) === 0
  if (isFirst && mainData.getCanUseHuman() < product.human) UIManager.openWin(WinType.LackPeopleWin)
  SoundManager.playCfg(SoundManager.getCfg(PRODUCE_GRAG))
  BuildingCtrl.AddProductToQueue(buildId, productNo, MaterialSource.Stock)
  return true
}

function tellMissing(buildId: number, itemNo: number, materials: Need[]) {
  if (materials.some(({ id }) => id === GOLD_ITEM_ID)) {
    const jumpcallback = () => UIManager.closeWin(WinType.BuildingWin)
    UIManager.openWin(WinType.LackTipsWin, { type: GOLD_ITEM_ID, jumpcallback })
  } else if (!UIManager.isWinShowing(WinType.LackMaterialWin)) {
    const finishCB = () => BuildingCtrl.AddProductToQueue(buildId, itemNo, MaterialSource.Diamonds)
    UIManager.openWin(WinType.LackMaterialWin, { buildId, itemNo, materials, finishCB })
  }
}

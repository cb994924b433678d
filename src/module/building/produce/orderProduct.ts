/** Asks for a job if the player can pay for it, and else opens the dialogue about what is lacking. */

import type { Need } from '../../../../rules/items.ts'
import { MaterialSource } from '../../../../rules/production.ts'
import { WinType } from '../../../core/Define.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { mainData } from '../../main/mainData.ts'
import { GOLD_ITEM_ID } from '../../main/mainDefine.ts'
import { BuildingCtrl } from '../BuildingCtrl.ts'
import { BuildingData } from '../BuildingData.ts'
import { PRODUCE_GRAG } from '../BuildingDefine.ts'
import { lacking } from './lacking.ts'

/**
 * Checks the cost of a job, then either opens a dialogue about the shortage or plays the sound and
 * orders the job from stock. The result is false for an unknown product or a shortage, and true
 * once the order is placed, even if the dialogue about workers has opened too. A job that is
 * ordered later through `finishCB` comes after the false has been returned.
 */
export function orderProduct(buildId: number, productNo: number) {
  const product = BuildingData.getProduceConf(productNo)
  if (!product) return false
  const short = lacking(product)
  if (short.length > 0) {
    tellLack(buildId, productNo, short)
    return false
  }
  // The job is taken all the same, and waits for its workers.
  const isFirst = buildData.getProductQueueCount(buildId) === 0
  if (isFirst && mainData.getCanUseHuman() < product.human) UIManager.openWin(WinType.LackPeopleWin)
  SoundManager.playCfg(SoundManager.getCfg(PRODUCE_GRAG))
  BuildingCtrl.AddProductToQueue(buildId, productNo, MaterialSource.Stock)
  return true
}

/**
 * Gold goes first: if it is short, other short materials are not mentioned. The material dialogue
 * is not opened a second time while it shows.
 */
function tellLack(buildId: number, itemNo: number, materials: Need[]) {
  if (materials.some(({ id }) => id === GOLD_ITEM_ID)) {
    const jumpcallback = () => UIManager.closeWin(WinType.BuildingWin)
    UIManager.openWin(WinType.LackTipsWin, { type: GOLD_ITEM_ID, jumpcallback })
  } else if (!UIManager.isWinShowing(WinType.LackMaterialWin)) {
    // Orders the same job, but with diamonds as the source instead of the stock that fell short.
    const finishCB = () => BuildingCtrl.AddProductToQueue(buildId, itemNo, MaterialSource.Diamonds)
    UIManager.openWin(WinType.LackMaterialWin, { buildId, itemNo, materials, finishCB })
  }
}

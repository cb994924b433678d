/** The cells in which finished goods wait. A finger that comes onto one collects it. */

import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { TextManager } from '../../../core/TextManager.ts'
import { convertVec2 } from '../../../core/utils/geometry.ts'
import { centreOf } from '../../../gui/index.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { announceGains } from '../../../map/ui/production/harvest.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'
import type { UI_BuildingFinishItem } from '../../../ui/Building/UI_BuildingFinishItem.ts'
import { mainData } from '../../main/mainData.ts'
import { BuildingCtrl } from '../BuildingCtrl.ts'
import { TIPS_HARVEST } from '../BuildingDefine.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'

/** A press this soon after a collection is still part of the same gesture. */
const GESTURE_MS = 600

export class FinishedBox {
  private last = { slot: 0, at: -Infinity }

  constructor(private readonly panel: BuildingProduceComp) {}

  /** Makes as many cells as the building has, and fills them. */
  draw() {
    const { buildId, m_finish_list: list, m_boxHint, m_boxFill } = this.panel
    const { collectHint, boxEmpty, boxFill } = CommonText.Product
    const filled = buildData.getFinishProduct(buildId)?.length ?? 0
    list.renderItem = (index, cell) => this.drawCell(cell, index + 1)
    list.numItems = rowOfBuilding(buildId)?.product_limit ?? 0
    m_boxFill.text = boxFill.format(filled, list.numItems)
    m_boxHint.text = filled ? collectHint : boxEmpty
  }

  private goodsIn(slot: number) {
    return buildData.getFinishProduct(this.panel.buildId)?.find(goods => goods.slot === slot)
  }

  private drawCell(cell: UI_BuildingFinishItem, slot: number) {
    const goods = this.goodsIn(slot)
    cell.m_state.selectedPage = goods ? 'full' : 'empty'
    cell.m_product.url = (goods && mainData.getItemIcon(goods.productNo)) ?? ''
    cell.m_nums.text = goods ? TextManager.formatNumber(goods.productNum) : ''
    if (goods) cell.m_beckon.play({ times: -1 })
    else cell.m_beckon.stop(true)
    cell.onRollOver = () => this.collect(cell, slot)
    // A mouse may have rested on the cell since before the goods came.
    cell.onPress = () => {
      if (slot !== this.last.slot || performance.now() - this.last.at > GESTURE_MS) this.collect(cell, slot)
    }
  }

  private collect(cell: UI_BuildingFinishItem, slot: number) {
    if (!this.goodsIn(slot) || isChanging(this.panel.buildId, slot)) return
    this.last = { slot, at: performance.now() }
    const fromPos = convertVec2(centreOf(cell))
    SoundManager.playCfg(SoundManager.getCfg(TIPS_HARVEST))
    BuildingCtrl.CollectProduct(this.panel.buildId, slot, reply => {
      if (!reply.errorCode) announceGains(reply, fromPos)
    })
  }
}

/** A request sent now would find the cell empty, or holding the goods of another job. */
const isChanging = (buildId: number, slot: number) =>
  NetManger.isAwaiting(CSProtos.BuildCollectProduct, { buildId, slot }) ||
  NetManger.isAwaiting(CSProtos.BuildUpdateFinishProduct, { buildId })

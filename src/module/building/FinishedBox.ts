/** The cells in which finished goods wait. A finger that comes onto one collects it. */
import { CommonText } from '../../core/CommonText.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { convertVec2 } from '../../core/utils/geometry.ts'
import { centreOf } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_BuildingFinishItem } from '../../ui/Building/UI_BuildingFinishItem.ts'
import type { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { mainData } from '../main/mainData.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { TIPS_HARVEST } from './BuildingDefine.ts'
import { announceGains } from './harvest.ts'

export class FinishedBox {
  private buildId = 0

  constructor(private readonly view: UI_BuildingProduceComp) {
    view.m_finish_list.renderItem = (index, cell) => this.drawCell(cell, index + 1)
  }

  show(buildId: number) {
    this.buildId = buildId
    this.initFinishList()
  }

  clear() {
    this.view.m_finish_list.numItems = 0
  }

  /** Makes as many cells as the building has, and fills them. */
  initFinishList() {
    const { m_finish_list: list, m_boxHint, m_boxFill } = this.view
    const { collectHint, boxEmpty, boxFill } = CommonText.Product
    const filled = buildData.getFinishProduct(this.buildId)?.length ?? 0
    list.numItems = buildData.rowOfBuilding(this.buildId)?.product_limit ?? 0
    m_boxFill.text = boxFill.format(filled, list.numItems)
    m_boxHint.text = filled ? collectHint : boxEmpty
  }

  private goodsIn(slot: number) {
    return buildData.getFinishProduct(this.buildId)?.find(goods => goods.slot === slot)
  }

  private drawCell(cell: UI_BuildingFinishItem, slot: number) {
    const goods = this.goodsIn(slot)
    cell.m_state.selectedPage = goods ? 'full' : 'empty'
    cell.m_product.url = (goods && mainData.getItemIcon(goods.productNo)) ?? ''
    cell.m_nums.text = goods ? TextManager.formatNumber(goods.productNum) : ''
    if (goods) cell.m_beckon.play({ times: -1 })
    else cell.m_beckon.stop(true)
    // A mouse may have rested on the cell since before the goods came.
    cell.onRollOver = cell.onPress = () => this.collect(cell, slot)
  }

  private collect(cell: UI_BuildingFinishItem, slot: number) {
    const { buildId } = this
    if (!this.goodsIn(slot)) return
    // The next job may fill the cell again at once, and the same gesture would take that too.
    once(`goods ${buildId}:${slot}`, () => {
      const fromPos = convertVec2(centreOf(cell))
      SoundManager.playCfg(SoundManager.getCfg(TIPS_HARVEST))
      BuildingCtrl.CollectProduct(buildId, slot, { accepted: reply => announceGains(reply, fromPos) })
    })
  }
}

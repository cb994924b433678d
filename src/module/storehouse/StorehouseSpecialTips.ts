/** A bubble over the storehouse's extra room that says where it comes from. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { arrangeNow } from '../../gui/index.ts'
import { UI_StorehouseSpecailTips } from '../../ui/Storehouse/UI_StorehouseSpecailTips.ts'
import { getCardConf } from '../card/cardTables.ts'
import type { SpecialCapcity } from './StorehouseData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `pos` is a point on the screen. */
    [WinType.StorehouseSpecialTips]: { pos: { x: number; y: number }; data: SpecialCapcity }
  }
}

const LEFT = 50
const ABOVE = 20
/** From the point to the middle of the number that begins there. */
const TAIL_AT = 34

export class StorehouseSpecialTips extends BaseWindow<WinType.StorehouseSpecialTips, UI_StorehouseSpecailTips> {
  protected override doInitRes() {
    this.initRes(UI_StorehouseSpecailTips.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorehouseSpecailTips.create()
    this.enableCenter = false
  }

  protected override doShown() {
    const { m_txtDesc, m_gpSp, m_tail } = this.contentPane
    m_txtDesc.text = linesOf(this.params.data)
    arrangeNow()
    const { x, y } = this.contentPane.toLocal(this.params.pos)
    m_gpSp.x = Math.min(x - LEFT, this.width - m_gpSp.width)
    m_tail.x = x - m_gpSp.x + TAIL_AT
    m_gpSp.y = Math.max(0, y - m_gpSp.height - ABOVE)
  }
}

function linesOf({ LargeCp, littleCp, cardCapcity }: SpecialCapcity) {
  const { large, little, cardCp } = CommonText.Tips
  const cards = cardCapcity.map(({ cardId, capcity }) => cardCp.format(getCardConf(cardId)?.name ?? '', capcity))
  const cardsOfTheMonth = [LargeCp && large.format(LargeCp), littleCp && little.format(littleCp)]
  return [...cardsOfTheMonth, ...cards].filter(Boolean).join('\n')
}

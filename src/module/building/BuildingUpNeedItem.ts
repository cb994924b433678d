/** One condition of an upgrade: what the player has and needs, and a tick or the way to meet it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_BuildingUpNeedItem } from '../../ui/Building/UI_BuildingUpNeedItem.ts'
import { GOLD_ITEM_ID, SPINE_ARROW_PATH } from '../main/mainDefine.ts'
import { conditionProgress } from './upgrade/conditionProgress.ts'
import { meetCondition } from './upgrade/meetCondition.ts'
import type { UpCondition } from './upgrade/UpCondition.ts'

const ARROW_SCALE = 0.6
const WIDTHS = { half: 298, whole: 602 }

export class BuildingUpNeedItem extends BaseComp(UI_BuildingUpNeedItem) {
  conditionData?: UpCondition
  private buildId = -1

  protected override doInit() {
    // The buttons are small, so the whole row answers; their taps rise to it.
    this.onTap = () => {
      if (this.conditionData && this.m_ctrlBtn.selectedPage !== 'full') meetCondition(this.conditionData, this.buildId)
    }
  }

  /** How much of the list's line it takes. */
  set span(span: keyof typeof WIDTHS) {
    this.m_span.selectedPage = span
    this.width = WIDTHS[span]
  }

  setData(condition: UpCondition, buildId: number) {
    this.conditionData = condition
    this.buildId = buildId
    const progress = conditionProgress(condition)
    if (!progress) return
    const { words, icon, have, need } = progress
    const isMet = have >= need
    const way = condition.building === undefined ? 'more' : 'goto'
    this.m_ctrlType.selectedPage = condition.human === undefined ? 'items' : 'human'
    this.m_ctrlBtn.selectedPage = isMet ? 'full' : way
    this.m_ctrlCondition.selectedPage = isMet ? 'green' : 'red'
    this.m_ctrlConditionType.selectedPage = condition.itemNo === GOLD_ITEM_ID ? 'yellow' : 'white'
    this.m_loaderIcon.url = icon
    this.m_txtMainDesc.text = words
    this.m_txtRed.text = this.m_txtWhite.text = `${formatNumber(have, true)}/${formatNumber(need, true)}`
    this.m_txtYellow.text = formatNumber(need, true)
  }

  visibleArrow(show: boolean) {
    this.m_arrow.visible = show
    if (!show || this.m_arrow.node.children.length > 0) return
    const arrow = new SpineNode(SPINE_ARROW_PATH, loaded => loaded.play('animation', true))
    this.m_arrow.node.addChild(Object.assign(arrow, { name: 'Arrow', rotation: -90, scale: ARROW_SCALE }))
  }
}

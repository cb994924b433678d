/** One condition of an upgrade: what the player has and needs, and a tick or the way to meet it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_BuildingUpNeedItem } from '../../ui/Building/UI_BuildingUpNeedItem.ts'
import { showArrow } from '../common/showArrow.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, ITEM_ICON_PATH, JumpType } from '../main/mainDefine.ts'
import { BuildingData } from './BuildingData.ts'
import type { UpCondition } from './BuildingDefine.ts'
import { ownStanding } from './ownStanding.ts'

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
    showArrow(this.m_arrow, show, { rotation: -90, scale: ARROW_SCALE })
  }
}

/** How far the player is with a condition, with its words and its picture. Nothing for an unknown item. */
export function conditionProgress({ building, level, count = 0, human = 0, itemNo, itemCount = 0 }: UpCondition) {
  const { levelLimit, countLimit, NeedHuman, NeedItem } = CommonText.Building
  if (building !== undefined) {
    const kind = buildData.getBuildingDescConf(building)
    const [name, icon] = [kind?.name ?? '', kind ? BUILD_ICON_PATH + kind.icon : '']
    const levels = ownStanding().rows.flatMap(row => (row.building === building && row.level > 0 ? row.level : []))
    if (level === undefined) return { words: countLimit.format(name), icon, have: levels.length, need: count }
    return { words: levelLimit.format(name), icon, have: Math.max(0, ...levels), need: level }
  }
  if (itemNo === undefined) return { words: NeedHuman, icon: '', have: mainData.getCanUseHuman(), need: human }
  const item = mainData.getItemConf(itemNo)
  if (!item) return void Log.e(`没有该道具配置,道具Id为:${itemNo}`)
  const have = mainData.getMyItemCount(itemNo)
  return { words: NeedItem.format(item.name), icon: ITEM_ICON_PATH + item.icon, have, need: itemCount }
}

/** Leads the player to where a condition can be met. */
function meetCondition({ building, level, itemNo }: UpCondition, buildId: number) {
  if (itemNo !== undefined) return offerGoods(itemNo, buildId)
  UIManager.closeWin(WinType.BuildingWin)
  if (building === undefined) UIManager.openWin(WinType.Buildmake)
  else if (level === undefined) jumptoCtrl.jumpToByType(JumpType.MakeBuild, building)
  else if (!jumptoCtrl.jumpToByType(JumpType.FocusConstructBuild, building, false)) {
    jumptoCtrl.jumpToByType(JumpType.BuildUpgrade, building, false)
  }
}

/** Gold is offered alone, the materials together. */
function offerGoods(itemNo: number, buildId: number) {
  const price = BuildingData.getCostCfgByBuildId(buildId)?.cost ?? []
  const short = price.filter(({ id, num }) => num > mainData.getMyItemCount(id))
  const isOffered = (id: number) =>
    itemNo === GOLD_ITEM_ID ? id === GOLD_ITEM_ID : id !== GOLD_ITEM_ID && id !== DIAMOND_ITEM_ID
  const materials = short.filter(({ id }) => isOffered(id)).map(({ id, num }) => ({ id, num }))
  if (materials.length > 0) UIManager.openWin(WinType.ShortTipsWin, { materials })
}

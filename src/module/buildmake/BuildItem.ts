/** One kind of building in the catalogue. */
import { openingLevel, workSeconds } from '../../../rules/building.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH, BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { UI_BuildItem } from '../../ui/Buildmake/UI_BuildItem.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { GuideData } from '../guide/GuideData.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FULL_PRICE, JumpType, SMALL_HUMAN_ICON_PATH } from '../main/mainDefine.ts'
import { buildmakeData } from './buildmakeData.ts'

const LIGHT = { path: 'spine/guide/light/spine', scale: 0.8 }
const COLOURS = { enough: '#57493c', short: '#993535' }
const LOCKED_ALPHA = 0.3

export class BuildItem extends BaseComp(UI_BuildItem) {
  init(kind: number, isPointedOut = false) {
    const row = buildmakeData.getFirstRow(kind)
    if (!row) return
    const isLocked = buildmakeData.isInLock(kind)
    this.m_isLock.selectedIndex = Number(isLocked)
    Object.assign(this.m_build, {
      url: BUILD_ICON_PATH + row.icon,
      grayed: isLocked,
      alpha: isLocked ? LOCKED_ALPHA : 1,
    })
    this.m_name.text = this.m_lock_name.text = row.name
    this.m_lock_tips.text = CommonText.Building.lvLimit.format(openingLevel(row))
    this.m_describe.text = buildData.getBuildingDescConf(kind)?.desc ?? ''
    this.m_times.text = TextManager.getTimeStr(workSeconds(row, BuildingData.timeCut))
    this.showCount(kind)
    this.showPrice(row)
    this.showLight(isPointedOut && !isLocked && GuideData.gfunctionId === 0)
    this.m_redPoint.initRedPoint(RedPointType.BuildMake, kind)
  }

  protected override doInit() {
    this.m_to_main.onTap = () => {
      jumptoCtrl.jumpToByType(JumpType.BuildUpgrade, BUILD_NO_MAINHOUSE)
      UIManager.closeWin(WinType.Buildmake)
    }
  }

  private showCount(kind: number) {
    const most = buildmakeData.getBuildingMax(kind)
    this.m_isMax.selectedPage = buildmakeData.isAtLimit(kind) ? 'yes' : 'no'
    this.m_count.text = most > 0 ? `${buildmakeData.haveBuildNum(kind)}/${most}` : ''
    this.m_count_max.text = `${most}/${most}`
  }

  private showPrice(row: BuildingRow) {
    const { discount = FULL_PRICE, cost = [] } = buildmakeData.getCostOf(row.id) ?? {}
    this.m_discount.visible = discount !== FULL_PRICE
    this.m_discount_num.text = CommonText.DiscountDesc[discount]
    const workers = { icon: SMALL_HUMAN_ICON_PATH, num: row.human, owned: mainData.getCanUseHuman() }
    const needs = [row.human > 0 ? workers : undefined, ...cost.map(needOf)]
    for (const place of [0, 1, 2] as const) {
      const need = needs[place]
      this[`m_item${place}`].visible = !!need
      if (!need) continue
      const isShort = need.owned < need.num
      this[`m_item${place}_icon`].url = need.icon
      this[`m_item${place}_num`].text = TextManager.formatNumber(need.num, true)
      this[`m_item${place}_num`].color = isShort ? COLOURS.short : COLOURS.enough
      this[`m_item${place}_short`].visible = isShort
    }
  }

  private showLight(isOn: boolean) {
    this.m_guide.visible = this.m_guide_light.visible = isOn
    const { node } = this.m_guide_light
    if (!isOn || node.getChildByName('light')) return
    const light = node.addChild(new SpineNode(LIGHT.path, loaded => loaded.play('animation', true)))
    light.name = 'light'
    light.setScale(LIGHT.scale)
  }
}

function needOf({ id, num }: { id: number; num: number }) {
  return { icon: mainData.getItemSmallIcon(id), num, owned: mainData.getMyItemCount(id) }
}

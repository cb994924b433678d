/** Fills in what stands around the list of conditions: discount, the player's level, time and experience. */

import { workSeconds } from '../../../../rules/building.ts'
import type { BuildingRow } from '../../../../tables/generated/Tables.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { getTimeStr } from '../../../core/text/durations.ts'
import { formatNumber } from '../../../core/text/formatNumber.ts'
import { buildData } from '../../../map/build/buildData.ts'
import type { UI_BuildingUpComp } from '../../../ui/Building/UI_BuildingUpComp.ts'
import { mainData } from '../../main/mainData.ts'
import { DiscountDesc, FULL_PRICE } from '../../main/mainDefine.ts'
import { BuildingData } from '../BuildingData.ts'

export function showTerms(view: UI_BuildingUpComp, row: BuildingRow, buildId: number) {
  const discount = BuildingData.getBuildingDiscount(buildId)
  view.m_ctrlDiscount.selectedPage = discount === FULL_PRICE ? 'none' : 'show'
  view.m_discount_num.text = DiscountDesc[discount]
  view.m_txtExp.text = CommonText.Building.expGain.format(formatNumber(row.exp, true))
  showPlayerLevel(view, row.level_limit)
  showTime(view, row)
}

function showPlayerLevel(view: UI_BuildingUpComp, need: number) {
  const level = mainData.playerInfo.level.value
  const met = need > 1 ? 'reached' : 'none'
  view.m_ctrlLevel.selectedPage = level < need ? 'short' : met
  view.m_txtPlayerLv.text = CommonText.Building.playerLevel.format(level, need)
}

function showTime(view: UI_BuildingUpComp, row: BuildingRow) {
  const tables = { MainHouse: ConfigManager.getConfig('MainHouse') ?? {}, Buff: ConfigManager.getConfig('Buff') ?? {} }
  const seconds = workSeconds(tables, row, buildData.getBuildMainHouseData()?.buildNo ?? 0)
  view.m_txtTime.text = getTimeStr(row.time)
  view.m_txtBonus.visible = seconds < row.time
  view.m_txtBonus.text = CommonText.Building.newcomerTime.format(getTimeStr(seconds))
}
